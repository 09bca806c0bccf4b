namespace Noxa.Backend.Events;

/// <summary>Products that the player can use from now on.</summary>
public class ItemEvent(EventId id, IEnumerable<int> items) : Event(id)
{
    private List<int> itemIds = [.. items];

    public IEnumerable<int> ItemIds => itemIds;

    public bool HasItem(int item) => itemIds.Contains(item);

    public override void LoadDataFromJson(JsonNode data) => itemIds = [.. data["ids"].Items.Select(item => item.AsInt)];

    public override JsonNode SaveDataToJson() => JsonNode.NewObject(("ids", JsonNode.NewArray(itemIds.Select(item => (JsonNode)item))));

    public override bool IsEqualTo(Event rhs) => rhs is ItemEvent other && other.itemIds.ToHashSet().SetEquals(itemIds);

    public override void MergeFrom(Event e)
    {
        if (e is ItemEvent other) itemIds = [.. itemIds.Union(other.itemIds)];
    }
}

/// <summary>Boosters that the booster machine can make from now on.</summary>
public sealed class SpecialBoosterItemEvent(EventId id, IEnumerable<int> items) : ItemEvent(id, items);
