namespace Noxa.StateFlow;

/// <summary>A popup that shows its scene and waits for the player.</summary>
public class InteractivePopup : PopupBase, IPlayersTurn
{
    public SceneReference Popup;

    /// <summary>The ad that it offers is counted already: see <see cref="AdOffers"/>.</summary>
    public bool AdOffered;

    public bool AwaitsPlayer => IsOpen;

    public override string Description => $"(SceneName:{Popup.SceneName})";

    public override void Start() => Start(Popup.SceneName ?? "");

    protected override void CustomizeLoadedPopupScene(PopupIdentifier identifier)
    {
    }
}
