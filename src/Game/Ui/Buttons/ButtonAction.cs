namespace Noxa;

/// <summary>What a click on its button does to the flow.</summary>
public sealed class ButtonAction : Component
{
    /// <summary>Starts at once, over whatever is current.</summary>
    public FlowAction? Runs;

    /// <summary>Runs next, when nothing is current any more.</summary>
    public FlowAction? Queues;

    public bool ClosesPopup;

    protected override void Awake()
    {
        if (GetComponent<ActionHandler>() is null) SceneObject.Add<ActionHandler>();
        GetComponent<Button>()?.OnClick += Act;
    }

    private void Act()
    {
        var handler = GetComponent<ActionHandler>()!;
        if (ClosesPopup) handler.CloseThisPopup();
        if (Runs is not null) handler.RunAction(Runs);
        if (Queues is not null) handler.QueueAction(Queues);
    }
}
