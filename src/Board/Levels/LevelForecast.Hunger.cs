/*
 * Works out whether the goals take more food than the level can give. FindHunger lets Want extend
 * the goals by the keys they need, adds up the cheapest meals of the elements wanted and of what
 * covers them, and compares each sum with AmountOf. It returns the first shortage as text, or
 * null. The sums are meant as lower bounds, so when in doubt less is counted. The lists of entries
 * and offers are only read here.
 */
namespace Noxa.Switcher;

/// <summary>There is food for each, but not for all.</summary>
internal sealed partial class LevelForecast
{
    /// <summary>Adds up what the goals take at least, those that lie over them included.</summary>
    public string? FindHunger(IEnumerable<Requirement> goals)
    {
        var wanted = new Dictionary<(ElementType Type, ElementColor Color), float>();
        // Goals come in without their colour, and None stands for any colour; keys come in with
        // the colour their need names.
        foreach (var goal in goals) Want(goal.Type, ElementColor.None, goal.Amount, wanted);
        var meals = new Dictionary<Need, float>();
        var tools = new Dictionary<Need, float>();
        foreach (var ((type, color), amount) in wanted)
        {
            var entries = all.FindAll(entry => entry.Type == type && (color == ElementColor.None || entry.Entry.Color == color));
            // What is offered beyond the entries on the board needs no meal here. With a goal of
            // 10, 12 offered and 5 on the board, 7 are made, so 3 of the 5 must be fed.
            float made = offered.Of(type) - all.Count(entry => entry.Type == type);
            if (Math.Min(entries.Count, amount - made) is not (> 0 and var needed)) continue;
            foreach (var (food, sum) in SumOfLeast((int)needed, entries.Select(entry => FoodOf([entry]))))
                meals[food] = meals.GetValueOrDefault(food) + sum;
            // Two goals may lie under one cover.
            foreach (var (tool, sum) in SumOfLeast((int)needed, entries.Select(entry => FoodOf(CoversOf(entry, all).Take(1)))))
                tools[tool] = Math.Max(tools.GetValueOrDefault(tool), sum);
        }
        foreach (var food in meals.Keys.Union(tools.Keys))
        {
            float sum = meals.GetValueOrDefault(food) + tools.GetValueOrDefault(food);
            if (AmountOf(food, offered, all) is var most && most < sum)
                return $"asks for what takes {sum} of {food}, but there are {most} at most; place more";
        }
        return null;
    }

    /// <summary>Who opens with keys needs all of them.</summary>
    private void Want(ElementType type, ElementColor color, float amount, Dictionary<(ElementType, ElementColor), float> wanted)
    {
        // Also ends the recursion: a kind asked for again with no greater amount stops here, even
        // if keys need each other.
        if (wanted.GetValueOrDefault((type, color)) >= amount) return;
        wanted[(type, color)] = amount;
        var entries = all.FindAll(entry => entry.Type == type);
        // Keys count if all entries are needed or all need the same key. If 2 of 3 need one key
        // and the third another, a goal of 2 wants neither key and a goal of 3 wants both.
        foreach (var need in entries.SelectMany(Need.Of).Distinct())
            if (need.Kind == NeedKind.Keys && (amount >= entries.Count || entries.TrueForAll(entry => Need.Of(entry).Contains(need))))
                Want(need.Type, need.Color, offered.Of(need.Type), wanted);
    }

    /// <summary>Some are content with what there is.</summary>
    private static Dictionary<Need, float> FoodOf(IEnumerable<LevelEntry> eaters) => eaters
        .Where(eater => eater.Make() is not (IDependencyLocker or ISelectingCollector))
        .SelectMany(Need.Of).Where(need => need.Kind == NeedKind.Food)
        .GroupBy(need => need with { Amount = 1 }).ToDictionary(group => group.Key, group => (float)group.Sum(need => need.Amount));

    /// <summary>
    /// Takes the smallest amounts of each food separately, with 0 for an eater that doesn't take
    /// it. Meals of 3, 5 and none give 0 + 3 = 3 for a count of 2.
    /// </summary>
    private static IEnumerable<(Need Food, float Sum)> SumOfLeast(int count, IEnumerable<Dictionary<Need, float>> meals)
    {
        Dictionary<Need, float>[] all = [.. meals];
        return from food in all.SelectMany(meal => meal.Keys).Distinct()
               select (food, all.Select(meal => meal.GetValueOrDefault(food)).Order().Take(count).Sum());
    }
}
