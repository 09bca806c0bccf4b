/*
 * Defines eaters that differ only in their Manners, which Collecting plays. Those without an
 * override take the choice EaterView makes between Eating and Clearing. The others start from one
 * of these and change single settings, so a change to either base reaches them too; the siren
 * alone starts from nothing.
 */
namespace Noxa.Switcher.View;

[ViewOf(ElementType.DonutMonster)]
public sealed class DonutMonsterView : EaterView;

[ViewOf(ElementType.JellyMonster)]
public sealed class JellyMonsterView : EaterView;

[ViewOf(ElementType.LemonMonster)]
public sealed class LemonMonsterView : EaterView;

[ViewOf(ElementType.ChocolateMonster)]
public sealed class ChocolateMonsterView : EaterView
{
    /// <summary>
    /// Its chewing time is not added to the rest, so it counts as free again while the closing
    /// motion still plays.
    /// </summary>
    protected override Manners Manners => Clearing with { ChewsAside = true };
}

[ViewOf(ElementType.GingerLady)]
public sealed class GingerLadyView : EaterView
{
    /// <summary>
    /// The number fades as chewing starts and is back after 0.7 of it: with 2 seconds of chewing,
    /// after 1.4.
    /// </summary>
    protected override Manners Manners => Eating with { HidesNumber = true };
}

[ViewOf(ElementType.NutEater)]
public sealed class NutEaterView : EaterView;

/// <summary>The rules count its pizzas, and it eats slices: a number would mislead.</summary>
[ViewOf(ElementType.PizzaMonster)]
public sealed class PizzaMonsterView : EaterView
{
    /// <summary>
    /// Collecting then writes 0 to the badge, whatever is left.
    /// </summary>
    protected override Manners Manners => Clearing with { WritesNumber = false };
}

[ViewOf(ElementType.Elephant)]
public sealed class ElephantView : EaterView
{
    protected override Manners Manners => Clearing with { Closing = "gather" };
}

[ViewOf(ElementType.Whale)]
public sealed class WhaleView : EaterView
{
    protected override Manners Manners => Clearing with { Closing = "gather" };
}

[ViewOf(ElementType.Caterpillar)]
public sealed class CaterpillarView : EaterView
{
    protected override Manners Manners => Eating with { Closing = "gather" };
}

/// <summary>Bottles land at the end of its straw.</summary>
[ViewOf(ElementType.MilkMonster)]
public sealed class MilkMonsterView : EaterView
{
    protected override Manners Manners => Eating with { Opening = "gather", Closing = "active" };
}

[ViewOf(ElementType.CakeMonster)]
public sealed class CakeMonsterView : EaterView
{
    /// <summary>
    /// With both set, not even the last piece refreshes the number: the old one fades out during
    /// chewing, and BringNumberBack shows the new one.
    /// </summary>
    protected override Manners Manners => Eating with { CountsAtEnd = true, HidesNumber = true };
}

/// <summary>Catches the drops in his flask, and shakes it when all are in.</summary>
[ViewOf(ElementType.Scientist)]
public sealed class ScientistView : EaterView
{
    /// <summary>
    /// Each piece restarts the rest with its own "gather", and the closing "eat" waits until the
    /// last of these has run out.
    /// </summary>
    protected override Manners Manners => Eating with { Taking = "gather" };
}

/// <summary>Keeps the pearls in her shell.</summary>
[ViewOf(ElementType.Siren)]
public sealed class SirenView : EaterView
{
    /// <summary>
    /// Built without Eats, so each pearl sounds as taken and closing makes no eating sound.
    /// </summary>
    protected override Manners Manners => new() { Opening = "open", Taking = "gather", Closing = "close" };
}
