using Noxa.Ui;

namespace Noxa.StateFlow;

/// <summary>
/// A popup: a scene of its own, whose root moves under the popup host while it is open. It closes only while it is on top of the
/// flow, in two updates.
/// </summary>
public abstract partial class PopupBase : Action
{
    public enum ActionState
    {
        NotStarted,
        Starting,
        Active,
        Ending,
        Ended,
    }

    /// <summary>The scene being shown.</summary>
    public string SceneName = "";

    /// <summary>Further bundles that the scene needs.</summary>
    public string[] AdditionalBundles = [];

    /// <summary>Leaves the additional bundles loaded after closing.</summary>
    public bool ForceNoUnloadOfAdditionalBundles;

    /// <summary>False opens the popup unseen.</summary>
    protected bool ShowLoadedScene = true;

    private PopupIdentifier? Id;

    /// <summary>A popup that decides in <see cref="Action.Start"/> to show nothing sets <see cref="ActionState.Ended"/> there.</summary>
    protected ActionState State { get; set; }

    protected bool CloseWhenReady { get; private set; }

    public bool IsOpen => State == ActionState.Active && !CloseWhenReady;

    /// <summary>The player can use it. While it comes in, its buttons pass below a pointer that meant something else.</summary>
    public bool Stands => IsOpen && Id.IsAlive() && Id.GetComponent<PopupMotion>() is not { IsShown: false };

    /// <summary>On its way out, though it may still have to wait for others above it.</summary>
    public bool IsClosing => CloseWhenReady || State is ActionState.Ending or ActionState.Ended;

    public override bool IsDone => State == ActionState.Ended;

    public override string Description => $"(SceneName:{SceneName})";

    /// <summary>Asks the popup to close as soon as it is open and on top.</summary>
    public void Close() => CloseWhenReady = true;

    public override void Update()
    {
        switch (State)
        {
            // A root that went with its screen leaves nothing that the player could close.
            case ActionState.Active when CloseWhenReady || !Id.IsAlive():
                State = ActionState.Ending;
                break;
            case ActionState.Ending:
                Remove();
                State = ActionState.Ended;
                break;
        }
    }

    /// <summary>Ends it at once, however far it has come.</summary>
    internal void Abandon()
    {
        State = ActionState.Ended;
        Remove();
    }

    /// <summary>Opens the scene over the next frames.</summary>
    protected void Start(string sceneName)
    {
        CloseWhenReady = false;
        SceneName = sceneName;
        State = ActionState.Starting;
        if (PopupHost.instance.IsAlive()) PopupHost.instance.StartRoutine(Open(PopupHost.instance));
        else GiveUp("there is no popup host", null);
    }

    /// <summary>Called once with the fresh root before it moves under the host.</summary>
    protected abstract void CustomizeLoadedPopupScene(PopupIdentifier identifier);

    /// <summary>Called once as soon as the root is in its place. Overrides call the base first.</summary>
    protected virtual void PopupOpened(SceneObject popupRoot) => State = ActionState.Active;

    private void Remove()
    {
        var next = Flow?.QueuedActions.LastOrDefault(action => action is not MapProgressAnimation || !MapProgressAnimation.IsIdle);
        bool isFollowed = next is PopupBase or QueuingAction or AnimateContainerContent;
        if (Id.IsAlive() && Id.GetComponent<PopupMotion>() is { } motion) motion.Leave(isFollowed);
        else if (Id.IsAlive())
        {
            if (isFollowed) Id.GetComponent<LateSign>()?.HandOver();
            Id.SceneObject.Destroy();
        }
        UnloadBundles();
    }
}
