namespace Noxa;

/// <summary>Names what the running event lets the player collect in nightmares.</summary>
public sealed class NightmareRewardCoinConfigurator : Component
{
    /// <summary>"{0}" is the name, in both.</summary>
    public LocalizedText? Header, Description;

    protected override void Start()
    {
        string name = TextHelper.GetCoinItemName(Coins.instance?.CurrentCoinIcon ?? default);
        Header.Say(null, name);
        Description.Say(null, name);
    }
}
