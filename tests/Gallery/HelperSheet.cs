/*
 * Builds sheets for small helper components, many of them shown on a star with a heart inside, so
 * that it is plain to see what a helper hides, scales or removes. Build gathers them in captioned
 * cells, Cameras sets up a little world with two cameras, and Floors makes a cell for every cell
 * state that has a sprite. The private methods make the parts; where a component refers to other
 * objects, those are made first and then handed to it.
 */
using System.Numerics;
using Noxa.Assets;
using Noxa.Design;
using Noxa.Engine;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Gallery;

/// <summary>Small components that switch, hide, remove or hold things.</summary>
public static class HelperSheet
{
    /// <summary>
    /// Captions state what to expect or do: where one says "no heart", a heart in the cell means
    /// that the component has not done its work.
    /// </summary>
    [Template("Helpers")]
    public static Component Build() => Sheet.Of(3, 190,
    [
        ("SkeletonCanvasScaler", UiBuilder.Layers(OwnSize().With(new SkeletonCanvasScaler { UseWidthAlso = true }))),
        ("SkeletonUpdateForcer", Figure(Pictures.Elements.Frog, 110).With(new SkeletonUpdateForcer())),
        ("IgnoreParentScale", Star(48).Scale(2.5f).Containing(Heart().With(new IgnoreParentScale()))),
        ("HideOnWeb", Star().Containing(Heart().With(new HideOnWeb()))),
        ("DisableOnStart: no heart", Star().Containing(Heart().With(new DisableOnStart()))),
        ("InEditorEnabler: no heart", Star().Containing(Heart().With(new InEditorEnabler()))),
        ("RemoveChildrenOnStart", Star().Containing(Heart()).With(new RemoveChildrenOnStart())),
        ("UIActivator: the star", Variants()),
        ("ObjectActivityToggle: click", Toggled()),
        ("DestroyHelper: click", Bursting()),
        ("PillowEyeOpener: click", Sleeper()),
        ("SpriteHolder", Area(Trophies.GetTexture(Pictures.Interface.TrophySilver.ToUpperInvariant())!, Color.White).Size(96, 96)),
        ("TooltipOld: hover", Hovered(new TooltipOld(), "item.description.magicwand")),
        ("AmuletTooltip: hover", Hovered(new Design.Tooltip.AmuletTooltipController(), "item.description.amulet")),
        ("FollowCursorUI", UiBuilder.Layers(Picture(Pictures.Interface.Hand, 64).At(Corner.Middle).With(new FollowCursorUI()))),
    ]);

    /// <summary>The hand has a camera of its own, and stays on its piece however the board's camera zooms.</summary>
    [Template("TutorialCamera")]
    public static Component Cameras()
    {
        const string Guides = "Guides";
        var board = new SceneObject("BoardCamera") { Tag = "MainCamera" }.With<GameCameraProjectionController>().Add<Camera>();
        // Keeps this camera to the layer of its own object, so that it leaves out the hand, which
        // is put on the Guides layer below.
        board.Layers = [board.SceneObject.Layer];
        // Sees the Guides layer alone, so the hand is drawn by this camera and the pillow by the
        // other.
        var overlay = new SceneObject("TutorialCamera").With<Camera>(it => (it.Depth, it.Layers) = (1, [Guides]))
            .With<TutorialCameraProjectionSync>();
        var hand = Placed(Pictures.Interface.Hand, 1.9f, 1.4f);
        hand.Layer = Guides;
        Group("World", board, overlay, Placed(Pictures.Board.PillowRed, 1.5f, 2), hand).Enter();
        // The size once the world is entered counts as the far end. A click there finds that far
        // is not less than far and goes to 0.7 of it; the next click finds a smaller size and goes
        // back. From 10 that is 7, then 10.
        float far = board.OrthographicSize;
        return UiBuilder.Layers(BlueButton(Write("Zoom", Lettering.Plain)).Named("Zoom").Size(240, 96).At(Corner.Bottom, 0, -120)
            .Does(() => board.OrthographicSize = board.OrthographicSize < far ? far : far * 0.7f));

        static SceneObject Placed(string picture, float x, float y)
        {
            var thing = new SceneObject(picture).With<SpriteRenderer>(it => it.Sprite = Art.Find(picture));
            thing.Transform.LocalPosition = new Vector3(x, y, 0);
            return thing;
        }
    }

