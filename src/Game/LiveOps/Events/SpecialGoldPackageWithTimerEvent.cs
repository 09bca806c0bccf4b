/*
 * Offers one gold package for a limited time and perhaps a limited number of purchases. The base
 * class handles time and place, and this class adds the product, the counter and the kind of sale
 * to the same JSON.
 */
namespace Noxa.Backend.Events;

/// <summary>One package of gold that is on offer for a while.</summary>
public sealed class SpecialGoldPackageWithTimerEvent(EventId id, string? visibility)
    : LongEvent(-1, visibility, id, infinite: false), ISale
{
    private const int Unlimited = -1;

    public GoldProductId SpecialGoldProductId;

    /// <summary>So many purchases are left; negative for no limit.</summary>
    public int Counter = Unlimited;

    public string? SaleType { get; set; }

    public override void LoadDataFromJson(JsonNode data)
    {
        base.LoadDataFromJson(data);
        SpecialGoldProductId = new GoldProductId(data["id"].AsInt);
        Counter = data.Has("counter") ? data["counter"].AsInt : Unlimited;
        // No purchases left overrides the time: counter 0 with 3600 seconds left gives -1. This
        // must come after the base class has read "timeleft", which would otherwise put the time
        // back.
        if (Counter == 0) TimeLeftInSeconds = -1;
        SaleType = data["sale_type"].TextOrNone;
    }

    public override JsonNode SaveDataToJson()
    {
        var data = base.SaveDataToJson();
        data["id"] = SpecialGoldProductId.Id;
        data["counter"] = Counter;
        data["sale_type"] = SaleType;
        return data;
    }

    /// <summary>
    /// The counter and the time count too, so the same package with fewer purchases left is not
    /// equal.
    /// </summary>
    public override bool IsEqualTo(Event rhs) => rhs is SpecialGoldPackageWithTimerEvent other
        && (other.SpecialGoldProductId, other.Counter, other.SaleType, other.TimeLeftInSeconds)
            == (SpecialGoldProductId, Counter, SaleType, TimeLeftInSeconds);
}
