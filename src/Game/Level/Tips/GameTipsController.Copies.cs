/*
 * Chooses the scene for an element and fills it with copies that play its rule. SceneOf picks the
 * Puppet, Cast decides which element goes to which named place, and Attach creates, scales and
 * seats each copy and notes it in the copies list. RemoveCopies undoes all of this and has to run
 * before the same scene is cast anew. Cast returns the copy that will act, or null if it could not
 * be made.
 */
using System.Numerics;
using Noxa.Switcher.View;

namespace Noxa.Switcher;

/// <summary>The copies of elements that act in a tip.</summary>
public sealed partial class GameTipsController
{
    /// <summary>
    /// Cast tries gold-1 to gold-5 and piece-1 to piece-5; a scene with fewer places simply gets
    /// fewer copies, because Attach skips a missing part.
    /// </summary>
    private const int Columns = 5;
    private const float PieceDepth = 1;
    private const float GoldDepth = 2;

    /// <summary>What a piece holds is small; without its piece it may fill the cell.</summary>
    private const float TreasureAlone = 1.8f;

    /// <summary>Of the mark for one cell.</summary>
    private const float CellRadius = 0.6f;

    private static readonly Vector3 TooltipRise = new(0, 0.24f, 0);

    /// <summary>Shown beside the element, for they belong together.</summary>
    private static readonly Dictionary<ElementType, ElementType> AdditionalElementTypeMap = new()
    {
        [ElementType.Fish] = ElementType.Aquarium,
        [ElementType.Bathtub] = ElementType.Duck,
    };

    /// <summary>Kinds that look like another one.</summary>
    private static readonly Dictionary<ElementType, ElementType> ElementTypeMap = new()
    {
        [ElementType.NotCollectibleOstrich] = ElementType.Ostrich,
        [ElementType.NotCollectableWoolenSnake] = ElementType.WoolenSnake,
        [ElementType.NotCollectableSandwich] = ElementType.Sandwich,
        [ElementType.BuenoPiece] = ElementType.BuenoChain,
        [ElementType.NotCollectibleFilmReel] = ElementType.FilmReel,
        [ElementType.NotCollectableDragon] = ElementType.Dragon,
        [ElementType.PumpkinChain] = ElementType.PumpkinChainCollectible,
    };

    /// <summary>
    /// Place and copy are kept together, since clearing up must restore the one and destroy the
    /// other.
    /// </summary>
    private readonly List<(PuppetPart Place, SceneObject Copy)> copies = [];

    /// <summary>
    /// In cells, width first: a shape array of [2, 1] gives (2, 1). An element that is not big, or
    /// has no shape, counts as one cell.
    /// </summary>
    private static Vector2 SizeOf(Element element) =>
        (element as BigElement)?.GetShape() is { } shape ? new Vector2(shape.GetLength(0), shape.GetLength(1)) : Vector2.One;

    /// <summary>The marks for pieces stand in neighbouring cells.</summary>
    private static float CellIn(Puppet armature) => (armature.FindPart("piece-2")!.Position - armature.FindPart("piece-1")!.Position).X
        / armature.Transform.WorldScale.X;

    private static Element CreateElement(ElementType type, ElementColor color, Direction direction = Direction.Right)
    {
        // Mapped before the root is chosen, so NotCollectableSandwich becomes Sandwich and then
        // gets a GingerbreadRoot.
        type = ElementTypeMap.GetValueOrDefault(type, type);
        var element = Element.Create(type, color, additionalParam: 1, direction: direction);
        if (element is not ChainElement link) return element;
        // A copied link has no neighbours, so it gets a root of its own and forms a chain of one.
        ChainRoot root = type is ElementType.Sandwich or ElementType.Gingerbread ? new GingerbreadRoot(1) : new TriggerableChainRoot(1);
        root.Add(link);
        return element;
    }

    /// <summary>The copy decides, not the element: a tennis machine that stands upright is shown lying.</summary>
    private Puppet SceneOf(TipKind kind, Element element)
    {
        // Only type and colour are passed on, so the copy has the default direction and not that
        // of the element on the board. The arms below are tried in order: a 2x2 copy must be
        // caught before the arms that test one side alone, and the direction matters only once the
        // size is one cell.
        var copy = CreateElement(element.Type, element.Color);
        return (kind, SizeOf(copy), (copy as ISwappable)?.GetDirection()) switch
        {
            (TipKind.Tile, _, _) => TipTiles,
            (TipKind.Overlay, _, _) => TipOverlayElements,
            (TipKind.Falling, _, _) => TipFallingElements,
            (TipKind.Gold, { X: > 1, Y: > 1 }, _) => TipGoldTileElements2x2,
            (TipKind.Gold, { Y: > 1 }, _) => TipGoldTileElements1x2,
            (TipKind.Gold, { X: > 1 }, _) => TipGoldTileElements2x1,
            (TipKind.Gold, _, Direction.Up) => TipGoldTileElementsRising,
            (TipKind.Gold, _, Direction.Down) => TipGoldTileElementsSinking,
            (TipKind.Gold, _, _) => TipGoldTileElementsSmall,
            (TipKind.Wiping, _, _) => element is BigElement ? TipWipingElementsBig : TipWipingElementsSmall,
            _ => element is BigElement ? TipCollectingElementsBig : TipCollectingElementsSmall,
        };
    }

