using Noxa.StateFlow;

namespace Noxa;

/// <summary>Tells how much gold is missing when nobody can sell any.</summary>
public sealed class MissingGoldConfigurator : PopupConfigurator
{
    /// <summary>"{0}" is the gold.</summary>
    public LocalizedText? Missing;

    /// <summary>Empty, and sorry for it.</summary>
    public SceneObject Purse = null!;

    /// <summary>For whom has gold, and lacks none.</summary>
    public SceneObject Treasure = null!;

    protected override bool CanConfigure => true;

    protected override void Configure(object? action)
    {
        int missing = action is GoldBuyPopup shop ? shop.GoldMissing : 0;
        Treasure.Active = missing <= 0 && Player.instance?.Gold > 0;
        Purse.Active = !Treasure.Active;
        if (missing > 0) Missing.Say(null, ScoreCounter.FormatScore(missing));
        else if (Missing.IsAlive()) Missing.SceneObject.Active = false;
    }
}
