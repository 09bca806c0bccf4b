/*
 * Plays tutorial scripts on a level stage and checks what they allow, what they show and what they
 * leave behind. Play joins a level file and a script into a stage; the script is text out of the
 * shared bundle, an altered copy of it or a hand-written one. The tutorial comes up while frames
 * are stepped, so tests wait for a state of Controller.Tutorial before they send input. Two tests
 * need no level: they build the overlay on a bare ScreenStage and give it the design data stored
 * in the scripts.
 */
using System.Numerics;
using Noxa.Engine;
using Noxa.Switcher;

namespace Noxa.Tests;

public class TutorialOnScreenTests
{
    /// <summary>Smaller letters than this share of their size are a text that doesn't fit its bubble.</summary>
    private const float SmallestShrink = 0.75f;

    private static readonly AssetBundle Scripts = AssetBundle.Read(
        "tutorials", File.ReadAllBytes(Path.Combine(ContentFolder.Root, "AssetBundles", "game-tutorial-data")));

    [Fact]
    public void TheFirstLevelTeachesASwapThenGoldAndItsGoals()
    {
        using var stage = Play(1, Scripts.Load<string>("Tutorial1"));
        var tutorial = stage.Controller.Tutorial!;
        stage.Host.WaitUntil(() => tutorial.HasWantedMove);
        var wanted = tutorial.GetWantedMove()!;
        int moves = GameBoardController.GameState!.Moves;

        // The shadow takes every other move.
        var other = stage.Board.GetSuggestedMove()!;
        // The board may propose the very move that the tutorial wants, which would be accepted, so
        // that one is left out. The fixed swap after it is tried either way.
        if (other != wanted) stage.Swap(other.From, other.To);
        stage.Swap(new Position(3, 7), new Position(4, 7));
        // A swap that got through would need time to be counted; without the wait the next check
        // could pass too early.
        stage.Host.Wait(0.5);
        Assert.Equal(moves, GameBoardController.GameState.Moves);

        stage.Swap(wanted.From, wanted.To);
        // The first frame belongs to the swap just made. Index counts after Skip, so 0 is the
        // second frame, which closes with Return, and the later ones close with Space.
        foreach (var (index, explanation) in stage.Host.Find<TutorialFrameSwitcher>().Frames.Skip(1).Index())
        {
            stage.Host.WaitUntil(() => explanation.ActiveInHierarchy);
            Assert.Equal(moves - 1, GameBoardController.GameState.Moves);
            // A click would do as well.
            stage.Host.PressKey(index == 0 ? KeyCode.Return : KeyCode.Space);
        }
        stage.Host.WaitUntil(() => !tutorial.HasLoadedTutorial);
        Assert.Null(stage.Host.World.Scenes.Find(TutorialOverlay.Name));
        stage.Settle();
        Assert.NotNull(stage.PlayOn());
        Assert.Empty(stage.Errors);
    }

    /// <summary>Beginners drag too short at first.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AWantedMoveIsMadeAtTheSecondTry(bool byDrag)
    {
        using var stage = Play(1, Scripts.Load<string>("Tutorial1"));
        stage.Host.WaitUntil(() => stage.Controller.Tutorial!.HasWantedMove);
        var wanted = stage.Controller.Tutorial!.GetWantedMove()!;
        int moves = GameBoardController.GameState!.Moves;
        var place = stage.PlaceOf(wanted.From);
        // Twenty to the right is too short for a move but leaves the piece chosen: the second try
        // works both as a new drag from it and as a press on the cell to swap with.
        stage.Host.Drag(place, place + new Vector2(20, 0));
        stage.Host.MoveTo(byDrag ? place : stage.PlaceOf(wanted.To));
        stage.Host.Press();
        stage.Host.Step();
        stage.Host.MoveTo(stage.PlaceOf(wanted.To));
        stage.Host.Step();
        Assert.Equal(moves - 1, GameBoardController.GameState.Moves);
    }

    [Fact]
    public void ABrightBoardLeavesWhatLiesAroundItInTheShadow()
    {
        var script = TutorialSerializer.Load(Scripts.Load<string>("Tutorial1")!);
        // Flags that are all true ask for light over the whole square, so whatever stays dark is
        // the work of the masks and not of the script.
        bool[] everywhere = [.. Enumerable.Repeat(true, TutorialStep.MaskWidth * TutorialStep.MaskWidth)];
        using var stage = Play(1, TutorialSerializer.Save(new Tutorial
        {
            OverlaySceneName = script.OverlaySceneName,
            SerializedUIData = script.SerializedUIData,
            Steps = [script.Steps[0] with { Mask = everywhere }, .. script.Steps.Skip(1)],
        }));
        stage.Host.WaitUntil(() => stage.Controller.Tutorial!.HasWantedMove);
        var windows = stage.Host.Find<GameBoardTutorialMasks>().Windows.SceneObject.GetComponentsInChildren<CanvasTutorialMask>();
        Assert.Equal(55, windows.Count());
    }

    [Fact]
    public void WhereAnyMoveWillDoTheBoardProposesOne()
    {
        var script = TutorialSerializer.Load(Scripts.Load<string>("Tutorial1")!);
        // A move from the default position to itself is no real swap, and the tutorial takes it as
        // a wish for any move.
        using var stage = Play(1, TutorialSerializer.Save(new Tutorial
        {
            OverlaySceneName = script.OverlaySceneName,
            SerializedUIData = script.SerializedUIData,
            Steps = [.. script.Steps.Select(step => step with { Move = new Move(default, default) })],
        }));
        stage.Host.WaitUntil(() => stage.Controller.Tutorial!.WantsAnyMove);
        Assert.Equal(stage.Board.GetSuggestedMove(), stage.Controller.GetSuggestedMovePosition());
    }

