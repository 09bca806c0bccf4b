/*
 * Defines the treasures that pieces wear, mostly as settings on WornView and DiamondView: how they
 * fly, which animations they play and which part stands for them while loose. Those with several
 * drawings choose one in OnInit, after the base has set up the hands. A view that overrides
 * OnAwaitingCollection here does not call the base, so it has to deal with the hands itself.
 */
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Shows its joy wherever it goes, and doesn't queue up.</summary>
[ViewOf(ElementType.CoffeeBean, ElementType.PopcornBean)]
public class CoffeeBeanView : WornView
{
    protected override Flights Flights => Flights.Thrown with { Gather = Curve.HighArc, LeavesAtOnce = true };

    /// <summary>
    /// Drops the base's test, so the collection animation is played for any kind of removal.
    /// </summary>
    protected override bool ShouldPlaySoundOnAwatingCollection(RemovalType removalType) => true;
}

/// <summary>Its wrapper's colour means nothing to the rules; it goes by the candy's id, so that the board's dice are left alone.</summary>
[ViewOf(ElementType.HamsterCandy)]
public sealed class HamsterCandyView : CoffeeBeanView
{
    private const int Flavours = 5;

    protected override Flights Flights => base.Flights with { SpawnOffset = new Vector2(0, 0.56f) };

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        // A coloured candy uses its colour's number as the stage. Otherwise the id decides: id 7
        // gives 1 + 7 % 5 = 3, and id 10 gives 1.
        Parts.ShowStage(element.Color > ElementColor.None ? (int)element.Color : 1 + element.Id % Flavours);
    }
}

[ViewOf(ElementType.MapleLeaf)]
public sealed class MapleLeafView : CoffeeBeanView
{
    private static readonly string[] Leaves = ["leaf-red", "leaf-yellow", "leaf-orange"];

    /// <summary>
    /// Shared by all leaves, so that one leaf after another takes the next colour.
    /// </summary>
    [PerRun] private static int currentColor;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        // Counts up before it picks, so from 0 the order is yellow, orange, red, then yellow
        // again.
        string own = Leaves[++currentColor % Leaves.Length];
        // Sets each part both ways, since a view that is used again may still show its former
        // leaf.
        foreach (string leaf in Leaves) Body!.FindPart(leaf)!.IsVisible = leaf == own;
    }
}

[ViewOf(ElementType.Peanut)]
public class PeanutView : CoffeeBeanView
{
    /// <summary>
    /// Built from Flights.Thrown and not from base.Flights, so the high arc of the beans is left
    /// out; DustBunnyLockerView puts it back.
    /// </summary>
    protected override Flights Flights => Flights.Thrown with { SpawnScale = 0.9f, LeavesAtOnce = true, SwapsAlways = true };

    protected override string GetCollectionAnimationName() => "active";
}

[ViewOf(ElementType.DustBunnyLocker)]
public sealed class DustBunnyLockerView : PeanutView
{
    protected override Flights Flights => base.Flights with { Gather = Curve.HighArc, GatherScale = 0.6f };
}

[ViewOf(ElementType.Scarf)]
public class ScarfView : WornView
{
    protected override Flights Flights => Flights.Thrown with { SpawnScale = 0.9f, SwapsAlways = true };
}

/// <summary>They are worn on the back, and must be seen beside the piece.</summary>
[ViewOf(ElementType.FairyWings)]
public sealed class FairyWingsView : ScarfView
{
    /// <summary>
    /// Replaces the holding of DiamondView as a whole, so IsWorn is not set here.
    /// </summary>
    protected override Holding Holds => new() { Carries = true, InFront = true, Size = 0.8f };
}

[ViewOf(ElementType.Shield)]
public class ShieldView : WornView
{
    protected override string LandingMotion => "gather";

    protected override string GetCollectionAnimationName() => "active";

    protected override string GetActiveAnimationName() => "";
}

[ViewOf(ElementType.Mummy)]
public sealed class MummyView : ShieldView
{
    /// <summary>
    /// A name here also makes FillsCell true, and ShowLoose then swaps this part with "worn".
    /// </summary>
    protected override string LoosePart => "roll";
}

[ViewOf(ElementType.MushroomPileus)]
public sealed class MushroomPileusView : WornView
{
    protected override Flights Flights => Flights.Thrown with { SwapsAlways = true };

    protected override string LoosePart => "loose";

    protected override void OnAwaitingCollection(RemovalType removalType)
    {
        // Collected, it flies off in its loose form, and ShowLoose hides the hands as well. When
        // it is destroyed, OnWillBeRemoved in DiamondView hides them.
        if (removalType != RemovalType.Destroy) ShowLoose(true);
    }
}

/// <summary>It is shot flat over the board.</summary>
[ViewOf(ElementType.TennisBall)]
public sealed class TennisBallView : WornView
{
    protected override Flights Flights => new() { Spawn = Curve.Shot };

    protected override void OnAwaitingCollection(RemovalType removalType)
    {
        HideHands();
        PlayAnimation("gather");
    }
}

[ViewOf(ElementType.Maracas, ElementType.CosmonautHelmet)]
public sealed class MaracasView : WornView;
