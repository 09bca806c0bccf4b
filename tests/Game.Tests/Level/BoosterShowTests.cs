/*
 * Plays booster shows on a controller with no level around it, and checks when the board may go on
 * and which objects are seen meanwhile. xUnit makes a new instance for each test, so the
 * controller and `released` start fresh. A test starts one or more shows, steps frames through
 * `FramesUntil`, and reads from `released` which boosters have reported and in what order.
 */
using System.Numerics;
using Noxa.Switcher;

namespace Noxa.Tests;

public class BoosterShowTests : WorldTest
{
    private readonly BoosterUIController shows;
    private readonly List<string> released = [];

    public BoosterShowTests()
    {
        shows = new SceneObject("Boosters").Add<BoosterUIController>();
        shows.SceneObject.Enter();
        shows.OnBoosterFinishAnimation += (type, _) => released.Add($"{type}");
    }

    [Fact]
    public void TheBoardWaitsUntilTheBoosterStrikesButNotForTheRestOfTheShow()
    {
        shows.BoosterUIActivation(BoosterType.Wand, null, new Vector3(1, 1, 0));
        var wand = Shown("Wand");
        Assert.Equal(new Vector3(0.81f, 1.34f, 0), wand.Transform.LocalPosition);
        // A reset in the middle of the show must not free the controller: it stays busy with the
        // wand.
        shows.ResetController();
        Assert.Equal((true, BoosterType.Wand), (shows.IsBusy, shows.CurrentActiveBooster));

        FramesUntil(() => !shows.IsBusy);
        Assert.Equal(["Wand"], released);
        Assert.Equal(BoosterType.None, shows.CurrentActiveBooster);
        // The controller is free while the wand is still seen, so it is not the end of the show
        // that ends the waiting.
        Assert.True(wand.Active);
        FramesUntil(() => !wand.Active);

        shows.BoosterUIActivation(BoosterType.Wand, null, default);
        // The object that went inactive is used again; `Single` in `Shown` would also fail on a
        // second wand.
        Assert.Same(wand, Shown("Wand"));
    }

    [Fact]
    public void BoostersThatOverlapAreEachLetLooseOnce()
    {
        shows.BoosterUIActivation(BoosterType.StarBall, null, default);
        shows.BoosterUIActivationWithMovement(BoosterType.Wand, null, new Vector3(2, 0, 0), new Vector3(-2, 0, 0));
        shows.BoosterUIActivation(BoosterType.Bomb, null, default);
        FramesUntil(() => !shows.IsBusy);
        // This is the order of release, not of start: the bomb was started last and comes first.
        Assert.Equal(["Bomb", "StarBall", "Wand"], released);
    }

    /// <summary>It hangs there already. One that comes by itself grows out of nothing, also while another is at work.</summary>
    [Fact]
    public void AnArmedStarBallStaysInSightWhenItGoesOff()
    {
        const string armed = "armed", uncalled = "uncalled";
        var sizes = new List<(string, bool IsWhole)>();
        foreach (string how in (string[])[uncalled, uncalled, armed, uncalled])
        {
            if (how == armed)
            {
                FramesUntil(() => shows.Transform.Children.All(child => !child.SceneObject.Active));
                shows.BoosterUISelection(new BoosterHolder { BoosterType = BoosterType.StarBall, IsSelectable = true });
            }
            // Taken after the selection, so that whatever the selection brings up is not mistaken
            // for the ball of the activation.
            var before = Balls();
            shows.BoosterUIActivation(BoosterType.StarBall, null, default);
            sizes.Add((how, Balls().Except(before).Single().FindPart("glass")!.Place.M11 > 0.9f));
            Frames();
        }
        Assert.Equal([(uncalled, false), (uncalled, false), (armed, true), (uncalled, false)], sizes);

        List<Puppet> Balls() => [.. shows.Transform.Children.Where(it => it.SceneObject.Active).Select(it => it.GetComponent<Puppet>()!)];
    }

    private SceneObject Shown(string name) => shows.Transform.Children.Single(child => child.Name == name).SceneObject;

    private void FramesUntil(Func<bool> condition)
    {
        // Gives up after 300 rounds. The condition is then asked once more, so running out of time
        // fails the test.
        for (int i = 0; i < 300 && !condition(); i++) Frames();
        Assert.True(condition());
    }
}