    /// <summary>The player may give up before the overlay has come.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(30)]
    public void ATutorialThatIsGivenUpLeavesNothingBehind(int frames)
    {
        using var stage = Play(1, Scripts.Load<string>("Tutorial1"));
        var tutorial = stage.Controller.Tutorial!;
        stage.Host.WaitUntil(() => tutorial.CanCurrentTutorialBeSkipped);
        // Giving up comes 1, 2 or 31 steps after skipping is first allowed.
        stage.Host.Step(frames + 1);
        tutorial.ForceFinish();
        // The second call must do no harm, whether or not the first has finished its work.
        tutorial.ForceFinish();
        stage.Host.WaitUntil(() => !tutorial.HasLoadedTutorial);
        Assert.Null(stage.Host.World.Scenes.Find(TutorialOverlay.Name));
        stage.Settle();
        Assert.NotNull(stage.PlayOn());
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// The first script names a scene that doesn't exist. The second asks for frame 1 of a design
    /// whose single frame is number 0.
    /// </summary>
    [Theory]
    [InlineData("""{"OverlaySceneName":"Nowhere","Steps":[{"Type":0},{"Type":2}]}""")]
    [InlineData("""
        {"OverlaySceneName":"DynamicInGameTutorial","SerializedUIData":"{\"MobileCanvasFrames\":[{}]}",
         "Steps":[{"Type":0,"FrameIndex":1},{"Type":2}]}
        """)]
    public void ABrokenScriptCostsNobodyTheLevel(string script)
    {
        using var stage = Play(1, script);
        stage.Host.WaitUntil(() => !stage.Controller.Tutorial!.HasLoadedTutorial);
        // The failure must be reported once: neither swallowed nor repeated with each frame.
        Assert.Single(stage.Errors);
        stage.Settle();
        Assert.NotNull(stage.PlayOn());
    }

    /// <summary>Everything that the owl says, in every language.</summary>
    [Theory]
    [InlineData("en")]
    [InlineData("de")]
    public void EverySpeechFitsItsBubble(string language)
    {
        using var stage = new ScreenStage(language);
        Builders.Register(typeof(TutorialOverlay).Assembly);
        var faults = new List<string>();
        foreach (string name in Scripts.Names)
        {
            // The design is JSON kept as a string inside the script's JSON, hence the two
            // readings.
            var data = TutorialUIData.FromJson(JsonNode.Parse(TutorialSerializer.Load(Scripts.Load<string>(name)!).SerializedUIData!));
            var overlay = TutorialOverlay.Build();
            overlay.GetComponent<TutorialUISetter>()!.SetDesignData(data);
            overlay.Enter();
            overlay.Active = true;
            // The frames are turned on together, so that the texts of the later ones are measured
            // too.
            foreach (var frame in overlay.GetComponentInChildren<TutorialFrameSwitcher>()!.Frames) frame.Active = true;
            stage.Host.Step(2);
            // With a style size of 40, letters of 30 still pass and 29 are a fault. A text that
            // begins with "game." is a fault at any size.
            foreach (var text in overlay.GetComponentsInChildren<Text>())
                if (text.SetLetters().Size < text.Style!.Size * SmallestShrink || text.Value.StartsWith("game."))
                    faults.Add($"{name}: {text.Value}");
            overlay.Destroy();
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void AnOverlayIsReadBackAsTheDesignThatItWasBuiltOf()
    {
        using var stage = new ScreenStage("en");
        var design = TutorialUIData.FromJson(JsonNode.Parse(TutorialSerializer.Load(Scripts.Load<string>("Tutorial1")!).SerializedUIData!));
        var overlay = TutorialOverlay.Build();
        overlay.GetComponent<TutorialUISetter>()!.SetDesignData(design);

        var found = TutorialUIData.AnalyzeScene(overlay.Enter().Scene!);

        Assert.Null(found.WebCanvasFrames);
        // Frames are compared by value and in order, after Essence has blanked the positions on
        // both sides.
        Assert.Equal(design.MobileCanvasFrames!.Select(Essence), found.MobileCanvasFrames!.Select(Essence));

        // Where the anchors have put a part is no part of a design.
        static (GuideData, TutorialTextData) Essence(FrameData frame) => (
            frame.GuideData! with { GuideRectTransform = frame.GuideData.GuideRectTransform! with { LocalPosition = default } },
            frame.TextData! with { RectTransformData = frame.TextData.RectTransformData! with { LocalPosition = default } });
    }

    [Fact]
    public void TheConsoleCopiesTheLayoutOfTheTutorialOnScreen()
    {
        using var stage = Play(1, Scripts.Load<string>("Tutorial1"));
        stage.Host.WaitUntil(() => stage.Controller.Tutorial!.HasWantedMove);
        string layout = "";
        new ConsoleCommands.TutorialLayout().CreateWithArguments("", (text, _) => layout = text).Start();
        // Just the number of frames is compared here, not what is in them.
        Assert.Equal(
            stage.Host.Find<TutorialFrameSwitcher>().Frames.Count(),
            TutorialUIData.FromJson(JsonNode.Parse(layout)).MobileCanvasFrames!.Count);
    }

    private static LevelStage Play(int level, string? script) =>
        new(File.ReadAllText(Path.Combine(ContentFolder.Root, "Levels", $"Level{level}.json")), number: level, tutorial: script);
}
