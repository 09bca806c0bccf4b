/*
 * Rates elements by how much hitting them helps with the open goals. Read turns the goals into
 * wishes and then spreads these, weakened, along the links between the special elements on the
 * board; Of looks up the result. Read has to run again whenever board or goals change, because the
 * wishes are a snapshot.
 */
using Noxa.Switcher;

namespace Noxa.Solver;

/// <summary>
/// How much a player wants to hit each kind of element. The nearer a goal is, the more each part of it counts. Whatever feeds, opens or
/// makes something wanted is wanted as well.
/// </summary>
public sealed class Wishes
{
    /// <summary>A key to a wish is worth less than the wish.</summary>
    private const double Indirect = 0.6;

    /// <summary>Long enough for the key of a lock that guards what makes a goal.</summary>
    private const int Links = 4;

    /// <summary>
    /// Small floors, so that with no wish at all a special element still ranks above a plain piece.
    /// </summary>
    private const double AnythingSpecial = 0.004;
    private const double AnyPiece = 0.001;

    private readonly Dictionary<(ElementType Type, ElementColor Color), double> wishes = [];
    private readonly List<Element> specials = [];

    public void Read(GameBoard board, IReadOnlyList<Requirement> goals)
    {
        wishes.Clear();
        // One piece missing weighs 1, twenty weigh 0.05 each. Colour counts only for pillows;
        // other goals are entered without one and so match any. Goals already met are left out.
        for (int i = 0; i < goals.Count; i++)
            if (goals[i] is { Amount: > 0 } goal)
                Wish(goal.Type, goal.Type == ElementType.Pillow ? goal.Color : ElementColor.None, 1.0 / goal.Amount);

        specials.Clear();
        // Walks into cages, and into cages within them, so that hidden content can pass on wishes
        // too.
        foreach (var element in board.GetBoardForLayer(GameBoard.BoardLayer.Pillows))
            for (var it = element; it is { HasAbilities: true, Type: not ElementType.None }; it = ContentOf(it)) specials.Add(it);
        // A pass is sure to carry a wish one link further, whatever the order of the elements. A
        // goal with 4 missing gives 0.25, its key 0.15 and the key to that 0.09.
        for (int link = 0; link < Links; link++)
            foreach (var element in specials) Follow(element);
    }

    public double Of(Element? element) => element switch
    {
        null or { Type: ElementType.None } => 0,
        { Type: ElementType.Pillow } => AnyPiece + Find(ElementType.Pillow, element.Color),
        _ => AnythingSpecial + Find(element.Type, element.Color),
    };

    private static Element? ContentOf(Element element) =>
        element.Cage?.ElementInCage is { } content && content != element ? content : null;

    /// <summary>
    /// An entry without colour holds for every colour, so the stronger of the two counts.
    /// </summary>
    private double Find(ElementType type, ElementColor color) =>
        Math.Max(wishes.GetValueOrDefault((type, color)), wishes.GetValueOrDefault((type, ElementColor.None)));

    /// <summary>
    /// Wishes only ever rise, which makes repeated passes harmless; links in a circle can't inflate
    /// one another, since each step takes a factor of 0.6. A pillow without a colour is ignored, as
    /// it would make every piece wanted.
    /// </summary>
    private void Wish(ElementType type, ElementColor color, double strength)
    {
        if (type is ElementType.None || (type == ElementType.Pillow && color <= ElementColor.None)) return;
        if (strength > wishes.GetValueOrDefault((type, color))) wishes[(type, color)] = strength;
    }

    private void Follow(Element element)
    {
        // From here the wish flows from a wanted element to what it needs; further down it flows
        // back, from a wanted product or content to the element that yields it.
        double own = Find(element.Type, element.Color) * Indirect;
        if (own > 0)
        {
            // A collector that isn't an IStrictAmountCollector gives null here, which is not true,
            // so it goes on asking.
            if (element is ICollector collector && (element as IStrictAmountCollector)?.IsDoneCollecting() != true)
                Wish(collector.GetCollectingType(), collector.GetCollectingColor(), own);
            if (element is ISpawner spawner) Wish(spawner.GetElementTypeToSpawn(), ElementColor.None, own);
            if (element is IDependencyLocker locker && !locker.WasNotified())
                Wish(locker.GetDependencyKeyType(), locker.GetDependencyKeyColor(), own);
        }
        if (element is IGenerator generator) LeadsTo(generator.GetGeneratedElementType(), generator.GetGeneratedElementColor());
        if (element is IReplaceable replaceable) LeadsTo(replaceable.GetReplacementType(), replaceable.GetReplacementColor());
        if (element is ITriggerOther trigger) LeadsTo(trigger.GetTriggeringType(), trigger.GetTriggeringColor());
        if (element is ISwappableTileGenerator painter) LeadsTo(painter.GetGeneratedType(), ElementColor.None);
        if (element.Cage?.ElementInCage is { Type: not ElementType.Pillow } content) LeadsTo(content.Type, content.Color);

        void LeadsTo(ElementType type, ElementColor color) => Wish(element.Type, element.Color, Find(type, color) * Indirect);
    }
}
