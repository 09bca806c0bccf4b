using Noxa.StateFlow;

namespace Noxa;

/// <summary>How buttons and widgets act on the flow. Whatever template they hand over, a fresh copy of it runs.</summary>
public sealed class ActionHandler : Component
{
    /// <summary>Starts at once, over whatever is current.</summary>
    public void RunAction(FlowAction action) => Flow.instance?.StartAction(DataAsset.Copy(action));

    /// <summary>Runs next, as soon as nothing is current. What a screen's button wants may have lost its sense by then.</summary>
    public void QueueAction(FlowAction action)
    {
        bool isOnScreen = this.IsAlive() && GetComponentInParent<PopupIdentifier>() is null;
        if (isOnScreen) Flow.instance?.QueueWish(DataAsset.Copy(action));
        else Flow.instance?.QueueAction(DataAsset.Copy(action));
    }

    public void QueueSelf() => Flow.instance?.CurrentAction?.QueueSelf();

    /// <summary>Closes the popup that this object belongs to.</summary>
    public void CloseThisPopup()
    {
        var identifier = GetComponentInParent<PopupIdentifier>();
        if (identifier?.Popup is { } popup) popup.Close();
        else if (identifier is not null) identifier.IsUnwanted = true;
        else Logger.LogWarning($"{Name} belongs to no open popup.", this);
    }

    public void CloseThisPopupAndRunAction(FlowAction? action)
    {
        CloseThisPopup();
        if (action is not null) RunAction(action);
    }

    public void CloseThisPopupAndQueueAction(FlowAction? action)
    {
        CloseThisPopup();
        if (action is not null) QueueAction(action);
    }

    public void RemoveActionsOfType(Type type) => Flow.instance?.RemoveActionsOfType(type);

    public void CloseAndQueueActivePopups(bool offersToo = false) => Flow.instance?.CloseAndQueueActivePopups(offersToo);
}
