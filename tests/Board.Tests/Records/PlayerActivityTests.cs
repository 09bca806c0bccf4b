/*
 * Checks that the playback understands what the recorder writes, and older records too. A record
 * is a JSON list with one inner list per action, led by a number for its kind. The playback works
 * like a cursor: InitActivities loads the text, the Is and Get methods ask about the current
 * action, and Next goes on to the following one.
 */
namespace Noxa.Switcher.Tests;

public class PlayerActivityTests
{
    [Fact]
    public void ARecordPlaysBackWhatItCan()
    {
        var recorder = new GameBoardPlayerActivityRecorder();
        var reported = new List<string>();
        recorder.OnActivityRecorded += reported.Add;
        recorder.AddSwap(new Position(3, 4), new Position(4, 4), false);
        recorder.AddMagicWand(new Position(2, 5));
        recorder.AddTornado();
        recorder.AddEndSwipe(17);
        Assert.Equal("[[1,[3,4],[4,4]],[9,[2,5]],[3],[5,17]]", recorder.ToJSONString());
        // Listeners get each action by itself, in the same form that it has inside the whole
        // record.
        Assert.Equal(["[1,[3,4],[4,4]]", "[9,[2,5]]", "[3]", "[5,17]"], reported);

        var playback = new GameBoardPlayerActivityPlayback();
        playback.InitActivities("");
        Assert.False(playback.HasPendingActivity());
        playback.InitActivities(recorder.ToJSONString());
        Assert.True(playback.IsSwap());
        Assert.Equal((new Position(3, 4), new Position(4, 4)), (playback.GetFrom(), playback.GetTo()));
        playback.Next();
        Assert.Equal((true, new Position(2, 5)), (playback.IsMagicWand(), playback.GetFrom()));
        playback.Next();
        Assert.True(playback.IsTornado());
        playback.Next();
        Assert.Equal(17, playback.GetEndSwipeId());
        playback.Next();
        Assert.False(playback.HasPendingActivity());
    }

    /// <summary>The oldest are bare swaps, and later ones keep the cells of aimed boosters to themselves.</summary>
    [Fact]
    public void OldRecordsStillPlay()
    {
        var playback = new GameBoardPlayerActivityPlayback();
        playback.InitActivities("[[9],[7],[[1,2],[1,3]],[5,17]]");
        // The entries [9] and [7] are passed over on loading, so the bare pair of cells is the
        // first action and is read as a swap.
        Assert.True(playback.IsSwap());
        Assert.Equal(new Position(1, 3), playback.GetTo());
        playback.Next();
        // The end swipe here has an id but no second number, and ByProduct is what comes back for
        // the extra moves.
        Assert.Equal((17, PlayerActivityData.ByProduct), (playback.GetEndSwipeId(), playback.GetExtraMoves()));
    }
}
