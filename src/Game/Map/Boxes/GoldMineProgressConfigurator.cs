/*
 * Adds to the mine's box the arrival of a dynamite just won. Until the flight the box shows one
 * less; TriggerUpdate then starts Animate, which flies the picture in and fills the bar to the
 * full count. IsBusy keeps state changes from redrawing the box meanwhile.
 */
using System.Collections;
using System.Numerics;
using Noxa.Assets;

namespace Noxa;

/// <summary>The dynamite of a level that was just won counts when it has flown from the pin into the mine's box.</summary>
public sealed class GoldMineProgressConfigurator : MapGoldMineBox
{
    private const float FlightSeconds = 0.8f;

    [PerRun] public static GoldMineProgressConfigurator? instance;

    /// <summary>A copy of it flies here.</summary>
    public Image CollectedItem = null!;

    public bool IsBusy { get; private set; }

    /// <summary>
    /// With 5 collected and one of them just won, this gives 4.
    /// </summary>
    protected override int ShownDynamites => Math.Max(0, base.ShownDynamites - (HasJustCollected ? 1 : 0));

    private static bool HasJustCollected => Game.instance?.LastCollectedDynamite == true;

    /// <param name="startPosition">In the world.</param>
    public void TriggerUpdate(Vector3 startPosition)
    {
        if (HasJustCollected && SceneObject.ActiveInHierarchy) StartRoutine(Animate(startPosition));
    }

    protected override void GoldMineStateChanged()
    {
        // A redraw now would overwrite the bar that Animate is moving.
        if (!IsBusy) base.GoldMineStateChanged();
    }

    protected override void Start()
    {
        instance = this;
        MapController.OnProgressAnim += OnMapAtRest;
        UntilDestroyed(() => MapController.OnProgressAnim -= OnMapAtRest);
        base.Start();
    }

    /// <summary>
    /// If Animate is cut short before its last line, a flag left set would block later redraws.
    /// </summary>
    protected override void OnDisable() => IsBusy = false;

    protected override void OnDestroy()
    {
        // Another box may have registered itself already, and its entry must stay.
        if (ReferenceEquals(instance, this)) instance = null;
    }

    private void OnMapAtRest(float progress) => GoldMineStateChanged();

    private IEnumerator Animate(Vector3 origin)
    {
        IsBusy = true;
        // Takes the full count, not ShownDynamites, so the bar ends on the new value.
        var (end, total) = (Mine!.CalcCollectedDynamites(), Mine.LevelsWithDynamite.Count);
        yield return MapGain.Fly(CollectedItem.Sprite, origin, CollectedItem.Transform, FlightSeconds, Sounds.Card);
        yield return MapGain.Fill(ProgressBar, Share(end, total), () => SetupCounter(end, total));
        IsBusy = false;
    }
}
