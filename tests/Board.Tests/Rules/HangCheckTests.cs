/*
 * Checks two watchers that learn of time only through Update, so long waits cost the tests no real
 * seconds. GameBoardHangCheck raises OnTrackLock when a tap goes unanswered for too long, and
 * GameBoardIdleDetector calls back when the pointer stays in one place.
 */
using System.Numerics;

namespace Noxa.Switcher.Tests;

public class HangCheckTests
{
    /// <summary>
    /// The rows close in on each limit from both sides: about 3 seconds for a busy board, 4 while
    /// collecting is awaited and 6 while waiting for input.
    /// </summary>
    [Theory]
    [InlineData(ControllerState.BoardBusy, 3.1, 1)]
    [InlineData(ControllerState.BoardBusy, 2.9, 0)]
    [InlineData(ControllerState.AwaitingCollecting, 3.9, 0)]
    [InlineData(ControllerState.AwaitingCollecting, 4.1, 1)]
    [InlineData(ControllerState.CollectionFinished, 6.1, 1)]
    [InlineData(ControllerState.WaitingForInput, 5.9, 0)]
    [InlineData(ControllerState.WaitingForInput, 6.3, 1)]
    public void ReportsOnceWhenATapGetsNoAnswerInTime(ControllerState state, double seconds, int reports)
    {
        int reported = 0;
        var check = new GameBoardHangCheck();
        check.OnTrackLock += () => reported++;
        check.Update(state, 0, 0.1f, false, true);
        for (double now = 0.1; now <= seconds; now += 0.1) check.Update(state, now, 0.1f, false, false);
        // Another tap, long after the report, must not lead to a second one.
        if (reports > 0) check.Update(state, 100, 50, false, true);
        Assert.Equal(reports, reported);
    }

    [Fact]
    public void AChangeOfStateOrAHandledInputEndsTheWait()
    {
        bool reported = false;
        var check = new GameBoardHangCheck();
        check.OnTrackLock += () => reported = true;
        check.Update(ControllerState.BoardBusy, 0, 0.1f, false, true);
        // The new state at 2 seconds ends the wait that the tap began, so the 7 seconds that
        // follow in it bring no report.
        check.Update(ControllerState.CollectionStarted, 2, 0.1f, false, false);
        check.Update(ControllerState.CollectionStarted, 9, 0.1f, false, false);
        for (int i = 0; i < 100; i++)
        {
            check.Update(ControllerState.WaitingForInput, 10 + i, 5, false, false);
            if (i % 20 == 0) check.InputTrigger();
        }
        Assert.False(reported);
    }

    [Fact]
    public void ARestingPointerCallsBackOncePerPlace()
    {
        int calls = 0;
        var detector = new GameBoardIdleDetector(2) { Callback = () => calls++ };
        // Ten updates of half a second make 5 seconds. The limit of 2 would be passed twice if the
        // detector started again after its call, so one call shows that it does not.
        for (int i = 0; i < 10; i++) detector.Update(new Vector2(5, 5), 0.5f);
        Assert.Equal(1, calls);
        // One unit to the side is a new place, where the wait begins again and one more call is
        // due.
        for (int i = 0; i < 10; i++) detector.Update(new Vector2(6, 5), 0.5f);
        Assert.Equal(2, calls);
    }
}
