namespace Noxa.StateFlow;

/// <summary>
/// What the player has clicked while something else is still under way. Such a wish waits for its turn, but only as long as it makes sense:
/// the last click counts, and nothing of it is left once a popup or another screen has come up.
/// </summary>
public sealed partial class Flow
{
    /// <summary>One click may want several things in a row.</summary>
    private readonly List<IAction> wishes = [];

    private int wishedInFrame;

    /// <summary>Lets the action run next, unless the player sees something else by then.</summary>
    public void QueueWish(IAction action)
    {
        // The click went to what the popup is about to cover.
        if (CurrentActions.Exists(static current => current is PopupBase { IsClosing: false })) return;
        if (wishedInFrame != Time.FrameCount) DropWishes();
        wishedInFrame = Time.FrameCount;
        QueueAction(action);
        wishes.Add(action);
    }

    private void DropWishes()
    {
        foreach (var wish in wishes) ActionQueue.Remove(wish);
        wishes.Clear();
    }

    /// <summary>What belongs to a wish that comes true follows it like anything else.</summary>
    private void JudgeWishes(IAction started)
    {
        if (wishes.Contains(started))
        {
            wishes.Clear();
            // A level that was to follow the show is no longer what the player wants.
            RemoveActionsOfType(typeof(LevelStart));
        }
        else if (started is PopupBase || started.TriggersStateReset) DropWishes();
    }
}
