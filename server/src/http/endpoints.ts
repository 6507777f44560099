import type { IncomingMessage } from 'node:http';

import type { Static, TSchema, TypeBoxTypeProvider } from '@fastify/type-provider-typebox';
import type { AnswerOf, BodyOf, Method, RouteOf } from '@orlenta/contract';
import type {
  FastifyInstance,
  FastifyReply,
  FastifyRequest,
  FastifySchema,
  RawReplyDefaultExpression,
  RawServerDefault,
  RouteGenericInterface,
  RouteShorthandOptions,
} from 'fastify';

declare const answerType: unique symbol;

/** A reply that has been sent, with the type of its answer. The property exists for the compiler only. */
export type Sent<Answer> = FastifyReply & { readonly [answerType]?: Answer };

type TypedRequest<Schema extends FastifySchema> = FastifyRequest<
  RouteGenericInterface,
  RawServerDefault,
  IncomingMessage,
  Schema,
  TypeBoxTypeProvider
>;

type Options<Schema extends FastifySchema> = RouteShorthandOptions<
  RawServerDefault,
  IncomingMessage,
  RawReplyDefaultExpression,
  RouteGenericInterface,
  unknown,
  Schema,
  TypeBoxTypeProvider
>;

/** Refuses a schema that would reject a body of the contract. */
type Accepting<Body, Schema> = Schema extends { body: infer Accepted extends TSchema }
  ? Body extends Static<Accepted>
    ? unknown
    : { schema: { body: Body } }
  : unknown;

type Outcome<Answer> = Answer | Sent<Answer>;
type Handler<Answer, Schema extends FastifySchema> = (
  request: TypedRequest<Schema>,
  reply: FastifyReply<{ Reply: Answer }>,
) => Outcome<Answer> | Promise<Outcome<Answer>>;

interface Declare<M extends Method> {
  <Route extends RouteOf<M>>(route: Route, handler: Handler<AnswerOf<M, Route>, FastifySchema>): void;
  <Route extends RouteOf<M>, const Schema extends FastifySchema>(
    route: Route,
    options: Options<Schema> & Accepting<BodyOf<M, Route>, Schema>,
    handler: Handler<AnswerOf<M, Route>, Schema>,
  ): void;
}

interface EndpointServer extends Omit<FastifyInstance, 'get' | 'post' | 'delete'> {
  get: Declare<'GET'>;
  post: Declare<'POST'>;
  delete: Declare<'DELETE'>;
}

/** A plugin whose routes are those of the contract's `Endpoints`. */
export type EndpointRoutes = (app: EndpointServer) => Promise<void>;
