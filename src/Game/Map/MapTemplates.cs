/*
 * Builds the objects of the map in code: episodes, level pins, gates, avatars and the play beacon.
 * The templates hold the builder methods, and MakeEpisode passes the pin and gate templates on to
 * its spawners instead of building those things itself. Most builders rest on Picture and Figure,
 * which turn a width in stage lengths into a scale, and on Place, which converts positions.
 * Sorting orders are offsets from the MapLayout constants, so an object's parts keep their
 * stacking when a constant moves.
 */
using System.Numerics;
using Noxa.Assets;
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa;

/// <summary>What the map's code puts into the world. Lengths are those of the stage.</summary>
internal static partial class MapTemplates
{
    public static readonly Template Episode = new("Episode", MakeEpisode);
    public static readonly Template ComingSoon = new("ComingSoon", MakeComingSoon);
    public static readonly Template Pin = new("Pin", MakePin);
    public static readonly Template Gate = new("Gate", MakeGate);
    public static readonly Template Avatar = new("Avatar", MakeAvatar);

    /// <summary>
    /// Sets both the width of the pin's picture and its pointer area, so the two change together.
    /// </summary>
    private const int PinSize = 88;
    private const int StarSize = 33;

    /// <summary>Lies over closed lands. Its edges fade, so that the sea around them stays one.</summary>
    private static readonly Mesh Haze = MakeHaze();

    /// <summary>
    /// LevelPins is made inactive, so whatever it holds stays hidden until other code turns it on.
    /// </summary>
    private static SceneObject MakeEpisode() => new SceneObject("Episode").Containing(
        MakeLand(),
        new SceneObject("Inhabitants").With<EpisodeInhabitants>(),
        new SceneObject("LevelPins") { Active = false }.With<LevelPinSpawner>(it => it.Template = Pin),
        new SceneObject("EpisodeLock").With<LockGateSpawner>(it => it.Template = Gate),
        new SceneObject("Hints"),
        new SceneObject("Clouds").With<EpisodeCloudsConfigurator>());

    /// <summary>
    /// Two renderers share one object: the land's picture and, one order above it, the haze. The
    /// picture's renderer gets a new Material per land, so that lands don't share one picture. The
    /// land comes back unscaled; MakeComingSoon applies LandScale itself.
    /// </summary>
    private static SceneObject MakeLand()
    {
        var land = new SceneObject("Background");
        var quad = land.Add<MeshRenderer>(it => (it.Material, it.SortingOrder) = (new Material(), MapLayout.Land));
        var haze = land.Add<MeshRenderer>(it => (it.Mesh, it.SortingOrder) = (Haze, MapLayout.Land + 1));
        // The swapper works on the haze alone: a clear material when off, a plain one when on,
        // which leaves the mesh's own vertex colors to show.
        var swapper = land.Add<MaterialSwapper>(it =>
            (it.Renderer, it.MaterialWhenOff, it.MaterialWhenOn) = (haze, new Material { Color = Color.Clear }, new Material()));
        return land.With<EpisodeBackgroundConfigurator>(it => (it.QuadRenderer, it.MaterialSwapper) = (quad, swapper));
    }

