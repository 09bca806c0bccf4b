/*
 * Finds elements that a goal asks for and that would go by themselves at the start, as nothing
 * they wait for is there. FindLeavers picks the entries, WhyLeaves judges by the element's class
 * or interfaces what it waits for, and Miss looks for that among all entries. The results are mild
 * problems marked as gifts.
 */
namespace Noxa.Switcher;

/// <summary>Some leave once nothing is left of what they wait for. Where there was none from the start, the goal meets itself.</summary>
internal sealed partial class LevelForecast
{
    public IEnumerable<LevelProblem> FindLeavers(Requirement[] goals)
    {
        // An entry under anything is passed over. LiesOver is asked and not Covers, so a cover
        // that travels counts as well.
        foreach (var entry in all)
            if (Array.Exists(goals, goal => goal.Type == entry.Type) && !all.Exists(cover => cover.LiesOver(entry))
                && WhyLeaves(entry, goals) is { } reason)
                yield return new LevelProblem(
                    LevelCheck.PlaceOf("entities", entry.Entry), $"this {entry.Type} leaves at once, for {reason}", false, IsGift: true);
    }

    private string? WhyLeaves(LevelEntry entry, Requirement[] goals)
    {
        // A new element, because some cases below change its state to try out what it does.
        var element = entry.Make();
        // The first case that matches decides, so the order matters for an element with several of
        // these interfaces. Where the condition of a case fails, as for a Cat that a WoolBall
        // finds, the later cases are still tried.
        switch (element)
        {
            case Cat when !preset.Elements.Exists(it => it.Type == ElementType.WoolBall && FindCat(it.Position) == entry.Entry.Position):
                return "no WoolBall rolls to it; place one in its row";
            case Wrapping:
                return "nothing holds it; hide it, or ask for what it comes from";
            case ITurnwiseFeeder and IRetiringGenerator { Generation.Type: var product } when !LevelCheck.IsWanted(product, preset, goals):
                return $"no goal asks for its {product}; ask for some";
            case IMovableOnElements hopper:
                return Miss(hopper.GetElementType(), hopper.GetElementColor());
            case ICageJumping jumper:
                // Tells the jumper that no cage is left and then looks whether it would go; one
                // that stays gives no reason.
                jumper.NoMoreCagesToJump();
                return element.CanBeRemoved() ? Miss(jumper.GetNextCageType(), ElementColor.None) : null;
            case IDestroyWhenNoElementIsPresent follower:
                return Miss(follower.GetSearchedElementType(), follower.GetSearchedElementColor());
            case IDependencyLocker locker:
                // Plays through the state with no lockers left. Being notified or removable is
                // enough to go on to the search for its key.
                locker.SetNumberOfDependencyLockers(0);
                return locker.WasNotified() || element.CanBeRemoved()
                    ? Miss(locker.GetDependencyKeyType(), locker.GetDependencyKeyColor())
                    : null;
            case IExtendedOnBoardDependant dependant:
                // Reports both a count of 0 and absence from the board before asking whether it
                // can go.
                dependant.DependantElementsCount(0);
                dependant.ElementOnBoard(false);
                return element.CanBeRemoved() ? Miss(dependant.GetDependantType(), dependant.GetDependantColor()) : null;
            default:
                return null;
        }
    }

    /// <summary>What comes only later finds nobody any more.</summary>
    private string? Miss(ElementType type, ElementColor color)
    {
        var need = new Need(NeedKind.Company, type, color);
        // One fitting entry anywhere in the level is enough to keep the element, even if it lies
        // under a cover.
        return all.Exists(need.Fits) ? null : $"there is no {need}; place some";
    }
}

