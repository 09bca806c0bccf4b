/*
 * Announces through events that an action has started or ended, passing its descriptor.
 */
namespace Noxa.StateFlow;

public delegate void FlowActionEvent(IActionDescriptor action);

public interface IActionObserver
{
    event FlowActionEvent? OnActionStarted;

    event FlowActionEvent? OnActionEnded;
}
