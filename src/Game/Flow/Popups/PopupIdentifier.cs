using Noxa.StateFlow;

namespace Noxa;

/// <summary>Marks the object of a popup scene that holds everything the popup shows.</summary>
public sealed class PopupIdentifier : Component
{
    /// <summary>The action that opened this popup.</summary>
    [NotCopied]
    public PopupBase? Popup;
}
