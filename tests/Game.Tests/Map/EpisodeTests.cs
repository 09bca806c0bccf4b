/*
 * The lands of the map are tested as they load, fail, arrive late and are taken down while the map
 * scrolls, and with them the gates between episodes and the text format of the layouts. Most tests
 * come to a level, find the loader of an episode by its name, spoil or delay something and then
 * move the map. Host time has to pass before the result can be read, because gliding and loading
 * go on over many frames. An episode has 20 levels, so episode 3 begins at level 41.
 */
using System.Numerics;
using Noxa.Backend.Events;
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa.Tests.Map;

public sealed class EpisodeTests : MapRun
{
    [Fact]
    public void AnEpisodeWhoseLayoutIsBrokenHoldsNobodyUp()
    {
        ComeTo(12);
        var broken = Host.Find("Episode3").GetComponent<MapEpisodeAsyncLoader>()!;
        // The layout can be exchanged only because this land is still too far away to have been
        // loaded.
        Assert.Equal(MapEpisodeAsyncLoader.State.Unloaded, broken.CurrentState);
        broken.EpisodeJson = """{"levels":{"startingLevel":41,"z":"0.5","pins":[]}}""";
        Map.GlideToLevel(new Level(Levels));
        Host.Wait(4);
        Assert.False(Map.IsBusy);
        // A broken land counts as loaded. If it stayed in between, the map would wait for it for
        // ever.
        Assert.Equal(MapEpisodeAsyncLoader.State.Loaded, broken.CurrentState);
        // The lower edge of the view has passed the start of the broken land, so the glide really
        // went over it.
        Assert.True(BottomEdge > broken.Box.Y);
        Assert.Single(Game.Errors, error => error.Contains("episode 3"));
        Game.Errors.Clear();
    }