    /// <summary>
    /// Runs once, from the initializer of Haze. The order of static initializers across the files
    /// of a partial class isn't fixed, so this must not read another static field of the class;
    /// LandScale is a constant and may be used.
    /// </summary>
    private static Mesh MakeHaze()
    {
        var mist = Color.Parse("#DCD8F8");
        // Dividing by LandScale gives the mesh the finer measure of the land's picture; a land
        // scaled by LandScale brings it back to the size of EpisodeLayouts.Land.
        var (size, mesh) = (EpisodeLayouts.Land.Size / LandScale, new Mesh());
        (float Share, float Thickness)[] rows = [(0.04f, 0), (0.12f, 0.6f), (0.92f, 0.6f), (0.97f, 0)],
            columns = [(0, 0), (0.16f, 1), (0.94f, 1), (1.1f, 0)];
        foreach (var row in rows)
            foreach (var column in columns)
            {
                // Corners are numbered row by row, four to a row. For corner 5, below is 1, giving
                // the triangles 0, 1, 5 and 0, 5, 4. The first row has nothing below and the first
                // column nothing to its left, so they add no triangles.
                int corner = mesh.Vertices.Count, below = corner - columns.Length;
                if (below >= 0 && corner % columns.Length > 0)
                    mesh.Triangles.AddRange([below - 1, below, corner, below - 1, corner, corner - 1]);
                // Shares run from the lower left, and taking off a half centers the mesh on the
                // object. The last column, at 1.1, lands at 0.6 of the width and so reaches past
                // the right edge.
                mesh.Vertices.Add(new Vector3((new Vector2(column.Share, row.Share) - new Vector2(0.5f)) * size, 0));
                mesh.Uvs.Add(Vector2.Zero);
                // The two thicknesses multiply: inner corners get 0.6 * 1 = 0.6 and outer ones 0,
                // and the blend between them makes the faded edge.
                mesh.Colors.Add(mist.WithAlpha(row.Thickness * column.Thickness));
            }
        return mesh;
    }

    private static SceneObject MakePin()
    {
        // From back to front a pin is stacked as night background (-1), body (0), number (+1),
        // stars (+2) and hat (+3).
        var body = Picture("Body", Pictures.Map.PinLocked, PinSize, MapLayout.Pins);
        var number = new SceneObject("Number").With<TextRenderer>(it => it.SortingOrder = MapLayout.Pins + 1);
        number.Transform.LocalPosition = new Vector3(0, 0.02f, 0);
        var (star1, star2, star3) = (Star("Star1", -27, 40), Star("Star2", 0, 47), Star("Star3", 27, 40));
        var nightmare = Picture("NightmareBackground", Pictures.Map.PinNight, 124, MapLayout.Pins - 1, 0, -4);
        var hat = Picture("Hat", Pictures.Interface.Nightcap, 52, MapLayout.Pins + 3, 42, -6);
        // The number sits beside the body's picture, not under it, because that picture's scale
        // would resize the text. MapPinHolder gets this outer object as Body and the inner one's
        // renderer as LevelPin.
        var whole = new SceneObject("Body").Containing(body, number);

        var holder = new SceneObject("Look").Containing(nightmare, whole, star1, star2, star3, hat).With<MapPinHolder>(it =>
        {
            (it.Body, it.LevelPin, it.LevelNumber) =
                (whole.Transform, body.GetComponent<SpriteRenderer>()!, number.GetComponent<TextRenderer>()!);
            (it.Star1, it.Star2, it.Star3) =
                (star1.GetComponent<SpriteRenderer>()!, star2.GetComponent<SpriteRenderer>()!, star3.GetComponent<SpriteRenderer>()!);
            (it.NightmareBackground, it.NightmareHatIcon) = (nightmare.GetComponent<Renderer>()!, hat.GetComponent<Renderer>()!);
            (it.DimmedStar, it.HighlightedStar) =
                (Art.Find(Pictures.Interface.StarEmptySmall), Art.Find(Pictures.Interface.StarWonSmall));
            (it.LockedLevel, it.CurrentLevel) = (Art.Find(Pictures.Map.PinLocked), Art.Find(Pictures.Map.PinNow));
            (it.UnlockedLevel, it.NMCompletedLevel) = (Art.Find(Pictures.Map.PinDone), Art.Find(Pictures.Map.PinNightmare));
            (it.CurrentNumber, it.UnlockedNumber) = (PinNumbers.Current, PinNumbers.Open);
        });
        // The target sits on Look, so the shrinking done by MapPointer changes Look and leaves the
        // scale of the outer Pin alone.
        holder.With<ActionHandler>()
            .With<MapTarget>(it => (it.Area, it.Order) = (Square(PinSize), MapLayout.Pins))
            .With<LevelPinController>(it => (it.OnClick, it.OnHovered) = (ActionTemplates.PlayLevel, AudioClip.Named(Sounds.PinHover)));
        return new SceneObject("Pin").Containing(holder).With<LevelPinConfigurator>().With<PinPop>();
    }

