namespace Noxa.StateFlow;

/// <summary>A popup that shows its scene and waits for the player.</summary>
public class InteractivePopup : PopupBase, IPlayersTurn, IOwed
{
    public SceneReference Popup;

    /// <summary>Neither the server nor the map says it again.</summary>
    public bool IsToldOnce;

    /// <summary>The ad that it offers is counted already: see <see cref="AdOffers"/>.</summary>
    public bool AdOffered;

    public bool AwaitsPlayer => IsOpen;

    public virtual bool IsOwed => IsToldOnce;

    public override string Description => $"(SceneName:{Popup.SceneName})";

    public override void Start() => Start(Popup.SceneName ?? "");

    protected override void CustomizeLoadedPopupScene(PopupIdentifier identifier)
    {
    }
}
