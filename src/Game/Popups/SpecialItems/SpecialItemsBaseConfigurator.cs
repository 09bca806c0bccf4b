using Noxa.Design;

namespace Noxa;

/// <summary>The tiers of the special items event: a bar of three equal parts, each with its count and its reward at the end.</summary>
public class SpecialItemsBaseConfigurator : Component
{
    private const float TierShare = 1f / 3;
    private const int InReach = 1, Beyond = 2;

    public Text[] Counters = [];
    public CoinsRewardSetter[] Rewards = [];
    public Slider ProgressBar = null!;
    public SpecialItemThreshold[] Thresholds = [];

    /// <summary>What is collected, at the bar's beginning.</summary>
    public Image SpecialItem = null!;

    protected static ISpecialItemsState Round => SpecialItems.instance!;

    private static List<int> Requirements => Round.GetRequirements() ?? [];

    public static float CalcProgressVal(int amount)
    {
        int tier = Round.RequirementIndex(amount);
        if (tier < 0) return Requirements.Count * TierShare;
        return (tier + Round.RelativeAmount(amount, Requirements[tier]) / (float)SizeOf(tier)) * TierShare;
    }

    public virtual void Configure()
    {
        SpecialItem.Sprite = InGameIcons.Shipped.GetIcon(Round.CurrentItemIcon);
        foreach (var (tier, reward) in Rewards.Index()) reward.Configure(Round.GetPossibleRewardByIndex(tier));
        ShowAmount(GetStartAmount());
    }

    protected virtual int GetStartAmount() => Round.TotalAmount;

    protected void ShowAmount(int amount)
    {
        SetupCounters(amount);
        ProgressBar.Value = CalcProgressVal(amount);
        SetupThresholds(amount);
    }

    protected void SetupCounters(int amount)
    {
        foreach (var (tier, end) in Requirements.Take(Counters.Length).Index())
            Counters[tier].Value = $"{Round.RelativeAmount(amount, end)}/{SizeOf(tier)}";
    }

    protected void SetupThresholds(int amount)
    {
        int current = Round.RequirementIndex(amount);
        foreach (var (tier, marker) in Thresholds.Index())
        {
            marker.Framer.Current = current >= 0 && tier > current ? Beyond : InReach;
            marker.Framer.UpdateVisibility();
            marker.Tick.Active = tier < (current >= 0 ? current : Requirements.Count);
        }
    }

    private static int SizeOf(int tier) => Math.Max(1, Round.RelativeRequirement(Requirements[tier] - 1));

    /// <param name="Framer">Lit, or dull for a tier beyond the one that is being collected.</param>
    /// <param name="Tick">For a tier that is reached.</param>
    public sealed record SpecialItemThreshold(PopupFrameCustomizer Framer, SceneObject Tick);
}
