/*
 * Checks a level's goals against what its preset can deliver. Goals for plain pieces are left out;
 * every other goal runs through ProblemOf, which compares it with the supply and then with the
 * forecast of what can be reached. Only if no goal fails alone are the goals tested together for
 * hunger, and only if that passes too does the search for leavers run. All problems built here are
 * marked as not fatal.
 */
namespace Noxa.Switcher;

/// <summary>Goals that can't be reached however well one plays, as far as the level's text tells.</summary>
public static partial class LevelCheck
{
    /// <summary>They go on for ever, or others use them up: no move brings them to the goals.</summary>
    private static readonly HashSet<ElementType> Uncollectable =
    [
        ElementType.Battery, ElementType.BeachStand, ElementType.BeeNest, ElementType.Building, ElementType.CactusMonster,
        ElementType.CandyBarMachine, ElementType.CandyMachine, ElementType.Cauldron, ElementType.CoffeeMill, ElementType.CoffeeSack,
        ElementType.CoffeeStand, ElementType.Cookies, ElementType.Cow, ElementType.DiscoMonster, ElementType.DjinnLamp,
        ElementType.FireworksBox, ElementType.Flower, ElementType.Foodtruck, ElementType.Hedgehog, ElementType.Honey, ElementType.IceCastle,
        ElementType.IceCreamMachine, ElementType.Jukebox, ElementType.Lighthouse, ElementType.Locomotive, ElementType.LocomotiveWagon,
        ElementType.MagicHat, ElementType.MagicScroll, ElementType.MetalHead, ElementType.Mill, ElementType.Moose, ElementType.MusicBox,
        ElementType.OctopusChest, ElementType.Pigsty, ElementType.PileOfBooks, ElementType.Pinapple, ElementType.Planet,
        ElementType.Polaroid, ElementType.PopcornGenerator, ElementType.Pump, ElementType.PuppetGenerator, ElementType.SewingMachine,
        ElementType.Slingshot, ElementType.SnotGenerator, ElementType.SockWasher, ElementType.SpaceStation, ElementType.Sundew,
        ElementType.Telescope, ElementType.TennisMachine, ElementType.Toadstool, ElementType.Toaster, ElementType.ToiletPaper,
        ElementType.Totem, ElementType.UnicornOven, ElementType.Volcano, ElementType.Walkman, ElementType.WoodenHorseFactory,
    ];

    /// <summary>
    /// The order of the cases matters: the kinds named first are settled before the set is asked,
    /// so a movable element whose type is in Uncollectable still doesn't stay for good. BarrierOf
    /// uses this to tell lasting obstacles from passing ones.
    /// </summary>
    internal static bool StaysForGood(Element element) => element switch
    {
        // They only give copies of themselves.
        Worm or Flowers => true,
        // They are used up, or go elsewhere.
        BananaTree or IAcceptingMovables or IMovable or ISwappable or IMovableGenerator => false,
        _ => Uncollectable.Contains(element.Type),
    };

    private static IEnumerable<LevelProblem> FindVainGoals(Preset preset, Requirement[] goals)
    {
        Requirement[] elements = [.. goals.Where(goal => goal.Type != ElementType.Pillow && IsKind(goal.Type))];
        // Leaves before the supply and the forecast are built for nothing.
        if (elements.Length == 0) return [];
        var supply = new LevelSupply(preset);
        var forecast = new LevelForecast(preset);
        // ProblemOf gives null for a goal without fault, and OfType drops those.
        string[] faults = [.. elements.Select(goal => ProblemOf(goal, supply, forecast)).OfType<string>()];
        if (faults.Length == 0 && forecast.FindHunger(elements) is { } hunger) faults = [hunger];
        return faults.Length == 0 ? forecast.FindLeavers(elements) : faults.Select(text => new LevelProblem(Goals, text, false));
    }

    /// <summary>
    /// The first fault found is the only one told, so the tests run from those that need just the
    /// type to those that need the forecast. Later tests rely on earlier ones having passed.
    /// </summary>
    private static string? ProblemOf(Requirement goal, LevelSupply supply, LevelForecast forecast)
    {
        var type = goal.Type;
        if (Uncollectable.Contains(type)) return $"asks for {type}, which nobody can collect; ask for what it gives or needs";
        if (LeavesAs(type) is { } other) return $"asks for {type}, but it leaves as {other}; ask for that";
        // With 10 asked for and a supply of 7, the text says that there are 7 at most. A supply
        // equal to the goal passes on.
        if (supply.Of(type) is var most && most < goal.Amount)
            return $"asks for {goal.Amount} of {type}, but there are {most} at most; ask for fewer or let some fall in";
        // The test covers both types. Smaller supplies have already returned above, so it catches
        // the equal case: 5 asked for with a supply of 5 fails, while a supply of 6 passes.
        if (type is ElementType.BananaTree or ElementType.Boomerang && supply.Of(type) <= goal.Amount)
            return $"asks for {goal.Amount} of {type}, but the last one counts for no goal; ask for fewer";
        // A goat whose way is barred takes nothing.
        if (supply.TakerOf(type, goal.Amount) is { } taker
            && (taker != ElementType.Goat || forecast.Reached.Of(taker) >= supply.Of(taker)))
            return $"asks for {goal.Amount} of {type}, but what {taker} takes counts for no goal; ask for {taker}";
        // The supply may suffice and still be out of reach: 10 asked for, 12 on hand, 8 reached.
        // The forecast's own explanation is preferred, and the general text serves when it has
        // none.
        if (forecast.Reached.Of(type) is var reached && reached < goal.Amount)
            return forecast.Explain(type) ?? $"asks for {goal.Amount} of {type}, but only {reached} of them can be had";
        return null;
    }

    /// <summary>
    /// Asks a fresh, colourless sample of the type, not an entry of the level. Null means that the
    /// element leaves under its own type.
    /// </summary>
    private static ElementType? LeavesAs(ElementType type) => Element.Create(type, ElementColor.None) switch
    {
        LoosePartChain chain => chain.LoosePart,
        IActivatedByRandom member when member.GetActiveType() != type => member.GetActiveType(),
        _ => null,
    };
}
