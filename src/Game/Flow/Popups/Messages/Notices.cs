using Noxa.Backend;

namespace Noxa.StateFlow;

// Popups that only carry what their scenes show.

/// <summary>A newer version of the game is out.</summary>
public sealed class ShowAppUpdatePopup : InteractivePopup
{
    /// <summary>The game cannot be played without it.</summary>
    public bool forceUpdate;
}

/// <summary>Suggests to ask the team for something.</summary>
public sealed class ShowAskForItemSuggestionPopup : InteractivePopup
{
    public RewardItem? Item;
}

/// <summary>A reward on its way to the player.</summary>
public sealed class ShowFlyingRewardPopup : InteractivePopup
{
    /// <summary>It comes from the booster machine.</summary>
    public bool IsBM;
}

public sealed class ShowPermanentRemovalConfirmPopup : InteractivePopup
{
    public AccountRemovalType RemovalType;
}

public sealed class ShowPushNotificationPopup : InteractivePopup
{
    public string Url = "";
}

public sealed class AccountsPopup : InteractivePopup
{
    public bool ShowFacebook;
    public bool ShowApple;
}

/// <summary>Tells players of the browser's game about the one for phones.</summary>
public sealed class MobilePromo : InteractivePopup
{
    public string GoogleUrl = "";
    public string AppleUrl = "";
    public int Amount;
}

public sealed class NightmareRewardPopup : InteractivePopup
{
    public bool JustGotHat;
}

public sealed class LevelNightmareUnlocked : InteractivePopup
{
    public Level FromLevel;
    public Level ToLevel;
}

/// <summary>Shows a picture from the web.</summary>
public sealed class UrlImagePopup : InteractivePopup
{
    public string Url = "";
    public string BackgroudName = "";
}

/// <summary>Tells about a booster of the booster machine.</summary>
public sealed class SpecialBoosterItemPopup : InteractivePopup
{
    public ProductId Product;
    public int Amount;
}