    [Fact]
    public void EpisodesFarAwayAreTakenDownAndComeAgain()
    {
        ComeTo(5);
        var first = Host.Find("Episode1").GetComponent<MapEpisodeAsyncLoader>()!;
        // The order matters: the first land must be gone before the way back can show that it is
        // built again.
        foreach (var (level, state) in new[] { (60, MapEpisodeAsyncLoader.State.Unloaded), (1, MapEpisodeAsyncLoader.State.Loaded) })
        {
            Map.GlideToLevel(new Level(level));
            Host.Wait(4);
            Assert.Equal(state, first.CurrentState);
            Assert.Equal(state == MapEpisodeAsyncLoader.State.Loaded, EpisodeTextures.instance!.IsMapLoaded(1));
        }
        // 20 pins and not 40: nothing of the first building was left beside the second.
        Assert.Equal(20, first.SceneObject.GetComponentsInChildren<LevelPinConfigurator>().Count);
        Assert.Equal(1, MapState.CurrentEpisodeId);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ALandThatIsLateHoldsTheMapUnderASignAndLetsGoAlsoWhenItIsNotNeeded(bool isNeeded)
    {
        ComeTo(12);
        var third = Host.Find("Episode3").GetComponent<MapEpisodeAsyncLoader>()!;
        // A first level beyond the last one makes this a land that nobody needs, and the map must
        // still be released.
        if (!isNeeded) third.FirstEpisodeLevel = new Level(Levels + 1);
        (var textures, EpisodeTextures.instance) = (EpisodeTextures.instance, null);
        // Without EpisodeTextures no picture can arrive, so the glide must stop on the way.
        Map.GlideToLevel(new Level(50));
        Host.Wait(3);
        var sign = Host.Find<MapLoadingIndicatorsController>().GeneralIndicator;
        Assert.Equal((true, true), (Map.IsBusy, sign.Active));
        // The bottom edge plus two half heights is the top edge of the view, which may not reach
        // into the land that is missing.
        Assert.True(BottomEdge + 2 * Map.HalfHeight <= third.Box.Y);

        // Somebody else has just begun to fetch the picture.
        EpisodeTextures.instance = textures;
        // The picture is fetched by another routine, so the waiting loader must also be content
        // with a load it did not begin.
        RoutineHost.instance!.HostRoutine(textures!.LoadMap(3));
        Host.Wait(3);
        Assert.Equal((false, false), (Map.IsBusy, sign.Active));
        Assert.True(BottomEdge > third.Box.Y);
        // A land that is not needed has no background at all, so the chain of ?. gives null. The
        // other one must use the very texture that was fetched.
        Assert.Same(isNeeded ? textures.GetMap(3) : null,
            third.GetComponentInChildren<EpisodeBackgroundConfigurator>()?.QuadRenderer.Material!.MainTexture);
    }

    /// <summary>The gold mine may send its charges to any level.</summary>
    [Fact]
    public void NoSignCoversAPinItsStarsOrAnInhabitant()
    {
        const int last = 200;
        Game.WaitForRest();
        // The hints are added before the map opens, so that each land finds them when it is built.
        for (int level = 1; level <= last; level++)
            HintManager.Instance!.AddHint(new(new Level(level), DynamicHintsEvent.Type.Feature, "GoldMine1"));
        ComeTo(last, last);
        List<string> covered = [];
        for (int episode = 1; episode <= last / Level.LevelsPerEpisode; episode++)
        {
            // The last level of each episode is visited in turn, 20, 40 and so on up to 200,
            // because only lands near the view are loaded.
            Map.ScrollToLevelAfterLoaded(new Level(episode * Level.LevelsPerEpisode));
            var land = Host.Find($"Episode{episode}").GetComponent<MapEpisodeAsyncLoader>()!;
            Host.WaitUntil(() => land.CurrentState == MapEpisodeAsyncLoader.State.Loaded);
            var signs = land.SceneObject.GetComponentsInChildren<MapHintConfigurator>();
            // With fewer signs the search below would find less to compare and might pass for
            // nothing.
            Assert.Equal(Level.LevelsPerEpisode, signs.Count);
            (string Name, Rect Area)[] others =
            [
                .. land.SceneObject.GetComponentsInChildren<MapPinHolder>().SelectMany(pin =>
                    new[] { pin.LevelPin, pin.Star1, pin.Star2, pin.Star3 }.Select(it => ("pin " + pin.LevelNumber.Text, Solid(it)))),
                .. land.SceneObject.GetComponentInChildren<EpisodeInhabitants>()!.SceneObject
                    .GetComponentsInChildren<Puppet>(includeInactive: true).Select(it => (it.Drawing, Middle(it.Bounds, 0.7f))),
                .. signs.Select(it => ("sign " + it.Level, Solid(it.BackgroundRenderer))),
            ];
            // A sign is not compared with itself. Two signs that overlap are listed twice, once
            // from each side.
            foreach (var sign in signs)
                covered.AddRange(others
                    .Where(other => other.Name != "sign " + sign.Level && other.Area.Overlaps(Solid(sign.BackgroundRenderer)))
                    .Select(other => $"{sign.Level}: {other.Name}"));
        }
        Assert.Empty(covered);

        // What is round leaves its corners free.
        static Rect Solid(SpriteRenderer picture) => Middle(picture.Bounds, 0.75f);
        // The area shrinks around its centre: a share of 0.75 leaves 75 of 100 units and frees
        // 12.5 at each side.
        static Rect Middle(Rect area, float share) => Rect.Around(area.Center, area.Size * share);
    }

    [Theory]
    [InlineData(30, 1, "00:00:30", "75%")]
    [InlineData(120, 2, "00:02:00", "0%")]
    public void TheGateTellsHowMuchOfItsOwnTimeIsOver(int secondsLeft, int episode, string time, string percent)
    {
        int last = episode * Level.LevelsPerEpisode;
        ComeTo(last);
        Win(last, secondsToUnlock: 600);
        Host.Wait(2);
        // The clock jumps to the moment at which exactly secondsLeft remain, whatever time has
        // gone by since the win.
        Host.Clock.UtcNow += TimeSpan.FromSeconds(Progress.GetSecondsToUnlockNextLevel(new Level(last)) - secondsLeft);
        Host.Click(Host.Find<EpisodeLockController>().SceneObject);
        Host.WaitUntil(() => Flow.instance!.CurrentAction is PopupBase { IsOpen: true });
        Host.Step(2);
        var popup = Host.Find<EpisodeLockCountdownConfigurator>();
        // Both rows fit a gate of 120 seconds: (120 - 30) / 120 is 75%, and with 120 left it is
        // 0%. Measured against the 600 seconds given to the win they would be 95% and 80%.
        Assert.Equal((time, percent),
            (popup.CountdownTime!.GetComponent<Text>()!.Value, popup.CountdownPerecent!.GetComponent<Text>()!.Value));
    }

    /// <summary>The first visit of a run looks for a closed gate, and the last run's win tells of it as well.</summary>
    [Fact]
    public void WhoClosesTheGameBeforeAGateHearsOfItOnce()
    {
        ComeTo(Level.LevelsPerEpisode);
        Host.Click(FindPin(Level.LevelsPerEpisode));
        Game.Click("Panel/Play");
        Host.Find<GameBoardController>().DebugWinGame(90_000);
        // The game is closed while the result is still shown, before the map could tell of the
        // gate.
        Host.WaitUntil(() => Flow.instance!.CurrentAction is InteractivePopup { SceneName: LevelResultPopups.Won }, 60);
        Game.Reopen();
        Game.Click("Play");
        List<string> popups = [];
        // Each popup is noted and closed until something else is current. Had both sources told of
        // the gate, Locked would stand in the list twice.
        for (; Flow.instance!.CurrentAction is InteractivePopup popup; Game.WaitForRest())
        {
            popups.Add(popup.SceneName);
            popup.Close();
        }
        Assert.Equal([EpisodePopups.Completed, EpisodePopups.Locked, LevelStartPopup.Name], popups);
    }

    [Fact]
    public void LayoutsKeepTheirCommasWhateverTheMachineWrites()
    {
        var data = EpisodeData.Deserialize("""
            {"background":{"x":"0,000000","y":"0,500000","z":"1,000000","scaleX":"0,666667","scaleY":"0,666667","eId":2},
             "levels":{"z":"0,250000","startingLevel":21,"pins":[{"x":"-1,500000","y":" 2,25 "}]},
             "clouds":{"z":"-0,500000",
                       "clouds":[{"x":"1,0","y":"2,0","scaleX":"1,5","scaleY":"1,5","rotationZ":"12,0","sprite":"map/cloud-bank"}]},
             "gate":{"gateLevel":40,"gateX":"0,500000","gateY":"1,0E1","gateZ":"0,000000"}}
            """);
        Assert.Equal((2, 21, 40), (data.Id, data.StartingLevel.ToInt(), data.GateLevel.ToInt()));
        // Blanks around a number are allowed, as in " 2,25 ".
        Assert.Equal([new Vector3(-1.5f, 2.25f, 0)], data.PinsPositions!);
        // An exponent is read as well: "1,0E1" is 10.
        Assert.Equal((new Vector3(0.5f, 10, 0), 12), (data.GatePosition, data.Clouds[0].Rotation.Z));
        // A dot is refused and not read as a separator of thousands, which would silently turn 0.5
        // into 5.
        Assert.Throws<FormatException>(() => EpisodeData.Deserialize("""{"background":{"x":"0.5"}}"""));
    }
}
