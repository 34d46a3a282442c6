/*
 * Describes the workflow that an order runs through and the record of where one order stands in
 * it. A `Workflow` owns its steps, and each step may list the transitions that join step ids. An
 * `Issue` points back by `workflow_id` and `step_id`, carries its current step in full, and keeps
 * the steps it has passed in `history`. `LiveOrderStep` is the reduced form with just codes and
 * display texts.
 */
import { type NumericText } from './reference';

export const stepCategory = ['DONE', 'IN_PROGRESS', 'PAYMENT_IN_PROGRESS', 'TO_DO'] as const;
/**
 * Both lists contain `IN_PROGRESS`, so that text alone does not tell whether a code or a category
 * is meant.
 */
export const stepCode = [
  'START',
  'IN_PROGRESS',
  'ORDERED',
  'RECEIVED',
  'TO_ASSIGN',
  'ASSIGNED',
  'ON_ROUTE',
  'DISPATCHED',
  'CANCELED',
  'ERROR',
] as const;

/**
 * Derived from the array, so a value added there widens the union by itself.
 */
export type StepCategory = (typeof stepCategory)[number];
export type StepCode = (typeof stepCode)[number];

export interface StepWorkflowGroup {
  code: string;
  description: string;
  type: string;
  weight: NumericText;
}

export interface StepWorkflowAdditionalInfo {
  /** The step is meant for customers. */
  client_frontend: boolean;
  operators_frontend: boolean;
  group?: StepWorkflowGroup;
}

export interface TransitionWorkflow {
  id: number;
  name: string;
  description: string;
  from_step_id: number;
  to_step_id: number;
  channel_id?: number;
  vendor_id?: number;
  /**
   * Left as `unknown`, so an entry must be narrowed before use.
   */
  conditions: unknown[];
}

export interface StepNotification {
  send_mail: boolean;
  send_push: boolean;
}

export interface StepWorkflow {
  id: number;
  code: StepCode;
  category: StepCategory;
  name: string;
  description: string;
  title_frontend: string;
  subtitle_frontend: string;
  description_frontend: string;
  color?: string;
  additional_info: StepWorkflowAdditionalInfo;
  transitions?: TransitionWorkflow[];
  notification?: StepNotification;
}

export interface WebhookWorkflow {
  id: number;
  method: 'DELETE' | 'GET' | 'POST' | 'PATCH' | 'PUT';
  url: string;
}

/** The steps that an order runs through. */
export interface Workflow {
  id: number;
  name: string;
  description: string;
  steps: StepWorkflow[];
  webhooks?: WebhookWorkflow[];
}

export interface IssueAdditionalInfo {
  stores: number[];
  uid: string;
}

export interface IssueHistory {
  id: number;
  step_id: number;
  step_name: string;
  transition_id: number;
  created_at: string;
  finished_at: string;
  additional_info: IssueAdditionalInfo;
  conditions: unknown[];
}

/** The tracking record of one order in its workflow. */
export interface Issue {
  id: number;
  client_issue_id: NumericText;
  transaction_id: number;
  workflow_id: number;
  step_id: number;
  vendor_id: number;
  account_id: number;
  step: StepWorkflow;
  history: IssueHistory[];
  additional_info: IssueAdditionalInfo;
  /**
   * The key is required and "no parent" is null, so test against null; 0 would still be an id.
   */
  parent_issue_id: number | null;
  related_issue_id: number | null;
  conditions: unknown[];
  children: unknown[];
  related: unknown[];
}

/** The live steps of a customer's orders: by order id, then by workflow id. */
export type LiveOrders = Record<string, Record<string, LiveOrderStep>>;

/**
 * Record keys are text: order 42 in workflow 7 is found under "42", then "7". An order without an
 * entry yields undefined at run time, so check the outer lookup first.
 */
export interface LiveOrderStep {
  code: StepCode;
  category: StepCategory;
  title_frontend: string;
  description_frontend: string;
}
