/*
 * Adds a promised amount and two store links to an endless event. The base class handles time and
 * place first, and this class then reads and writes its own keys.
 */
namespace Noxa.Backend.Events;

/// <summary>Promises players in a browser gold for trying the game on a phone.</summary>
public sealed class MobilePromoEvent(EventId id, string? visibility) : LongEvent(Infinite, visibility, id, infinite: true)
{
    private const int UsualAmount = 50;

    public int Amount { get; private set; }

    public string? GoogleUrl { get; private set; }

    public string? AppleUrl { get; private set; }

    public override void LoadDataFromJson(JsonNode data)
    {
        base.LoadDataFromJson(data);
        // Without "amount" the reward known to Facebook is taken, or 0 if there is no instance. A
        // negative number then becomes 50, while 0 stays 0.
        int amount = data.Has("amount") ? data["amount"].AsInt : Facebook.instance?.BenefitsReward ?? 0;
        Amount = amount < 0 ? UsualAmount : amount;
        (GoogleUrl, AppleUrl) = (data["urls"]["google"].TextOrNone, data["urls"]["apple"].TextOrNone);
    }

    public override JsonNode SaveDataToJson()
    {
        var data = base.SaveDataToJson();
        data.Add("amount", Amount);
        data.Add("urls", JsonNode.NewObject(("google", GoogleUrl), ("apple", AppleUrl)));
        return data;
    }
}
