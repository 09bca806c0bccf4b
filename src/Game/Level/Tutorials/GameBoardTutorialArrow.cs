/*
 * Turns the arrows of a tutorial's step into pictures beneath this component. Generate removes the
 * earlier pictures, skips arrows for the other platform and asks Look for picture, offset, turn
 * and flip. Add then gives the result its size and its place on the board. A type that Look has no
 * case for draws nothing.
 */
using System.Numerics;
using Noxa.Assets;
using Noxa.Switcher;
using static Noxa.Engine.UiBuilder;
using static Noxa.Switcher.TutorialArrowType;

namespace Noxa;

/// <summary>Draws the pointers of a tutorial's step on the board.</summary>
public sealed class GameBoardTutorialArrow : Component
{
    private static readonly Vector2 TileSize = new(BoardSpace.CellWidth, BoardSpace.CellHeight);

    public void Clear() => SceneObjectUtil.DestroyAllChildren(Transform);

    public void Generate(IEnumerable<TutorialArrow> arrows)
    {
        // Add only appends, so without this the pointers of the step before would stay among the
        // new ones.
        Clear();
        // On the web arrows for mobile are left out, elsewhere those for the web; an arrow with
        // another platform value is drawn on both.
        foreach (var arrow in arrows)
            if (arrow.Platform != (Platform.IsWeb ? TutorialArrowPlatform.Mobile : TutorialArrowPlatform.Web)
                && Look(arrow) is { } look) Add(arrow.Position, look);
    }

    /// <summary>How a pointer is drawn. Places and sizes are in cells, upwards.</summary>
    private static Pointer? Look(TutorialArrow arrow)
    {
        // The middle of a long arrow that begins at the cell's edge: a length of 3 gives (3 + 1) /
        // 2 = 2, so the arrow reaches from 0.5 to 3.5 cells.
        float length = arrow.LengthInFields, far = (length + 1) / 2;
        return arrow.Type switch
        {
            ArrowTop => new Pointer(Pictures.Tutorial.Arrow) { Turn = 180 },
            ArrowRight => new Pointer(Pictures.Tutorial.Arrow) { Turn = 90 },
            ArrowBottom => new Pointer(Pictures.Tutorial.Arrow),
            ArrowLeft => new Pointer(Pictures.Tutorial.Arrow) { Turn = -90 },
            BracketTop => new Pointer(Pictures.Tutorial.BracketTop, 0, 0.625f),
            BracketRight => new Pointer(Pictures.Tutorial.BracketLeft, 0.75f) { Flip = new Vector2(-1, 1) },
            BracketBottom => new Pointer(Pictures.Tutorial.BracketTop, 0, -0.625f) { Flip = new Vector2(1, -1) },
            BracketLeft => new Pointer(Pictures.Tutorial.BracketLeft, -0.5f),
            BracketWithArrowTop => new Pointer(Pictures.Tutorial.BracketArrowTop, 0, 0.625f),
            BracketWithArrowRight => new Pointer(Pictures.Tutorial.BracketArrowLeft, 0.625f) { Flip = new Vector2(-1, 1) },
            BracketWithArrowBottom => new Pointer(Pictures.Tutorial.BracketArrowTop, 0, -0.625f) { Flip = new Vector2(1, -1) },
            BracketWithArrowLeft => new Pointer(Pictures.Tutorial.BracketArrowLeft, -0.625f),
            CurvedArrowRight => new Pointer(Pictures.Tutorial.CurvedArrow, 0.625f) { Flip = new Vector2(-1, 1) },
            CurvedArrowLeft => new Pointer(Pictures.Tutorial.CurvedArrow, -0.625f),
            HighlightBorder => new Pointer(Pictures.Board.TileMarked),
            LongArrowTop => new Pointer(Pictures.Tutorial.LongArrow, 0, far) { Turn = 90, IsUpright = true, Length = length },
            LongArrowRight => new Pointer(Pictures.Tutorial.LongArrow, far) { Length = length },
            LongArrowBottom => new Pointer(Pictures.Tutorial.LongArrow, 0, -far) { Turn = -90, IsUpright = true, Length = length },
            LongArrowLeft => new Pointer(Pictures.Tutorial.LongArrow, -far) { Turn = 180, Length = length },
            CurvedLongArrowLeft => new Pointer(Pictures.Tutorial.CurvedLongArrow, -0.75f, length / 2) { Height = length },
            CurvedLongArrowRight =>
                new Pointer(Pictures.Tutorial.CurvedLongArrow, 0.75f, length / 2) { Height = length, Flip = new Vector2(-1, 1) },
            YellowArrowTop => new Pointer(Pictures.Interface.Pointer) { Turn = 180 },
            YellowArrowDown => new Pointer(Pictures.Interface.Pointer),
            YellowArrowLeft => new Pointer(Pictures.Interface.Pointer) { Turn = -90 },
            YellowArrowRight => new Pointer(Pictures.Interface.Pointer) { Turn = 90 },
            _ => null,
        };
    }

    /// <summary>
    /// The size is that before the turn: an upright arrow of length 3 is three cell heights wide
    /// and one cell width high, until its quarter turn stands it up.
    /// </summary>
    private void Add(Position cell, Pointer look)
    {
        // An arrow that stands upright is as long as rows are high.
        var size = (look.IsUpright ? new Vector2(TileSize.Y, TileSize.X) : TileSize) * new Vector2(look.Length, look.Height);
        // Makes up for the parent's scale: at 0.5 the unit is 2, so a size is doubled here and
        // halved again by the parent.
        float unit = 1 / Transform.WorldScale.X;
        // Length 1 and height 1 make 2 and take Picture; a long arrow of length 3 makes 4 and
        // takes Area.
        var image = look.Length + look.Height > 2 ? Area(Ui.Art.Find(look.Picture), Color.White) : Picture(look.Picture);
        image.Size(size.X * unit, size.Y * unit).Turn(look.Turn).With(new Animator { Plan = HudMotions.Point });
        image.Transform.SetParent(Transform, keepWorldPlace: false);
        image.Transform.LocalScale = new Vector3(look.Flip, 1);
        // Set in world space once the parent is known, so the parent's scale doesn't change the
        // offset, which becomes a distance only here.
        image.Transform.Position = GameBoardBaseOffset.PlaceOf(cell) + new Vector3(look.Offset * TileSize, Transform.Position.Z);
    }

    private readonly record struct Pointer(string Picture, float Right = 0, float Up = 0)
    {
        public Vector2 Offset => new(Right, Up);

        /// <summary>Counter-clockwise, in degrees.</summary>
        public float Turn { get; init; }

        /// <summary>
        /// Minus one mirrors an axis, which lets one drawing serve two opposite sides.
        /// </summary>
        public Vector2 Flip { get; init; } = Vector2.One;

        public float Length { get; init; } = 1;

        public float Height { get; init; } = 1;

        public bool IsUpright { get; init; }
    }
}
