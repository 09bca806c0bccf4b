/*
 * Tells the gold mine's state from the members that an answer holds, and builds the record of that
 * state, so the type of the result is the state.
 */
namespace Noxa.Backend.Internal;

/// <summary>The gold mine in one of its states.</summary>
public abstract record GoldMineDto
{
    public static GoldMineDto FromJson(JsonNode json)
    {
        int unlockedAtLevel = json["unlockedAtLevel"].AsInt;
        // The order of these tests decides: an answer with both levelsWithDynamite and productId
        // counts as covered, and goldCollected is looked for only when neither is there.
        if (json.Has("levelsWithDynamite"))
            return new CoveredGoldMineDto([.. json["levelsWithDynamite"].Items.Select(level => level.AsInt)], unlockedAtLevel);
        if (json.Has("productId")) return new UncoveredGoldMineDto(new ProductId(json["productId"].AsInt), unlockedAtLevel);
        // With none of the three keys, unlockedAtLevel is dropped.
        if (!json.Has("goldCollected")) return new NotAvailableGoldMineDto();
        return new ProducingGoldMineDto(
            json["goldCollected"].AsInt, json["goldAvailable"].AsInt, json["goldMax"].AsInt, json["secondsToNext"].AsDouble,
            json["rechargeTimeSeconds"].AsInt, unlockedAtLevel);
    }
}

public sealed record NotAvailableGoldMineDto : GoldMineDto;

public sealed record CoveredGoldMineDto(int[] LevelsWithDynamite, int UnlockedAtLevel) : GoldMineDto;

public sealed record UncoveredGoldMineDto(ProductId ProductId, int UnlockedAtLevel) : GoldMineDto;

public sealed record ProducingGoldMineDto(
    int GoldCollected, int GoldAvailable, int GoldMax, double SecondsToNext, int RechargeTimeSeconds, int UnlockedAtLevel) : GoldMineDto;
