/*
 * Builds six small popups, each a scene under its constant, from a title, a picture, a sentence
 * and one or two buttons. Two of them also count down the time until something happens. A corner
 * button appears only where Closable is called; the popups about an error and a missing connection
 * are left with OK.
 */
using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>Popups that tell the player one thing.</summary>
public static class NoticePopups
{
    public const string Error = "PopupError";
    public const string NoInternet = "PopupNoInternet";
    public const string NoLives = "PopupNoLives";
    public const string GateClosed = "PopupEpisodeLock";
    public const string Quit = "PopupQuit";
    public const string LeaveLevel = "PopupQuitLevel";

    [Scene(Error)]
    public static PopupPanel BuildError() => Popup("popup.error.header",
        Picture(Pictures.Interface.CloudSad, 220), Explain("popup.error.description"), Okay());

    [Scene(NoInternet)]
    public static PopupPanel BuildNoInternet() => Popup("popup.no_internet.header",
        Picture(Pictures.Interface.SignalOff, 180), Explain("popup.no_internet.description"), Okay());

    /// <summary>
    /// The time is passed as a function, so it isn't fixed when the popup is built; without a
    /// player it gives 0.
    /// </summary>
    [Scene(NoLives)]
    public static PopupPanel BuildNoLives() => Popup("popup.more_lives.header2",
        Picture(Pictures.Interface.HeartEmpty, 220), Explain("popup.more_lives.next_life"),
        CountDown(() => Player.instance?.NextLifeRegenerationInSeconds ?? 0), Okay()).Closable();

    /// <summary>
    /// Reads the current level anew at each call, so the countdown follows the progress; without
    /// progress it gives 0.
    /// </summary>
    [Scene(GateClosed)]
    public static PopupPanel BuildGateClosed() => Popup("popup.episode_lock.header",
        Picture(Pictures.Map.Gate, 260), Explain("popup.episode_lock.description"),
        CountDown(static () => PlayerProgress.instance is { } progress ? progress.GetSecondsToUnlockNextLevel(progress.CurrentLevel) : 0), Okay()).Closable();

    [Scene(Quit)]
    public static PopupPanel BuildQuit()
    {
        var leave = PlainButton("button.yes").Named("Leave").Size(280, 96);
        var quit = new QuitButtonController();
        // Not given ClosesPopup, unlike the button beside it: the click goes to the controller,
        // which also sits on the button as a component.
        leave.With(quit).OnClick += quit.Quit;
        return Popup("popup.quit.header",
            Figure(Pictures.Elements.Hamster, 200), Explain("popup.quit.description"),
            Row(16, leave, MainButton("button.no").Named("Stay").Size(280, 96).ClosesPopup()).Align(Align.Center)).Closable();
    }

    [Scene(LeaveLevel)]
    public static PopupPanel BuildLeaveLevel() => Popup("popup.quit_level.header",
        Picture(Pictures.Interface.HeartBroken, 190), Explain("popup.quit_level.description"),
        Row(16,
            PlainButton("button.yes").Named("Leave").Size(280, 96).With(new LeaveLevelButton()).ClosesPopup(),
            MainButton("button.no").Named("Stay").Size(280, 96).ClosesPopup()).Align(Align.Center)).Closable();

    /// <summary>
    /// Hides Widgets.Explain, because a class's own methods are found before statically imported
    /// ones. This one has a fixed height of 100 and takes no parameters.
    /// </summary>
    private static Text Explain(string key) => Say(key, Lettering.Label with { Size = 34 }).Wrap().Height(100);

    private static Text CountDown(Func<float> timeLeft) => Write("0:00", Lettering.Label with { Size = 64 }).With(new TimeLeftText { TimeLeft = timeLeft });

    /// <summary>
    /// Hides Widgets.Okay in the same way, and doesn't set IsWayOut itself.
    /// </summary>
    private static Button Okay() => MainButton("button.ok").Named("OK").Size(320, 112).ClosesPopup();
}