    /// <returns>The copy of the element itself.</returns>
    private ElementView? Cast(Element element, TipKind kind, Puppet armature)
    {
        string taker = element is BigElement ? "holder-big-taker" : "holder-taker";
        switch (kind)
        {
            // The taker is returned, not what it takes, because PlayScene lets the returned view
            // act. The cast demands that this kind is given to cages alone.
            case TipKind.Intake:
                Attach(armature, "holder-taken", ((CageElement)element).GetIntakeType(), ElementColor.None, isMain: false);
                return Attach(armature, taker, element.Type, ElementColor.None, isMain: true);
            case TipKind.Collecting:
                var collector = (ICollector)element;
                Attach(armature, "holder-taken", collector.GetCollectingType(), collector.GetCollectingColor(), isMain: false);
                return Attach(armature, taker, element.Type, element.Color, isMain: true);
        }
        // The pieces around the element need a colour even if it has none; blue stands in.
        var color = element.Color > ElementColor.None ? element.Color : ElementColor.Blue;
        for (int i = 1; i <= Columns; i++)
        {
            // One list serves all remaining scenes: each drawing gets copies just in the places it
            // has.
            Attach(armature, $"gold-{i}", ElementType.GoldTile, ElementColor.None, isMain: false, GoldDepth);
            Attach(armature, $"piece-{i}", ElementType.Pillow, color, isMain: false, PieceDepth);
        }
        // Attached before the cage, whose copy takes its colour from this view further down.
        // Content other than a pillow is left out.
        var content = element is CageElement { ElementInCage: { Type: ElementType.Pillow } held }
            ? Attach(armature, "held", held.Type, held.Color, isMain: false, PieceDepth) : null;
        if (AdditionalElementTypeMap.TryGetValue(element.Type, out var companion))
            Attach(armature, "companion", companion, ElementColor.None, isMain: true);
        // Gold comes from the left, and leaves room only there.
        var ahead = kind == TipKind.Gold && element is ISwappable ? Direction.Left : Direction.Right;
        // The actor stands at depth 0, pieces at 1 and gold at 2; a floor element takes the gold's
        // depth instead.
        var actor = Attach(armature, "holder", element.Type, element.Color, isMain: true, element is ITileElement ? GoldDepth : 0, ahead);
        if (content is not null) (actor as CageElementView)?.ShowColorOf(content);
        return actor;
    }

    /// <summary>Puts a copy where the scene has a place for it, as large as on the board if the place allows it.</summary>
    private ElementView? Attach(
        Puppet armature, string place, ElementType type, ElementColor color, bool isMain, float depth = 0,
        Direction direction = Direction.Right)
    {
        // A missing place is no error: the caller gets null and goes on without this copy.
        if (armature.FindPart(place) is not { } holder || type == ElementType.None) return null;
        // A pillow without a colour becomes blue; other kinds may stay without one.
        var element = CreateElement(type, color > ElementColor.None || type != ElementType.Pillow ? color : ElementColor.Blue, direction);
        if (Elements.Get(element.Type, element.Color)?.Make().GetComponent<ElementView>() is not { } view) return null;
        var size = SizeOf(element);
        // A place of radius 0.6 holds one cell at full size, while an element two cells wide gets
        // 0.5 there. Dividing by the scene's own scale cancels it, so that the copy keeps its
        // board size. A larger place does not enlarge it, as the first factor ends at 1.
        float scale = Math.Min(1, holder.Radius / CellRadius / Math.Max(size.X, size.Y)) / armature.Transform.LocalScale.X;
        if (element is Diamond && !isMain && view is not WornView { FillsCell: true }
            && ElementLook.DrawingOf(new ElementKey(type, color)) is { } drawing)
        {
            var picture = Drawing.Get(drawing).Whole();
            // Enlarged until the longer filled side spans the picture, but at most 1.8 times: a
            // filled share of 0.8 gives 1.25, and 0.5 would give 2 and is held at 1.8.
            scale *= Math.Min(TreasureAlone, 1 / Math.Max(picture.Filled.Width, picture.Filled.Height));
            // A piece holds it below its middle, or wears it on its head.
            var middle = (RectTransform.Middle - picture.Filled.Center) * picture.Size;
            // Shifts the filled part to the middle of the place. It uses the scale as just
            // enlarged, so it must follow that step.
            view.Transform.LocalPosition = new Vector3(middle * ElementLook.Scale * scale, 0);
        }
        // The stand carries the depth, which leaves the view's own position free for the centring
        // above.
        var stand = new SceneObject("Copy").Containing(view.SceneObject);
        view.Transform.LocalScale = new Vector3(scale, scale, 1);
        stand.Transform.LocalPosition = new Vector3(0, 0, depth);
        copies.Add((holder, stand));
        holder.Show(stand);
        view.IsMute = true;
        view.SetElement(element);
        view.SetupForTip();
        if (!isMain) view.SetupForTip(additionalElement: false);
        return view;
    }

    private void RemoveCopies()
    {
        foreach (var (place, copy) in copies)
        {
            // The place gets its own look back even if its copy is already gone; a copy may have
            // been destroyed while the scene ran.
            place.ShowOwn();
            if (copy.IsAlive()) copy.Destroy();
        }
        // Emptied so that a further call finds nothing to undo; Clear calls this even when no tip
        // is open.
        copies.Clear();
    }
}
