/*
 * Makers of pieces that are charged by gold tiles and differ in product, hits and limit. The
 * overrides decide when further gold still counts.
 */
namespace Noxa.Switcher;

public sealed class Ghost() : GoldHitGenerator(new(ElementType.SmallGhost, 2, limit: 1));

public sealed class Hen(int chickens) : GoldHitGenerator(new(ElementType.Chicken, hits: 2, limit: chickens));

public sealed class Shell(int pearls) : GoldHitGenerator(new(ElementType.Pearl, hits: 2, limit: pearls))
{
    /// <summary>Opened by half?</summary>
    public int TriggerCount => CanGenerate ? 0 : (int)Generation.Hits.Current;

    public bool CanGenerate => Generation.Ready;
}

public sealed class ToiletPaper(int mummies) : GoldHitGenerator(new(ElementType.Mummy, mummies))
{
    /// <summary>
    /// Gold is refused while a mummy is waiting to be placed, and accepted again once Ready drops.
    /// </summary>
    public override bool ActivatedByGoldTile() => !Generation.Ready;
}

public sealed class Tower() : GoldHitGenerator(new(ElementType.Bat, hits: 3, limit: 1))
{
    public override bool ActivatedByGoldTile() => !Generation.Hits.IsCompleted();
}
