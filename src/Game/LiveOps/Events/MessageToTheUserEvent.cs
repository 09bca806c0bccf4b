/*
 * Carries the texts, link and gift of a message. Loading fills all six values at once, saving
 * leaves out those that are unset, and equality compares all of them.
 */
namespace Noxa.Backend.Events;

/// <summary>A message from the makers of the game, perhaps with a gift or a link.</summary>
public class MessageToTheUserEvent(EventId id) : Event(id)
{
    public string? Header { get; private set; }

    public string? Description { get; private set; }

    public string? Button { get; private set; }

    public string? URL { get; private set; }

    /// <summary>What came with the message; invalid for nothing.</summary>
    public ProductId RewardId { get; private set; }

    public int Amount { get; private set; }

    public override bool IsSaidOnce => true;

    public override void LoadDataFromJson(JsonNode data)
    {
        (Header, Description) = (data["header"].TextOrNone, data["description"].TextOrNone);
        (Button, URL) = (data["button"].TextOrNone, data["url"].TextOrNone);
        (RewardId, Amount) = ((ProductId)data["id"].AsInt, data["amount"].AsInt);
    }

    public override JsonNode SaveDataToJson()
    {
        // The description is written even when it is null; the other keys appear only when they
        // hold something. A message with just a description and 5 of a product gives
        // "description", "id" and "amount".
        var data = JsonNode.NewObject(("description", Description));
        if (Header is not null) data["header"] = Header;
        if (Button is not null) data["button"] = Button;
        if (URL is not null) data["url"] = URL;
        // ProductId.Invalid stands for no gift, so no id is written for it.
        if (RewardId != ProductId.Invalid) data["id"] = RewardId.Id;
        if (Amount != 0) data["amount"] = Amount;
        return data;
    }

    public override bool IsEqualTo(Event rhs) => rhs is MessageToTheUserEvent other
        && (other.Header, other.Description, other.Button, other.URL) == (Header, Description, Button, URL)
        && (other.RewardId, other.Amount) == (RewardId, Amount);
}
