namespace Noxa;

/// <summary>Base of the buttons that lead to a purchase.</summary>
public abstract class BaseButton : Component
{
    /// <summary>Starts over whatever is open, instead of waiting until that is closed.</summary>
    public bool RunImmediately;

    protected ActionHandler Actions => GetComponent<ActionHandler>() ?? SceneObject.Add<ActionHandler>();

    public abstract void OnClick();

    protected void Run(FlowAction action)
    {
        if (RunImmediately) Actions.RunAction(action);
        else Actions.QueueAction(action);
    }

    protected override void Awake() => GetComponent<Button>()?.OnClick += OnClick;
}
