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
    /// stack is empty. What was closing anyway doesn't come back, nor does what works without the player: it would do its work again.
    /// </summary>
    /// <param name="offersToo">False leaves popups that sell something for gold: they are part of the purchase that asks for this.</param>
    public void CloseAndQueueActivePopups(bool offersToo = false)
    {
        foreach (var action in ActiveActions.ToArray())
        {
            if (action is not PopupBase popup || action is IProductBuyPopup && !offersToo || popup.IsDone) continue;
            bool comesBack = popup is not LoadingPopup && !popup.IsClosing;
            popup.Close();
            if (comesBack) popup.QueueSelf();
            popup.Update();
        }
    }
}