    private static SceneObject Star(string name, float x, float y) =>
        Picture(name, Pictures.Interface.StarEmptySmall, StarSize, MapLayout.Pins + 2, x, y);

    /// <summary>The big play sign. Its own code doubles it.</summary>
    public static SceneObject MakeBeacon()
    {
        var glow = Picture("Glow", Pictures.Effects.Glow, 150, MapLayout.Beacon - 1);
        glow.GetComponent<SpriteRenderer>()!.Color = Color.Parse("#FFF6A8C0");
        var coin = Picture("Coin", Pictures.Interface.Coin, 24, MapLayout.Beacon + 1, 22, 22);
        var look = new SceneObject("Look").Containing(glow, Picture("Sign", Pictures.Map.Beacon, 65, MapLayout.Beacon), coin)
            .With<MapBob>(it => it.Height = 0.03f);
        // Found as the button that plays on.
        var beacon = new SceneObject("Play").Containing(look)
            .With<MapTarget>(it => (it.Area, it.Order) = (Square(64), MapLayout.Beacon))
            .With<MapPlayBeacon>(it => it.Coin = coin);
        beacon.With<MapHudTarget>(it => (it.Type, it.GatherTarget) = (MapUiController.HudElementType.LevelPoint, look));
        // Scales picture and pointer area alike: the sign's 65 and the area's 64 both come out at
        // about 60.
        beacon.Transform.LocalScale = new Vector3(0.93f, 0.93f, 1);
        return beacon;
    }

    private static SceneObject MakeGate()
    {
        var leaves = Figure("Gate", Pictures.Map.Gate, 240, MapLayout.Gates);
        var padlock = Picture("Padlock", Pictures.Interface.Lock, 64, MapLayout.Gates + 1, 0, -8);
        var arrow = Picture("Arrow", Pictures.Interface.Clock, 72, MapLayout.Gates + 2, 0, 128);
        // With returns the object, so this hides the whole arrow and not just its bobbing.
        arrow.With<MapBob>().Active = false;
        var dust = new SceneObject("Sparks")
            .With<ParticleSystem>(it => (it.Effect, it.PlaysOnEnable, it.SortingOrder) = (GateSparks(), false, MapLayout.Gates + 3));
        // This pointer area is given directly in the gate's own units, 2.4 by 1.9, whereas Square
        // converts from stage lengths.
        return new SceneObject("Gate").Containing(leaves, padlock, arrow, dust)
            .With<ActionHandler>()
            .With<MapTarget>(it => (it.Area, it.Order) = (Rect.Around(Vector2.Zero, new Vector2(2.4f, 1.9f)), MapLayout.Gates))
            .With<EpisodeLockController>(it => it.Action = ActionTemplates.ShowClosedGate)
            .With<EpisodeLockConfigurator>(it => (it.Gate, it.Padlock, it.Arrow) = (leaves.GetComponent<Puppet>()!, padlock, arrow));
    }

    /// <summary>
    /// Sizes runs 0, 1, 0, so a star swells from nothing and shrinks away again instead of popping
    /// in and out.
    /// </summary>
    private static ParticleEffect GateSparks() => new()
    {
        Sprites = [Art.Find(Pictures.Effects.Star)],
        Loops = true,
        Rate = 3,
        Lifetime = new Between(1, 1.8f),
        Radii = new Vector2(1.1f, 0.8f),
        Direction = new Between(60, 120),
        Speed = new Between(0.1f, 0.4f),
        Size = new Between(0.2f, 0.45f),
        Sizes = [0, 1, 0],
        Tints = [Palette.Gold, Color.White],
    };

