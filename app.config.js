const { withFeatures } = require('./native/withFeatures');

/** `app.json` holds what never changes; each file in `native/features` adds what one feature needs. */
module.exports = ({ config }) => withFeatures(config, process.env);
