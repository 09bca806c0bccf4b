/*
 * Draws the mine as it stands: the bars in the wagon, the wagon itself and the rocks before the
 * entrance. Show may be called at any state change. If dynamites were collected since the last
 * showing, it starts Blast, which burns the fuse, flashes and lets MineRocks throw rocks off;
 * otherwise it goes straight to Settle, where Blast ends, too.
 */
using System.Collections;
using System.Numerics;
using Noxa.Assets;
using Noxa.GoldMineFeature;

namespace Noxa;

/// <summary>What goes on at the mine: blasts that the player has not yet seen, and the wagon with its gold.</summary>
public sealed class MineScene : Component
{
    private const float FuseSeconds = 1.1f, FlashSeconds = 0.45f, MissingAlpha = 0.55f;

    private static readonly string[] Bars = ["bar-1", "bar-2", "bar-3", "bar-4", "bar-5"];

    public MineRocks Rocks = null!;
    public PuppetGraphic Wagon = null!;

    /// <summary>Cheers whenever it is configured.</summary>
    public SkeletonFrameAnimator Miner = null!;

    public PuppetGraphic Dynamite = null!;
    public Image Flash = null!;

    private Routine? blast;

    public void Show(IGoldMine mine)
    {
        int dynamites = mine.CalcCollectedDynamites(), seen = mine.LastDynamitesCollected, left = MineRocks.Left(mine, dynamites);
        bool produces = mine.CurrentState == GoldMineState.Producing;
        // Overwritten only after the old value was read into seen; the other way round the two
        // would be equal and no blast would start.
        mine.LastDynamitesCollected = dynamites;
        // Rounded up, so that a little gold already shows a bar: 1 of 20 gives 0.25 and so one
        // bar, 9 of 20 gives 2.25 and so three.
        int bars = produces && mine.GoldMax > 0 ? (int)MathF.Ceiling(Bars.Length * mine.GoldAvailable / (float)mine.GoldMax) : 0;
        foreach (var (place, bar) in Bars.Index()) Wagon.Puppet.FindPart(bar)!.IsVisible = place < bars;
        // The wagon that is for sale is only a promise.
        Wagon.Color = Color.White.WithAlpha(produces ? 1 : MissingAlpha);
        // A running blast is not disturbed: it asks the mine again at its end and settles on what
        // holds by then.
        if (blast is { IsDone: false }) return;
        if (!produces && seen >= 0 && seen < dynamites) blast = StartRoutine(Blast(mine, seen, left));
        else Settle(left, hasWagon: mine.CurrentState >= GoldMineState.Uncovered);
    }

    public void RollOutWagon()
    {
        Wagon.Puppet.Play("spawn", 1);
        Miner.ConfigureExplicitly();
    }

    private void Settle(int rocks, bool hasWagon)
    {
        Rocks.Show(rocks);
        // An unchanged wagon stops here, so repeated calls of Show do not sound and roll it out
        // each time.
        if (hasWagon == Wagon.SceneObject.Active) return;
        Wagon.SceneObject.Active = hasWagon;
        if (!hasWagon) return;
        SoundController.Say(Sounds.Roll);
        RollOutWagon();
    }

    private IEnumerator Blast(IGoldMine mine, int seen, int left)
    {
        var pace = new Pace();
        // Starts from the heap as last seen. With 6 levels, 2 seen and 4 collected, two rocks
        // stand and one is left, so one flies. Max keeps the count from falling below left, which
        // would turn the range in BlastDownTo around and make it throw.
        Rocks.Show(Math.Max(left, MineRocks.LeftAfter(seen, mine.LevelsWithDynamite.Count)));
        Dynamite.SceneObject.Active = true;
        Dynamite.Puppet.Play("shake", 0);
        yield return pace.Over(FuseSeconds);
        (Dynamite.SceneObject.Active, Flash.SceneObject.Active) = (false, true);
        // Not waited for, so the flash fades while the rocks are already flying.
        StartRoutine(pace.Over(FlashSeconds, way =>
            (Flash.Transform.LocalScale, Flash.Color) = (new Vector3(0.4f + way, 0.4f + way, 1), Flash.Color.WithAlpha(1 - way * way))));
        Miner.ConfigureExplicitly();
        yield return Rocks.BlastDownTo(left);
        Settle(MineRocks.Left(mine, mine.CalcCollectedDynamites()), hasWagon: mine.CurrentState >= GoldMineState.Uncovered);
    }
}
