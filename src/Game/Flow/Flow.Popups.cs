namespace Noxa.StateFlow;

public sealed partial class Flow
{
    public bool HasPopupAbove(IAction action)
    {
        for (int i = CurrentActions.Count - 1; i >= 0 && !ReferenceEquals(CurrentActions[i], action); i--)
            if (CurrentActions[i] is PopupBase { IsDone: false }) return true;
        return false;
    }

    /// <summary>
    /// Closes every open popup and queues a fresh copy of each, so that they come back from the lowest to the highest once the
    /// stack is empty. Popups that sell something are part of the purchase that asks for this, and stay.
    /// </summary>
    public void CloseAndQueueActivePopups()
    {
        foreach (var action in ActiveActions.ToArray())
        {
            if (action is not PopupBase popup || action is IProductBuyPopup || popup.IsDone) continue;
            popup.Close();
            popup.QueueSelf();
            popup.Update();
        }
    }
}
