/*
 * Adds an amount of extra coins to a timed event. The base class reads and writes the time and
 * place, and this class adds "modifier" to the same JSON object.
 */
namespace Noxa.Backend.Events;

/// <summary>For a while, each level brings more coins.</summary>
public sealed class CoinsExtraEvent(EventId id, string? visibility) : LongEvent(-1, visibility, id, infinite: false)
{
    public int Amount { get; private set; }

    public override void LoadDataFromJson(JsonNode data)
    {
        base.LoadDataFromJson(data);
        Amount = data["modifier"].AsInt;
    }

    public override JsonNode SaveDataToJson()
    {
        var data = base.SaveDataToJson();
        data.Add("modifier", Amount);
        return data;
    }

    /// <summary>
    /// Events with the same amount but different times left are not equal.
    /// </summary>
    public override bool IsEqualTo(Event rhs) =>
        rhs is CoinsExtraEvent other && (other.TimeLeftInSeconds, other.Amount) == (TimeLeftInSeconds, Amount);
}
