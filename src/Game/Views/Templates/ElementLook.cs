using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Which drawing shows which element, and how a view's puppet is put together.</summary>
public static class ElementLook
{
    /// <summary>Board units for a unit of the drawings: a piece of 128 fills its cell but for a small gap.</summary>
    public const float Scale = 0.513f;

    /// <summary>Floors fill their cells to the edges.</summary>
    public static readonly Vector2 FloorScale = new(BoardSpace.CellWidth / 1.28f, BoardSpace.CellHeight / 1.28f);

    /// <summary>Undoes the margin that baking leaves, for what has to touch its neighbours.</summary>
    public const float ToEdges = 1 / 0.94f;

    /// <summary>Floors are drawn a little smaller than their canvas; a rim has to be seen around the widest piece.</summary>
    private const float FloorToEdges = ToEdges * 1.04f;

    private static readonly Dictionary<ElementType, string> OwnDrawings = new()
    {
        [ElementType.NotCollectableSandwich] = Pictures.Elements.Sandwich,
        [ElementType.NotCollectibleFilmReel] = Pictures.Elements.FilmReel,
        [ElementType.NotCollectibleOstrich] = Pictures.Elements.Ostrich,
        [ElementType.NotCollectableWoolenSnake] = Pictures.Elements.WoolenSnake,
        [ElementType.NotCollectableDragon] = Pictures.Elements.Dragon,
        [ElementType.GoldTile] = Pictures.Board.FloorGold,
        [ElementType.ColorFeathers] = Pictures.Board.ColorFeathers,
        [ElementType.StellarField] = Pictures.Board.StellarField,
        [ElementType.StellarCircle] = Pictures.Board.StellarCircle,
        [ElementType.MeteorCircle] = Pictures.Board.MeteorCircle,
    };

    private static readonly string[] Pillows =
    [
        "", Pictures.Board.PillowBlue, Pictures.Board.PillowPink, Pictures.Board.PillowGreen, Pictures.Board.PillowRed,
        Pictures.Board.PillowOrange, Pictures.Board.PillowPurple,
    ];

    /// <summary>Null for what isn't seen.</summary>
    public static string? DrawingOf(ElementKey key)
    {
        // A level may wake up a piece that has no colour: it must be seen all the same.
        if (key.Type == ElementType.Pillow) return Pillows[Math.Max((int)key.Color, 1)];
        if (OwnDrawings.TryGetValue(key.Type, out string? own)) return own;
        string drawing = $"elements/{key.Type}";
        return Drawing.Exists(drawing) ? drawing : null;
    }

    /// <summary>Plain pieces leave room for their floor to be seen: the fuller the shape, the smaller it is.</summary>
    public static float SizeOfPiece(ElementColor color) => color switch
    {
        ElementColor.Blue => 0.8f,
        ElementColor.Red => 0.85f,
        _ => 0.9f,
    };

    /// <summary>What a piece is, wears or holds is as large as a piece of that colour.</summary>
    public static void FitToPiece(Puppet body, ElementColor color) =>
        body.Transform.LocalScale = new Vector3(new Vector2(Scale * SizeOfPiece(color)), 1);

    /// <summary>Gives a view its puppet, with the state machine that lets it fall, land and shake.</summary>
    public static Puppet AddBody(ElementView view, ElementKey key)
    {
        var puppet = AddPicture(view, key);
        puppet.SceneObject.Add<Animator>(it => it.Plan = ElementAnimators.Standing);
        return puppet;
    }

    /// <summary>A puppet for what neither falls nor stands.</summary>
    public static Puppet AddPicture(ElementView view, ElementKey key)
    {
        string drawing = DrawingOf(key) ?? throw new InvalidOperationException($"{key.Type} has no drawing.");
        bool isFloor = drawing != Pictures.Board.FloorGold && PresetParser.IsTileType(key.Type);
        var scale = drawing == Pictures.Board.FloorGold ? new Vector2(0.5f) : isFloor ? FloorScale * FloorToEdges : new Vector2(Scale);
        var puppet = AddPuppet(view, drawing, NameOf(key.Color), scale);
        // Grain is a cage to the rules, and a floor all the same.
        if (isFloor) puppet.GetComponent<ZOrdering>()!.SortingLayer = Layers.Tiles;
        return puppet;
    }

    /// <summary>A piece's eyes, lids and blinks play beside what its body does.</summary>
    public static void AddPillow(PillowView view, ElementKey key)
    {
        view.Animator = AddBody(view, key);
        FitToPiece(view.Animator, key.Color);
        view.Base = AddOverlay(view.Animator, "base");
        view.Eyes = AddOverlay(view.Animator, "eyes");
        view.EyesOpener = AddOverlay(view.Animator, "lids");
        view.ComboBlink = AddOverlay(view.Animator, "combo");
        view.BlowInClip = AudioClip.Named(Sounds.PieceBlowIn);
        view.BlinkClip = AudioClip.Named(Sounds.PieceBlink);
        view.DestroyClip = AudioClip.Named(Sounds.PieceBurst);
    }

    /// <summary>Plays the motions of a group on top of whatever its host plays.</summary>
    public static Puppet AddOverlay(Puppet host, string group)
    {
        var part = new SceneObject(group);
        var overlay = part.Add<Puppet>(it => it.Overlay = group);
        host.SceneObject.Containing(part);
        return overlay;
    }

    /// <summary>A flash with rays, asleep until something bursts.</summary>
    public static Puppet AddFlash(ElementView view, ElementColor color = ElementColor.Orange)
    {
        var flash = AddPicture(view, new ElementKey(ElementType.ComboParticle, color));
        flash.SortingLayer = Layers.Effects;
        flash.SceneObject.Active = false;
        return flash;
    }

    public static string NameOf(ElementColor color) => color > ElementColor.None ? color.ToString().ToLowerInvariant() : "";

    private static Puppet AddPuppet(ElementView view, string drawing, string colour, Vector2 scale)
    {
        var body = new SceneObject("Body");
        body.Transform.LocalScale = new Vector3(scale, 1);
        var puppet = body.Add<Puppet>(it => (it.Drawing, it.Colour) = (drawing, colour));
        body.Add<ZOrdering>();
        view.SceneObject.Containing(body);
        return puppet;
    }
}