    /// <summary>
    /// Goes through the values of the enum, so a new state gets a cell by itself once the map has a
    /// sprite for it.
    /// </summary>
    [Template("Floors")]
    public static Component Floors() => Sheet.Of(4, 180,
        from state in Enum.GetValues<Switcher.GameBoard.CellState>()
        let sprite = GameBoardTileSpriteMap.Get(state)
        where sprite is not null
        select (state.ToString(), (Node)Area(sprite, Color.White).Size(112, 112)));

    /// <summary>
    /// Makes a new holder at each use. Build asks it for the silver trophy by a name in capitals,
    /// so that cell depends on a lookup that ignores case.
    /// </summary>
    private static SpriteHolder Trophies => new(Art.Find(Pictures.Interface.TrophyGold), Art.Find(Pictures.Interface.TrophySilver));

    private static Image Star(float size = 110) => Picture(Pictures.Interface.StarWon, size);

    private static Image Heart() => Picture(Pictures.Interface.Heart, 48).At(Corner.Middle);

    /// <summary>
    /// With FitsRectangle off, the figure is not fitted to the tiny size given here, which leaves
    /// its scale to the SkeletonCanvasScaler.
    /// </summary>
    private static PuppetGraphic OwnSize()
    {
        var figure = Figure(Pictures.Elements.Fox, 1);
        figure.FitsRectangle = false;
        return figure;
    }

    private static Node Variants()
    {
        var (phone, browser) = (Star(), Heart());
        // The caption expects the star, which is the MobileUI, so the heart as WebUI has to be
        // gone.
        return UiBuilder.Layers(phone, browser).With(new UIActivator { MobileUI = phone.SceneObject, WebUI = browser.SceneObject });
    }

    private static Node Toggled()
    {
        var heart = Heart();
        var toggle = new ObjectActivityToggle { Target = heart.SceneObject };
        // The toggle and the click sit on the star and not on the heart that they switch, so the
        // star can still be clicked when the heart is off.
        return Touchable(Star().Containing(heart)).With(toggle).Does(toggle.ToggleActive);
    }

    private static Node Bursting()
    {
        var (helper, feathers) = (new DestroyHelper(), PopupEffects.FeatherBurst());
        feathers.PlaysOnEnable = true;
        // The helper sits on the star, so a click takes away the star itself, and the cell is
        // empty once the feathers are gone.
        return Touchable(Star()).With(helper).Does(() => helper.DestroySelfWithParticles(feathers));
    }

    private static Node Sleeper()
    {
        var (awake, asleep) = (Art.Find(Pictures.Interface.Heart), Art.Find(Pictures.Interface.HeartAsleep));
        var face = new SceneObject("Face").Add<SpriteRenderer>(it => (it.Sprite, it.SortingLayer) = (asleep, Noxa.Layers.Tips));
        var opener = face.SceneObject.With<SpriteUIScaler>(it => it.Scale = new Vector3(0.6f))
            .Add<PillowEyeOpener>(it => (it.EyesOpened, it.EyesClosed) = (awake, asleep));
        // The sprite on show is the only state: if it is the awake one the click closes the eyes,
        // otherwise it opens them. The face starts asleep, so the first click opens. The cast
        // gives the choice between two methods a type that can be called.
        var button = Make<Button>("Sleeper").Size(110, 110).Does(() => (face.Sprite == awake ? opener.Close : (Action)opener.Open)());
        // The face is a sprite and no part of the UI; without its world place it moves along to
        // where the sheet puts the button.
        face.Transform.SetParent(button.Transform, keepWorldPlace: false);
        return button;
    }

    private static Node Hovered(TooltipController controller, string key)
    {
        var tip = Tip(TooltipConfigurator.Orientation.Top, Say(key, Lettering.Plain with { Size = 26 }));
        // Set before the controller is added to the star, so that it has its tip from the start.
        // The caller makes the controller, which lets one method serve both kinds of tooltip.
        controller.TooltipObject = tip.SceneObject;
        return Touchable(Star()).Containing(tip).With(controller);
    }
}
