/*
 * Shows snow that leaves in two balls. OnCloned marks the tile as half used and sends the clone
 * off as the first ball; removal, or waiting for collection, rolls up the tile itself.
 */
namespace Noxa.Switcher.View;

/// <summary>Is rolled into a ball twice: the first ball is a copy of the tile, the second the tile itself.</summary>
[ViewOf(ElementType.SnowTile)]
public sealed class SnowTileView : LaidTileView
{
    private bool isRolledUp;

    protected override Flights Flights => new() { LeavesAtOnce = true };

    protected override string Appearing => "spawnFromMachine";

    protected override float Delay => 0.4333333f;

    protected override bool IsElementReadyToAnimateMovement() => !IsAnimating;

    protected override void OnCloned(ElementView clone)
    {
        Enqueue("active1");
        ShowProgress(1, 2, SecondsToLeap);
        SoundHit();
        var ball = (SnowTileView)clone;
        ball.Body!.FindPart("ground")!.IsVisible = false;
        // Sets the flag of the clone only, so this tile can still be rolled up later.
        ball.RollUp();
    }

    protected override void OnAwaitingCollection(RemovalType removalType) => RollUp();

    protected override void OnWillBeRemoved(RemovalType removalType) => RollUp();

    private void RollUp()
    {
        // Waiting for collection and removal may both call this; the second call must not queue
        // "active2" again.
        if (isRolledUp) return;
        isRolledUp = true;
        MadeVisible();
        Enqueue("active2");
    }
}
