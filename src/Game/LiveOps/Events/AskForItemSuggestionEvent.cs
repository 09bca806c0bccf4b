namespace Noxa.Backend.Events;

/// <summary>What the player could ask the team for after the next lost level.</summary>
public sealed class AskForItemSuggestionEvent(EventId id) : Event(id)
{
    public RewardItem Item { get; private set; } = new(ProductId.Invalid, 0);

    public override void LoadDataFromJson(JsonNode data) =>
        Item = new RewardItem(new ProductId(data["itemId"].AsInt), data["itemAmount"].AsInt);

    public override JsonNode SaveDataToJson() => JsonNode.NewObject(("itemId", Item.Item.Id), ("itemAmount", Item.Amount));

    public override bool IsEqualTo(Event rhs) => rhs is AskForItemSuggestionEvent other && other.Item == Item;
}
