namespace Noxa.Switcher;

/// <summary>Goals that can't be reached however well one plays, as far as the level's text tells.</summary>
public static partial class LevelCheck
{
    /// <summary>They go on for ever, or others use them up: no move brings them to the goals.</summary>
    private static readonly HashSet<ElementType> Uncollectable =
    [
        ElementType.BananaTree, ElementType.Battery, ElementType.BeachStand, ElementType.BeeNest, ElementType.Boomerang,
        ElementType.Building, ElementType.CactusMonster, ElementType.CandyBarMachine, ElementType.CandyMachine, ElementType.Cauldron,
        ElementType.CoffeeMill, ElementType.CoffeeSack, ElementType.CoffeeStand, ElementType.Cookies, ElementType.Cow,
        ElementType.DiscoMonster, ElementType.DjinnLamp, ElementType.FireworksBox, ElementType.Flower, ElementType.Foodtruck,
        ElementType.Hedgehog, ElementType.Honey, ElementType.IceCastle, ElementType.IceCreamMachine, ElementType.Jukebox,
        ElementType.Lighthouse, ElementType.Locomotive, ElementType.MagicHat, ElementType.MagicScroll, ElementType.MetalHead,
        ElementType.Mill, ElementType.Moose, ElementType.MusicBox, ElementType.OctopusChest, ElementType.Pigsty, ElementType.PileOfBooks,
        ElementType.Pinapple, ElementType.Planet, ElementType.Polaroid, ElementType.PopcornGenerator, ElementType.Pump,
        ElementType.PuppetGenerator, ElementType.SewingMachine, ElementType.Slingshot, ElementType.SnotGenerator, ElementType.SockWasher,
        ElementType.SpaceStation, ElementType.Sundew, ElementType.Telescope, ElementType.TennisMachine, ElementType.Toadstool,
        ElementType.Toaster, ElementType.ToiletPaper, ElementType.Totem, ElementType.UnicornOven, ElementType.Volcano,
        ElementType.Walkman, ElementType.WoodenHorseFactory,
    ];

    /// <summary>Whoever sets off a kind that does nothing by itself.</summary>
    private static readonly Lazy<ILookup<ElementType, ElementType>> Triggers = new(() => Enum.GetValues<ElementType>().Distinct()
        .Where(ElementCatalog.Knows)
        .Select(kind => (Kind: kind, Sample: Element.Create(kind, ElementColor.None)))
        .ToLookup(it => (it.Sample as ITriggerOther)?.GetTriggeringType() ?? ElementType.None, it => it.Kind));

    private static bool StaysForGood(Element element) => element switch
    {
        // They only give copies of themselves.
        Worm or Flowers => true,
        // They are used up, or go elsewhere.
        BananaTree or IAcceptingMovables or IMovable or ISwappable or IMovableGenerator => false,
        _ => Uncollectable.Contains(element.Type),
    };

    private static IEnumerable<LevelProblem> FindVainGoals(Preset preset, Requirement[] goals)
    {
        var supply = new LevelSupply(preset);
        foreach (var goal in goals)
            if (goal.Type != ElementType.Pillow && IsKind(goal.Type) && ProblemOf(goal, preset, supply) is { } text)
                yield return new LevelProblem("gatherers", text, false);
    }

    private static string? ProblemOf(Requirement goal, Preset preset, LevelSupply supply)
    {
        var type = goal.Type;
        if (Uncollectable.Contains(type)) return $"asks for {type}, which nobody can collect; ask for what it gives or needs";
        if (LeavesAs(type) is { } other) return $"asks for {type}, but it leaves as {other}; ask for that";
        if (supply.Of(type) is var most && most < goal.Amount)
            return $"asks for {goal.Amount} of {type}, but there are {most} at most; ask for fewer or let some fall in";
        if (supply.TakerOf(type, goal.Amount) is { } taker)
            return $"asks for {goal.Amount} of {type}, but what {taker} takes counts for no goal; ask for {taker}";
        if (FindLack(type, preset, supply, []) is var (who, what)) return $"{who} needs {what} to leave the board; place some";
        return FindHunger(goal, preset, supply) ?? FindMisplaced(goal, preset);
    }

    private static ElementType? LeavesAs(ElementType type) => Element.Create(type, ElementColor.None) switch
    {
        LoosePartChain chain => chain.LoosePart,
        IActivatedByRandom member when member.GetActiveType() != type => member.GetActiveType(),
        _ => null,
    };

    /// <summary>There is food, but not enough.</summary>
    private static string? FindHunger(Requirement goal, Preset preset, LevelSupply supply)
    {
        Element[] eaters = [.. EntriesOf(preset, goal.Type).Select(LevelSupply.Sample)];
        if (eaters is not [ICollector first, ..]) return null;
        var food = first.GetCollectingType();
        int needed = eaters.Select(Appetite.LeftOf).Order().Take(goal.Amount).Sum();
        return supply.Of(food) < needed
            ? $"{goal.Amount} of {goal.Type} take {needed} of {food}, but there are {supply.Of(food)} at most"
            : null;
    }

    /// <summary>Follows who needs whom.</summary>
    private static (ElementType Who, ElementType What)? FindLack(
        ElementType type, Preset preset, LevelSupply supply, HashSet<ElementType> seen)
    {
        if (!seen.Add(type)) return null;
        if (EntriesOf(preset, type).FirstOrDefault() is not { } entry) return null;
        foreach (var need in NeedsOf(LevelSupply.Sample(entry)))
        {
            if (supply.Of(need) == 0) return (type, need);
            if (FindLack(need, preset, supply, seen) is { } lack) return lack;
        }
        return Triggers.Value[type].Any() && !Triggers.Value[type].Any(trigger => supply.Of(trigger) > 0)
            ? (type, Triggers.Value[type].First())
            : null;
    }

    /// <summary>The kinds without which it stays.</summary>
    private static IEnumerable<ElementType> NeedsOf(Element element)
    {
        if (element is IDependencyLocker locker)
        {
            locker.SetNumberOfDependencyLockers(0);
            if (locker.WasNotified()) yield break;
            if (!element.CanBeRemoved()) yield return locker.GetDependencyKeyType();
        }
        (element as IExtendedOnBoardDependant)?.DependantElementsCount(0);
        // A lone part of a chain may leave at once.
        bool stays = element is ChainElement || !element.CanBeRemoved();
        if (stays && element is ICollector collector) yield return collector.GetCollectingType();
        if (element is IElementOnBoardDependant dependant)
        {
            dependant.ElementOnBoard(false);
            if (!element.CanBeRemoved()) yield return dependant.GetDependantType();
        }
    }
}
