/*
 * Tests the input layer on a stage with the settings popup open: recording and playback of
 * streams, queued streams, the monkey modes, and what the pointer and control sounds do at awkward
 * moments. The class itself plays the folders and the recorded level, so recordings land in a
 * temporary directory and the level's seed can be watched. The popup's close button counts its
 * clicks, which is how a replayed click is recognised.
 */
using System.Numerics;
using Noxa.Internal;

namespace Noxa.Tests;

public sealed class InputTests : IDisposable, IFolders, IRecordedLevel
{
    private readonly ScreenStage stage = new();
    private readonly InputHandler handler;
    private int clicks;

    public InputTests()
    {
        // The folders are in place before the handler exists, so that its files go to the
        // temporary directory.
        Machine.Folders = this;
        handler = new SceneObject("Input").Enter().Add<InputHandler>();
        stage.Open("PopupSettings").GetComponentInChildren<Ui.PopupPanel>()!.Close!.OnClick += () => clicks++;
        stage.Host.Wait(1);
    }

    public string PersistentData { get; } = Directory.CreateTempSubdirectory("quillmere-").FullName;

    public string TemporaryCache => PersistentData;

    public string StreamingAssets => PersistentData;

    public int Number => 7;

    public string Data => "{}";

    public int Moves => 20;

    public bool HasStellarField => true;

    /// <summary>
    /// Writable because playback puts the recorded seed back into the level.
    /// </summary>
    public int RandomSeed { get; set; } = 99;

    public void Dispose()
    {
        stage.Dispose();
        Directory.Delete(PersistentData, recursive: true);
    }

    [Fact]
    public void APointerThatTheWindowLeavesBehindStaysWhereItIs()
    {
        var logged = new List<LogEntry>();
        Logger.OnLogged += logged.Add;
        Screen.Fit(1920, 1080);
        stage.Host.MoveTo(new Vector2(1200, 600));
        stage.Host.Step();
        // The pointer at 1200 is now outside a window 540 wide; it must keep its place, and no
        // warning may be logged.
        Screen.Fit(540, 960);
        stage.Host.Step();
        Assert.Equal(new Vector2(1200, 600), Input.mousePosition);
        Assert.DoesNotContain(logged, entry => entry.Level >= Logger.Level.Warning);
    }

    [Fact]
    public void ARecordedClickClicksAgain()
    {
        // The level must be known before recording starts, as its seed goes into the stream.
        RecordedInputStream.PlayedLevel = this;
        handler.ChangeMode(InputHandler.RecorderMode.Record);
        handler.StartStream(InputHandler.LevelStream);
        stage.Host.Wait(0.2);
        stage.Host.Click("Close");
        stage.Host.Wait(0.2);
        handler.EndStream(InputHandler.LevelStream);
        Assert.Equal(1, clicks);

        // Changed on purpose, so that the 99 found after StartStream can come from nowhere but the
        // recording.
        RandomSeed = 5;
        handler.ChangeMode(InputHandler.RecorderMode.Playback);
        handler.StartStream(InputHandler.LevelStream);
        Assert.Equal(99, RandomSeed);
        // Moves the pointer off the button: the second click has to come from the stream.
        stage.Host.MoveTo(Vector2.Zero);
        // Longer than the two waits of 0.2 seconds around the recorded click, so playback has time
        // to run out.
        stage.Host.Wait(1);
        Assert.Equal(2, clicks);
        Assert.Empty(stage.Errors);

        // Once the stream has ended, live clicks count again.
        stage.Host.Click("Close");
        Assert.Equal(3, clicks);
    }

    [Fact]
    public void AStillPointerIsOneFrameOfARecording()
    {
        handler.ChangeMode(InputHandler.RecorderMode.Record);
        handler.StartStream("Rest");
        stage.Host.Wait(1);
        handler.EndStream("Rest");
        // A second without movement is stored as a single frame, not one for each frame that
        // passed.
        Assert.Single(RecordedInputStream.Read(File.ReadAllText(handler.GetStreamPath("Rest")!)).Frames);
        // Ending a stream twice is reported as an error and does not throw.
        handler.EndStream("Rest");
        Assert.Equal(["Input stream 'Rest' not found! Already ended?"], stage.Errors);
    }

    [Fact]
    public void AQueuedStreamKeepsOthersOut()
    {
        handler.ChangeMode(InputHandler.RecorderMode.Record);
        // While Level is queued, Other is turned away; once Level has started, Other may run
        // beside it.
        handler.QueueStream("Level");
        handler.StartStream("Other");
        Assert.False(handler.IsStreamActive("Other"));
        handler.StartStream("Level");
        handler.StartStream("Other");
        Assert.True(handler.IsStreamActive("Level") && handler.IsStreamActive("Other"));
    }

    [Theory]
    [InlineData(InputHandler.MonkeyMode.Random)]
    [InlineData(InputHandler.MonkeyMode.ClickableObjects)]
    public void MonkeysPlayByThemselvesWithinTheScreen(InputHandler.MonkeyMode kind)
    {
        // The kind is chosen before the mode is switched on.
        handler.Monkey = kind;
        handler.ChangeMode(InputHandler.RecorderMode.Monkey);
        int presses = 0;
        for (int i = 0; i < 1500; i++)
        {
            stage.Host.Step();
            if (Input.GetMouseButtonDown(0)) presses++;
            Assert.True(Screen.Stage.Contains(Input.mousePosition));
        }
        // The range is wide because the presses are random: the monkey must act, but not in every
        // frame.
        Assert.InRange(presses, 3, 40);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AButtonThatResizesTheWindowSoundsLikeAllOthers(bool resizes)
    {
        var heard = new List<ControlSound>();
        // A named function, so that the same handler can be taken off the static event again and
        // later tests aren't heard here.
        void Listen(Control control, ControlSound sound) => heard.Add(sound);
        ControlSounds.Heard += Listen;
        stage.Host.PressOn(stage.Host.Find<FullScreenOptionButton>().SceneObject);
        // The resize falls between press and release, where it must not swallow the second sound
        // or add another.
        if (resizes) stage.Host.Send(new InputEvent(InputKind.Resized));
        stage.Host.Release();
        stage.Host.Step();
        ControlSounds.Heard -= Listen;
        Assert.Equal([ControlSound.Pressed, ControlSound.Released], heard);
    }

    [Fact]
    public void OnlyAFingerIsOverTheInterface()
    {
        stage.Host.MoveTo(Screen.Stage.Center);
        stage.Host.Step();
        // Hovering over the popup doesn't count; the answer turns true with the press, at the same
        // spot.
        Assert.False(Input.IsPointerOverUI());
        stage.Host.Press();
        stage.Host.Step();
        Assert.True(Input.IsPointerOverUI());
    }
}
