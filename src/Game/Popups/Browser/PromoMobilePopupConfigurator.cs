using Noxa.StateFlow;

namespace Noxa;

/// <summary>Promises gold for trying the game on a phone, and leads to the stores.</summary>
public sealed class PromoMobilePopupConfigurator : PopupConfigurator
{
    /// <summary>"{0}" is the gold, in both.</summary>
    public LocalizedText? Header, Panel3Description;

    public Text? GoldCounter;

    /// <summary>Gone when the promotion names no page in that store.</summary>
    public SceneObject? GoogleButton, AppleButton;

    private string GoogleUrl = "", AppleUrl = "";

    protected override bool CanConfigure => true;

    public void OpenAppStore() => URLOpener.instance?.OpenUrl(AppleUrl);

    public void OpenGooglePlay() => URLOpener.instance?.OpenUrl(GoogleUrl);

    protected override void Configure(object? action)
    {
        if (action is not MobilePromo promotion) return;
        Header.Say(null, $"{promotion.Amount}");
        Panel3Description.Say(null, $"{promotion.Amount}");
        if (GoldCounter.IsAlive()) GoldCounter.Value = $"x{promotion.Amount}";
        (GoogleUrl, AppleUrl) = (promotion.GoogleUrl, promotion.AppleUrl);
        GoogleButton?.Active = GoogleUrl != "";
        AppleButton?.Active = AppleUrl != "";
    }
}
