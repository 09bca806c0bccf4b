/*
 * Shows the special items' tiers on the map and lets the last level's gain arrive visibly.
 * Configure redraws on event changes, when the map reports progress, and when the round expires.
 * TriggerUpdate starts Animate, which steps back to the amount before the gain, flies the item in
 * and fills the bar. IsBusy holds back redraws until that is done.
 */
using System.Collections;
using System.Numerics;
using Noxa.Assets;

namespace Noxa;

/// <summary>The tiers on the map, while a round runs. The last level's items count when they have flown in from its pin.</summary>
public sealed class SpecialItemsProgressConfigurator : SpecialItemsBaseConfigurator
{
    private const float FlightSeconds = 0.4f;

    [PerRun] public static SpecialItemsProgressConfigurator? instance;

    public bool IsBusy { get; private set; }

    private static int JustCollected => Game.instance?.LastCollectedSpecialItems ?? 0;

    public override void Configure()
    {
        SceneObject.Active = SpecialItems.instance?.IsProgressBarEnabled == true;
        // Visibility follows the round even during a flight; only the redraw of the amounts is
        // held back.
        if (SceneObject.Active && !IsBusy) base.Configure();
    }

    /// <param name="startPosition">In the world.</param>
    public void TriggerUpdate(Vector3 startPosition)
    {
        // Without a gain, a visible bar or a running round, nothing flies and the amounts stay as
        // drawn.
        if (JustCollected > 0 && SceneObject.ActiveInHierarchy && Round.IsProgressBarEnabled) StartRoutine(Animate(startPosition));
    }

    /// <summary>
    /// With 12 in total and 3 just won, the bar starts at 9.
    /// </summary>
    protected override int GetStartAmount() => Math.Max(0, Round.TotalAmount - JustCollected);

    protected override void Start()
    {
        instance = this;
        // Kept in a local so that the handler is later removed from the very object it was added
        // to, even if the static instance has changed.
        var items = SpecialItems.instance;
        items?.EventChanged += Configure;
        MapController.OnProgressAnim += OnMapAtRest;
        UntilDestroyed(() =>
        {
            items?.EventChanged -= Configure;
            MapController.OnProgressAnim -= OnMapAtRest;
        });
        Configure();
    }

    /// <summary>The bar goes with its round.</summary>
    protected override void Update()
    {
        // Expiry is also polled here, not only heard through EventChanged, and waits until a
        // running flight is over.
        if (!IsBusy && SpecialItems.instance is { IsExpired: true }) Configure();
    }

    /// <summary>
    /// Otherwise a flight that was cut short would leave the bar without redraws.
    /// </summary>
    protected override void OnDisable() => IsBusy = false;

    protected override void OnDestroy()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }

    private void OnMapAtRest(float progress) => Configure();

    private IEnumerator Animate(Vector3 origin)
    {
        IsBusy = true;
        // Both amounts are read before the flight, so a change on the way doesn't alter where this
        // animation ends.
        var (start, end) = (GetStartAmount(), Round.TotalAmount);
        ShowAmount(start);
        yield return MapGain.Fly(SpecialItem.Sprite, origin, SpecialItem.Transform, FlightSeconds, Sounds.Card);
        // Fill starts from the value the bar holds now; counters and thresholds change together
        // half way through.
        yield return MapGain.Fill(ProgressBar, CalcProgressVal(end), () =>
        {
            SetupCounters(end);
            SetupThresholds(end);
        });
        IsBusy = false;
    }
}
