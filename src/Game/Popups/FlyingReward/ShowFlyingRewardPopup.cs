namespace Noxa.StateFlow;

/// <summary>A reward on its way to the player.</summary>
public sealed class ShowFlyingRewardPopup : InteractivePopup
{
    /// <summary>It comes from the booster machine.</summary>
    public bool IsBM;
}
