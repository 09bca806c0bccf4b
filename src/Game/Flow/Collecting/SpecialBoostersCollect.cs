/*
 * Works out how many diamonds go into the booster machine, tracks them and sends the number to the
 * server, then closes and tells the listeners. CollectionSource decides the number. Amounts other
 * than the 0 of the remaining case pass through Report, so they are tracked before the request
 * goes out. TakeFromAd takes the same way for an ad, but without a popup or an event.
 */
using Noxa.Backend;

namespace Noxa.StateFlow;

public enum SpecialBoostersCollectionSource
{
    Normal = 0,
    Ad = 1,
    Buy = 2,

    /// <summary>Collects nothing, but hears how the machine stands.</summary>
    UpdateOnly = 3,
}

/// <summary>Puts diamonds into the booster machine.</summary>
public sealed class SpecialBoostersCollect : ServerTask
{
    public delegate void SpecialBoostersCollectCallback();

    public SpecialBoostersCollectionSource CollectionSource;
    public int DiamondsToCollectByAd;

    /// <summary>For copies: whoever makes one is about to hear what the server knows.</summary>
    public SpecialBoostersCollect()
    {
        // The flag falls when the object is made, not when the answer arrives.
        if (SpecialBoosters.instance is { } machine) machine.NeedsRefresh = false;
    }

    /// <summary>For templates, which ask nobody.</summary>
    public SpecialBoostersCollect(SpecialBoostersCollectionSource source) => CollectionSource = source;

    public static event SpecialBoostersCollectCallback? OnCollectResult;

    /// <summary>Without a popup that would show it.</summary>
    public static void TakeFromAd(int diamonds) => Server.SpecialBoosters(ReportFromAd(diamonds), resetNextRecharge: false, null);

    public override void Start()
    {
        ShowLoadedScene = Platform.IsWeb;
        base.Start();
    }

    protected override void LoadingStart()
    {
        // Buy fills the machine: with a target of 50, 20 collected and 10 available, it tracks 10
        // as collected and 20 as bought, and sends 30.
        int amount = CollectionSource switch
        {
            SpecialBoostersCollectionSource.Normal => CollectAvailable(),
            SpecialBoostersCollectionSource.Ad => ReportFromAd(DiamondsToCollectByAd),
            SpecialBoostersCollectionSource.Buy => CollectAvailable() + Report(MissingAfterCollecting, "play_level_buy"),
            _ => 0,
        };
        // Diamonds from an ad and mere updates leave the recharge as it is.
        bool resetNextRecharge = CollectionSource is SpecialBoostersCollectionSource.Normal or SpecialBoostersCollectionSource.Buy;
        Server.SpecialBoosters(amount, resetNextRecharge, (_, _) =>
        {
            Close();
            OnCollectResult?.Invoke();
        });
    }

    private static ISpecialBoostersState Machine =>
        SpecialBoosters.instance ?? throw new InvalidOperationException("There is no booster machine.");

    private static int MissingAfterCollecting => Machine.TargetAmount - Machine.CollectedAmount - Machine.AvailableToCollectAmount;

    private static int CollectAvailable() => Report(Machine.AvailableToCollectAmount, "play_level");

    private static int ReportFromAd(int diamonds) => Report(diamonds, "play_level_ad");

    /// <summary>
    /// Returns what it was given, so that tracking fits into the expression that computes the
    /// amount.
    /// </summary>
    private static int Report(int diamonds, string source)
    {
        TrackingEvents.instance?.SpecialBoostersDiamondsGained(diamonds, source);
        return diamonds;
    }
}
