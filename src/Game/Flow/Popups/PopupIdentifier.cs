using Noxa.StateFlow;

namespace Noxa;

/// <summary>Marks the object of a popup scene that holds everything the popup shows.</summary>
public sealed class PopupIdentifier : Component, IInputGate
{
    /// <summary>The action that opened this popup.</summary>
    [NotCopied]
    public PopupBase? Popup;

    /// <summary>Its configurator has given up before the action had taken the popup over.</summary>
    [NotCopied]
    public bool IsUnwanted;

    /// <summary>
    /// A popup is seen for some frames after it has closed or opened another; a second click in these would buy or reward again.
    /// </summary>
    bool IInputGate.IsOpen => Popup is null || Popup.Stands && !Popup.Flow.HasPopupAbove(Popup);
}
