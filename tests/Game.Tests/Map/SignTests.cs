/*
 * Checks the rules by which signs and clocks turn values into what is shown, mostly without
 * playing the game. The hints and the clock of lives need no host; the gate and the countdown run
 * inside a TestHost, and the gate reads its seconds from a pretended player state.
 */
using Noxa.Backend.Events;
using static Noxa.Backend.Events.DynamicHintsEvent.Type;

namespace Noxa.Tests.Map;

/// <summary>What the map's signs and clocks say.</summary>
public sealed class SignTests
{
    [Theory]
    [InlineData(Element, DynamicHintsEvent.Type.Feature, "second")]
    [InlineData(DynamicHintsEvent.Type.Feature, Element, "first")]
    [InlineData(Element, Element, "second")]
    [InlineData(Booster, Dynamite, "first")]
    public void ALevelKeepsItsWeightiestSignAndItsPlaceInTheList(DynamicHintsEvent.Type first, DynamicHintsEvent.Type second, string kept)
    {
        var hints = new HintManager();
        hints.AddTips([new(new Level(30), first, "first"), new(new Level(22), Element, "other"), new(new Level(30), second, "second")]);
        // Of two signs for level 30 one is left: Feature beats Element in either order, and
        // between equals the later one stays. It takes the first one's place, ahead of level 22,
        // though "second" was added after it.
        Assert.Equal([kept, "other"], hints.GetTips().Select(hint => hint.Name));
    }

    /// <summary>
    /// 3725 seconds are 1 hour, 2 minutes and 5 seconds, of which the seconds are dropped; 90000
    /// are 25 hours, shown as one day.
    /// </summary>
    [Theory]
    [InlineData(-5, "00:00")]
    [InlineData(125, "02:05")]
    [InlineData(3725, "1:02")]
    [InlineData(90000, "1d")]
    public void TheClockOfLivesShowsItsLargestUnits(int seconds, string text) =>
        Assert.Equal(text, new LifeRegenerationModifiedValue().StringFromValue(seconds));

    /// <summary>
    /// The result is the share already waited: 1 - 900 / 3600 = 0.75. 7200 of 3600 would give -1
    /// and is held at 0. A total of 0 can't be divided by, so it gives 1 if nothing is left and 0
    /// otherwise.
    /// </summary>
    [Theory]
    [InlineData(900, 3600, 0.75f)]
    [InlineData(7200, 3600, 0)]
    [InlineData(900, 0, 0)]
    [InlineData(0, 0, 1)]
    public void AGatesProgressStaysBetweenNothingAndAll(int secondsLeft, int total, float progress)
    {
        using var host = new TestHost();
        var (state, test) = Respondent.Of<IPlayerProgressState>();
        (test.Answers["GetSecondsToUnlockNextLevel"], test.Answers["TotalEpisodeLockSeconds"]) = (secondsLeft, total);
        PlayerProgress.instance = new PlayerProgress(null!, state, null!, null!);
        Assert.Equal(progress, EpisodeLockCountdown.GetProgress(new Level(20)));
    }

    /// <summary>
    /// 90061 is 86400 + 3600 + 60 + 1. Without a place for days the hours run on to 25. Below one
    /// day "0d" is written but hidden.
    /// </summary>
    [Theory]
    [InlineData(90061, true, "1d", "01:01:01", true)]
    [InlineData(90061, false, "", "25:01:01", true)]
    [InlineData(86399, true, "0d", "23:59:59", false)]
    [InlineData(-3, true, "0d", "00:00:00", false)]
    public void ACountdownSplitsDaysOffWhenItHasAPlaceForThem(int seconds, bool hasDays, string days, string time, bool showsDays)
    {
        using var host = new TestHost();
        var (dayText, timeText) = (UiBuilder.Make<Text>("Days"), UiBuilder.Make<Text>("Time"));
        var countdown = new TimeCountdown
        {
            DaysCounter = hasDays ? dayText : null, TimeCounter = timeText, DaysSuffix = true, ShowDaysOnlyIfGreaterThan0 = true,
            ExpireTimestamp = Machine.Clock.UtcNow.AddSeconds(seconds),
        };
        countdown.Configure();
        countdown.Refresh();
        Assert.Equal((days, time, showsDays), (dayText.Value, timeText.Value, dayText.SceneObject.Active));
    }
}
