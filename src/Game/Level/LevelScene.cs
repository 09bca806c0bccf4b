using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa;

/// <summary>The board with everything around it.</summary>
public static class LevelScene
{
    [Scene(SceneNames.InGame)]
    public static SceneObject Build() => Build(SceneNames.InGame, Music.Level1Pillows);

    [Scene(SceneNames.InGameNightmare)]
    public static SceneObject BuildNightmare() => Build(SceneNames.InGameNightmare, Music.Nightmare);

    private static SceneObject Build(string name, string music) => Group(name,
        MusicController.Build(music, volume: 0.7f),
        new SceneObject("Backdrop").With<Backdrop>().With<EpisodeBackdrop>(),
        Events(),
        new SceneObject("Board").With<GameBoardController>(),
        Canvas("Screen",
            RoundButton(Picture(Pictures.Interface.Exit, 44), 80).Named("Quit").At(56, 56).With(new LevelEndButton { Reason = LevelEndReason.UserQuit }),
            MainButton("button.continue").Named("Win").Size(384, 136).At(360, 1156).With(new LevelEndButton { Reason = LevelEndReason.Success }),
            PopupPlace()));
}
