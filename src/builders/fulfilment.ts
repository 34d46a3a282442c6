import {
  type Issue,
  type IssueAdditionalInfo,
  type IssueHistory,
  stepCategory,
  stepCode,
  type StepNotification,
  type StepWorkflow,
  type StepWorkflowAdditionalInfo,
  type StepWorkflowGroup,
  type TransitionWorkflow,
  type WebhookWorkflow,
  type Workflow,
} from '@crunvo/records';

import { createBuilders } from './createBuilders';
import {
  chooseRandom,
  genBiasBoolean,
  genDate,
  genId,
  genItems,
  genNumber,
  genNumericText,
  genURL,
  genWord,
  genWords,
} from './utils';

export const fulfillmentBuilders = {
  stepCategory,
  stepCode,
  ...createBuilders({
    Workflow: [
      'Workflows',
      (): Workflow => ({
        id: genNumber(999),
        name: genWord(),
        description: genWords(5),
        steps: fulfillmentBuilders.genStepWorkflows(),
        webhooks: fulfillmentBuilders.genWebhookWorkflows(),
      }),
    ],
    StepWorkflow: [
      'StepWorkflows',
      (): StepWorkflow => ({
        id: genNumber(999),
        code: chooseRandom(stepCode),
        category: chooseRandom(stepCategory),
        name: genWord(),
        description: genWords(5),
        title_frontend: genWords(2),
        subtitle_frontend: genWords(3),
        description_frontend: genWords(5),
        color: chooseRandom(['#FFFFFF', '#000000']),
        additional_info: fulfillmentBuilders.buildStepWorkflowAdditionalInfo(),
        transitions: fulfillmentBuilders.genTransitionWorkflows(),
        notification: fulfillmentBuilders.buildStepNotification(),
      }),
    ],
    StepWorkflowAdditionalInfo: [
      'StepWorkflowAdditionalInfos',
      (): StepWorkflowAdditionalInfo => ({
        client_frontend: genBiasBoolean(0.6),
        operators_frontend: genBiasBoolean(0.4),
        group: fulfillmentBuilders.buildStepWorkflowGroup(),
      }),
    ],
    StepWorkflowGroup: [
      'StepWorkflowGroups',
      (): StepWorkflowGroup => ({
        code: chooseRandom(stepCode),
        description: genWords(5),
        type: 'default',
        weight: genNumericText(10_000),
      }),
    ],
    TransitionWorkflow: [
      'TransitionWorkflows',
      (): TransitionWorkflow => ({
        id: genNumber(999),
        name: genWord(),
        description: genWords(5),
        from_step_id: genNumber(7),
        to_step_id: genNumber(7),
        channel_id: genNumber(20),
        vendor_id: genNumber(30),
        conditions: [],
      }),
    ],
    WebhookWorkflow: [
      'WebhookWorkflows',
      (): WebhookWorkflow => ({
        id: genNumber(999),
        method: chooseRandom(['DELETE', 'GET', 'POST', 'PATCH', 'PUT']),
        url: genURL(),
      }),
    ],
    StepNotification: [
      'StepNotifications',
      (): StepNotification => ({ send_mail: genBiasBoolean(0.6), send_push: genBiasBoolean(0.4) }),
    ],
    Issue: [
      'Issues',
      (): Issue => ({
        id: genNumber(9999),
        client_issue_id: genNumericText(200),
        transaction_id: genNumber(9999),
        workflow_id: genNumber(10),
        step_id: genNumber(30),
        vendor_id: genNumber(30),
        account_id: genNumber(20),
        step: fulfillmentBuilders.buildStepWorkflow(),
        history: fulfillmentBuilders.genIssueHistory(),
        additional_info: fulfillmentBuilders.buildIssueAdditionalInfo(),
        parent_issue_id: null,
        related_issue_id: null,
        conditions: [],
        children: [],
        related: [],
      }),
    ],
    IssueAdditionalInfo: [
      'IssueAdditionalInfo',
      (): IssueAdditionalInfo => ({ stores: genItems(() => genNumber(200), 5), uid: genId() }),
    ],
    IssueHistory: [
      'IssueHistory',
      (): IssueHistory => ({
        id: genNumber(10_000),
        step_id: genNumber(15),
        step_name: genWord(),
        transition_id: genNumber(15),
        created_at: genDate(),
        finished_at: genDate(),
        additional_info: fulfillmentBuilders.buildIssueAdditionalInfo(),
        conditions: [],
      }),
    ],
  }),
};
