/*
 * Queues or runs a component's optional action through the ActionHandler of its object, which is
 * added on first need; an unset action does nothing and adds no handler.
 */
namespace Noxa;

/// <summary>For buttons whose actions may be left unset.</summary>
internal static class ComponentActions
{
    public static ActionHandler Actions(this Component part) => part.GetComponent<ActionHandler>() ?? part.SceneObject.Add<ActionHandler>();

    public static void Queue(this Component part, FlowAction? template)
    {
        if (template is not null) part.Actions().QueueAction(template);
    }

    public static void Run(this Component part, FlowAction? template)
    {
        if (template is not null) part.Actions().RunAction(template);
    }
}