    private static SceneObject MakeAvatar()
    {
        var marker = Picture("Marker", Pictures.Map.Marker, 88, MapLayout.Avatars);
        // Face and Picture share one place and one sorting order, and both are handed to
        // MapAvatar. Picture has no sprite yet.
        var face = Figure("Face", Pictures.Elements.Hamster, 58, MapLayout.Avatars + 1);
        var picture = new SceneObject("Picture").With<SpriteRenderer>(it => it.SortingOrder = MapLayout.Avatars + 1);
        var heart = Picture("Heart", Pictures.Interface.Heart, 40, MapLayout.Avatars + 2, 28, 28);
        var edit = new SceneObject("Edit") { Active = false }.Containing(
            Picture("Badge", Pictures.Interface.BadgeViolet, 36, MapLayout.Avatars + 2, 30, -26),
            Picture("Pencil", Pictures.Interface.Pencil, 20, MapLayout.Avatars + 3, 30, -26));
        var shown = new SceneObject("Shown").Containing(face, picture, heart, edit);
        // The tip stands on the pin's upper edge.
        marker.Transform.LocalPosition = new Vector3(0, 1, 0);
        // Marker and contents are both raised above the joint's origin, so a turn of the joint
        // swings them about the foot at 0. MarkerLean gets the contents as Upright.
        shown.Transform.LocalPosition = new Vector3(0, 1.125f, 0);
        var joint = new SceneObject("Joint").Containing(marker, shown).With<MarkerLean>(it => it.Upright = shown.Transform);
        // The pointer area belongs to the raised contents through Joint, so it lies around 1.125
        // above the avatar's origin and moves along when they do.
        return new SceneObject("Avatar").Containing(joint)
            .With<MapTarget>(it =>
                (it.Area, it.Order, it.Joint) = (Square(98), MapLayout.Avatars, shown.Transform))
            .With<MapAvatar>(it =>
            {
                (it.AvatarImage, it.Face, it.Lean) = (picture.GetComponent<SpriteRenderer>()!, face, joint.GetComponent<MarkerLean>());
                (it.Heart, it.Edit) = (heart.GetComponent<SpriteRenderer>(), edit);
                (it.Marker, it.FriendMarker) = (marker.GetComponent<SpriteRenderer>(), Art.Find(Pictures.Map.MarkerFriend));
                (it.PictureSize, it.MyProfileAction) = (new Vector2(0.6f), StateFlow.ActionTemplates.ShowMyProfile);
            });
    }

    /// <param name="x">From its parent's middle, to the right.</param>
    /// <param name="y">Up.</param>
    private static SceneObject Picture(string name, string drawing, float width, int order, float x = 0, float y = 0)
    {
        var sprite = Art.Find(drawing);
        var made = new SceneObject(name).With<SpriteRenderer>(it => (it.Sprite, it.SortingOrder) = (sprite, order));
        // The scale is the wanted width divided by the sprite's own: at a sprite width of 2, a
        // request for 100 gives 50 * MapLayout.Unit. Children added to the object inherit this
        // scale.
        return Place(made, width * MapLayout.Unit / sprite.Size.X, x, y);
    }

    /// <summary>
    /// Like Picture, but drawn by a Puppet and set at its parent's middle. The width is still
    /// measured on the art of the same name.
    /// </summary>
    private static SceneObject Figure(string name, string drawing, float width, int order)
    {
        var made = new SceneObject(name).With<Puppet>(it => (it.Drawing, it.SortingOrder) = (drawing, order));
        return Place(made, width * MapLayout.Unit / Art.Find(drawing).Size.X, 0, 0);
    }

    private static SceneObject Place(SceneObject made, float scale, float x, float y)
    {
        // Positions are taken in stage lengths, so a caller that has map units must divide by
        // MapLayout.Unit first, as MakeComingSoon does for its clouds.
        made.Transform.LocalPosition = new Vector3(x, y, 0) * MapLayout.Unit;
        made.Transform.LocalScale = new Vector3(scale, scale, 1);
        return made;
    }

    /// <summary>
    /// Centered on the object's origin, with the side given in stage lengths.
    /// </summary>
    private static Rect Square(float size) => Rect.Around(Vector2.Zero, new Vector2(size * MapLayout.Unit));
}
