/*
 * Builds the start screen as one tree: backdrop, helpers for the back key, login, music and terms,
 * and a canvas with the decoration, the logo, the buttons and the place for popups. It holds no
 * state; the controls only queue actions from ActionTemplates. The game can be entered in two
 * ways, by the main button and by agreeing to the terms, and both use ActionTemplates.Play.
 */
using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>
/// LargePictures has to be kept in step with Build by hand: it names the front backdrop, the logo,
/// the book, the six pillows and the two animals used there, but not the small icons, trees and
/// feathers.
/// </summary>
public static class StartScreen
{
    /// <summary>
    /// Serves both as the name the scene is registered under and as the name of its root object, so
    /// the two cannot drift apart.
    /// </summary>
    public const string Name = "StartScreen";

    /// <summary>What takes longest to unpack.</summary>
    public static readonly string[] LargePictures =
    [
        Pictures.Screens.BgStart, Pictures.Interface.Logo, Pictures.Interface.BookOpen, Pictures.Board.PillowRedLarge,
        Pictures.Board.PillowBlueLarge, Pictures.Board.PillowPurpleLarge, Pictures.Board.PillowOrangeLarge, Pictures.Board.PillowGreenLarge,
        Pictures.Board.PillowPinkLarge, Pictures.Elements.HamsterLarge, Pictures.Elements.FoxLarge,
    ];

    /// <summary>
    /// The three terms actions are assigned by position, so their order must match the properties
    /// on the left. StartScreenPlayButton looks for a Button on its own object and therefore has to
    /// be added to the main button itself. A feather's size also sets its pace: 76 gives 4.75
    /// seconds and 82 gives 5.125, so two of equal size would float in step.
    /// </summary>
    [Scene(Name)]
    public static SceneObject Build() => Group(Name,
        Backdrop(Pictures.Screens.BgStart, Pictures.Screens.BgStartSide),
        Events(),
        new SceneObject("BackKey").With<PhysicalQuitButtonController>(it => it.ActivateAction = ActionTemplates.AskToQuit),
        new SceneObject("FormerLogin").With<FacebookMigrationConnect>(),
        MusicController.Build(Music.Start),
        new SceneObject("Terms").With<TermsPopupActionQueuer>(it =>
            (it.OnRequirementsMet, it.OnWaitForCMP, it.OnAgreed) =
            (ActionTemplates.AskForTerms, ActionTemplates.WaitForAnswerAboutAds, ActionTemplates.Play)),
        Canvas("Screen",
            Feather("white", 76).At(72, 430).Turn(16), Feather("yellow", 59).At(36, 582).Turn(-17),
            Feather("pink", 82).At(652, 445).Turn(-42), Feather("blue", 57).At(688, 590).Turn(34),
            Picture(Pictures.Map.TreePine, 112).At(20, 796), Picture(Pictures.Map.TreeRound, 112).At(701, 792),
            Figure(Pictures.Board.PillowPurpleLarge, 166).At(363, 463).Turn(-3),
            Figure(Pictures.Board.PillowBlueLarge, 186).At(195, 533).Turn(12),
            Figure(Pictures.Board.PillowOrangeLarge, 166).At(530, 534).Turn(-12),
            Figure(Pictures.Board.PillowRedLarge, 216).At(361, 653),
            Figure(Pictures.Board.PillowGreenLarge, 150).At(94, 697).Turn(8),
            Figure(Pictures.Board.PillowPinkLarge, 140).At(640, 686).Turn(-12),
            Figure(Pictures.Elements.HamsterLarge, 190).At(218, 702),
            Figure(Pictures.Elements.FoxLarge, 192).At(502, 686),
            Picture(Pictures.Interface.BookOpen).Size(640, 360).At(360, 908),
            Make<WindowHeight>("Edges").With(new DeafWhileBusy()).Containing(SafeArea(
                Picture(Pictures.Interface.Logo).Size(672, 305).At(Corner.Top, 0, 216),
                RoundButton(Picture(Pictures.Interface.Gear, 58)).Named("Settings").At(Corner.BottomLeft, 88, -124)
                    .Queues(ActionTemplates.ShowSettings),
                LoginButtons().Size(688, 88).At(Corner.Bottom, 0, -256),
                MainButton("start.play", 68).Named("Play").Size(384, 136).At(Corner.Bottom, 0, -124)
                    .Queues(ActionTemplates.Play).With(new StartScreenPlayButton()),
                RoundButton(Picture(Pictures.Interface.Person, 52)).Named("Account").At(Corner.BottomRight, -88, -124)
                    .Queues(ActionTemplates.ShowAccount))),
            PopupPlace()));

    /// <summary>The larger ones float more slowly, so that no two keep step.</summary>
    private static Image Feather(string color, float size) =>
        Picture(Pictures.Board.Feather, size, color).With(new Floating { Seconds = size / 16 });
}
