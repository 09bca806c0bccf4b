using System.Globalization;
using Noxa.GoldMineFeature;

namespace Noxa.Backend.Internal;

/// <summary>What several providers work out in the same way. Each has its own, and gives the results its own form.</summary>
/// <param name="flag">How the provider's service wants a yes or no.</param>
internal sealed class ReportFacts(Func<bool, object> flag)
{
    private readonly HashSet<string> ABTestsSent = [];
    private readonly HashSet<string> SentGoldMineStatuses = [];

    public IPlayerProgressState? Progress { get; set; }

    public ReportField[] FirstLevels => Progress is not { } progress ? [] :
    [
        ("first_50_levels", flag(progress.IsOnFirstXLevels(50))), ("first_100_levels", flag(progress.IsOnFirstXLevels(100))),
        ("first_500_levels", flag(progress.IsOnFirstXLevels(500))),
    ];

    public ReportField[] LastLevels => Progress is not { } progress
        ? []
        : [("last_20_levels", flag(progress.IsOnLastXLevels(20))), ("last_40_levels", flag(progress.IsOnLastXLevels(40)))];

    public ReportField[] Levels => [.. FirstLevels, .. LastLevels];

    public static ReportField[] Describe(string placement, AdLimits limits) =>
    [
        ("placement", placement), ("amountMax", limits.AmountMax), ("amountLeft", limits.AmountLeft), ("limitMax", limits.LimitMax),
        ("limitLeft", limits.LimitLeft),
    ];

    public static ReportField[] Describe(Coins.CoinIcon icon, int total, List<int>? required) =>
        [("type", icon == Coins.CoinIcon.Coin ? "silver_coins" : "special_items"), Rewards(total, required)];

    public static ReportField[] Describe(SpecialItems.ItemIcon icon, int total, List<int>? required) =>
        [("type", Lower(icon)), Rewards(total, required)];

    public static ReportField[] DescribeInstall(TrackingId id, string user) =>
        [("group", "standard"), ("version", id.Version), ("platform", Platform.SourceName), ("user", user)];

    public static string Lower(Enum value) => value.ToString().ToLowerInvariant();

    public static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>True once in a run for each test in which the player has a group.</summary>
    public bool TakeABTest(string name, ABTest? test) => test?.Group is not null && ABTestsSent.Add(name);

    /// <summary>Null for a state that is no news in this run.</summary>
    public ReportField[]? TakeGoldMineStatus(GoldMineState state, int dynamites, int unlockedAtLevel)
    {
        string status = Lower(state) + (state == GoldMineState.Covered ? Text(dynamites) : "");
        return state != GoldMineState.NotAvailable && SentGoldMineStatuses.Add(status)
            ? [("status", status), ("level_unlock", unlockedAtLevel)]
            : null;
    }

    private static ReportField Rewards(int total, List<int>? required) => ("rewards", required?.Count(step => total >= step) ?? 0);
}
