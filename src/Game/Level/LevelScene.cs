/*
 * Assembles the scene of a level, in a normal and a nightmare variant that differ in name, music
 * and backdrop, with a ball added to the nightmare's display. Both go through the private Build,
 * which creates the board, the tips and the camera, ties them together and only then groups them
 * with music, display and popups.
 */
using System.Numerics;
using Noxa.Assets;
using Noxa.Switcher;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa;

/// <summary>The board with everything around it.</summary>
public static class LevelScene
{
    /// <summary>The board's middle lies a little below the stage's, where the goals leave room.</summary>
    private const float BoardHeight = -0.25f;

    /// <summary>Room for the board's frame: a cell is 108 units of the stage for each of its own.</summary>
    private const float FrameRoom = 0.3667f;

    /// <summary>
    /// Chosen by level number: levels 1, 2 and 3 take them in order and level 4 starts over.
    /// Without a game, level 1 is assumed, and numbers below 1 also take the first.
    /// </summary>
    private static readonly string[] Tunes = [Music.Level1Pillows, Music.Level2Buttons, Music.Level3Night];

    [Scene(SceneNames.InGame)]
    public static SceneObject Build() =>
        Build(SceneNames.InGame, ChooseTune(), new SceneObject("Backdrop").With<Backdrop>().With<GameBackground>());

    [Scene(SceneNames.InGameNightmare)]
    public static SceneObject BuildNightmare()
    {
        var sky = Backdrop(Pictures.Screens.BgNightmare);
        sky.Sights = LevelSights.Of(LevelSights.OfNightmares);
        var scene = Build(SceneNames.InGameNightmare, Music.Nightmare, sky);
        LevelHud.AddNightmareBall(scene);
        return scene;
    }

    /// <summary>They take turns, so that nobody hears one tune for a whole evening.</summary>
    private static string ChooseTune() => Tunes[Math.Max(0, (Game.instance?.CurrentLevel.ToInt() ?? 1) - 1) % Tunes.Length];

    private static SceneObject Build(string name, string music, Node backdrop)
    {
        var place = new SceneObject("BoardPlace").Containing(BoardBuilder.Build());
        place.Transform.LocalPosition = new Vector3(0, BoardHeight, 0);
        var explanations = ElementTips.Build();
        var tips = explanations.GetComponentInChildren<GameTipsController>()!;
        // Copies the position set above, so the place must be moved before this.
        place.Add<GameBoardBaseOffset>(it => (it.MobileOffset, it.TipsController) = (place.Transform.LocalPosition, tips));
        var camera = new SceneObject("Camera") { Tag = "MainCamera" }.With<Camera>().With<AudioListener>().With<CameraDeactivator>()
            .With<GameCameraProjectionController>(it => (it.GameBoard, it.Margin) = (place, FrameRoom));
        // The board is found by its name, so renaming it in BoardBuilder breaks this line. Camera
        // and tips are assigned here, before LevelHud.Build receives the board.
        var board = place.Find("Board")!.GetComponent<GameBoardController>()!;
        (board.Camera, board.GameTipsController) = (camera.GetComponent<Camera>()!, tips);
        return Group(name,
            camera,
            MusicController.Build(music, volume: 0.7f),
            backdrop,
            Events(),
            place,
            explanations,
            LevelHud.Build(board),
            LevelEditorScene.WayBack(),
            PopupSheet());
    }

    private static Canvas PopupSheet()
    {
        // Popups get a canvas of their own, so that they can have their own sorting layer.
        var sheet = Canvas("Popups", PopupPlace());
        sheet.SortingLayer = Layers.Popups;
        return sheet;
    }
}
