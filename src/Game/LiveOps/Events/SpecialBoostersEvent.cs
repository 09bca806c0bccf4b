namespace Noxa.Backend.Events;

/// <summary>How the server sets up the booster machine.</summary>
public sealed class SpecialBoostersEvent(EventId id) : Event(id)
{
    public const int DEFAULT_START_PRICE = 30;

    /// <summary>Diamonds that start the machine.</summary>
    public int Target { get; init; }

    /// <summary>Diamonds that each period brings.</summary>
    public int RechargeAmount { get; init; }

    /// <summary>Seconds of a period.</summary>
    public int RechargeTime { get; init; }

    public int StartPrice { get; init; }

    /// <summary>Seconds for which a bought machine runs.</summary>
    public int TimeBmDuration { get; init; }

    public SpecialBoostersState State { get; init; }

    /// <summary>For each slot what it can draw; nothing for the usual boosters.</summary>
    public List<SpecialBoosterDefinition[]>? DrawSetup { get; private set; }

    /// <summary>The same for a machine that runs for a time.</summary>
    public List<SpecialBoosterDefinition[]>? DrawSetupTimeBM { get; private set; }

    /// <summary>Boosters that a lost level takes can be brought back.</summary>
    public bool Restorable { get; init; }

    public bool RestorableTimeBM { get; init; }

    public static SpecialBoostersEvent FromJson(EventId id, JsonNode data) => new(id)
    {
        Target = data["target"].AsInt,
        RechargeAmount = data["amount"].AsInt,
        RechargeTime = data["time"].AsInt,
        StartPrice = data.Has("startPrice") ? data["startPrice"].AsInt : DEFAULT_START_PRICE,
        TimeBmDuration = data["timeBMDuration"].AsInt,
        State = SpecialBoosters.ReadState(data["state"]),
        DrawSetup = SpecialBoostersMap.ReadSetup(data["drawSetup"]),
        DrawSetupTimeBM = SpecialBoostersMap.ReadSetup(data["drawSetupTimeBM"]),
        Restorable = data["restorable"].AsBool,
        RestorableTimeBM = data[data.Has("restorableTimeBM") ? "restorableTimeBM" : "restorable"].AsBool,
    };

    public override JsonNode SaveDataToJson()
    {
        var data = JsonNode.NewObject(
            ("target", Target), ("amount", RechargeAmount), ("time", RechargeTime), ("startPrice", StartPrice),
            ("timeBMDuration", TimeBmDuration), ("state", State.ToString()));
        if (DrawSetup is not null) data.Add("drawSetup", SpecialBoostersMap.WriteSetup(DrawSetup));
        if (DrawSetupTimeBM is not null) data.Add("drawSetupTimeBM", SpecialBoostersMap.WriteSetup(DrawSetupTimeBM));
        data.Add("restorable", Restorable);
        data.Add("restorableTimeBM", RestorableTimeBM);
        return data;
    }

    public override bool IsEqualTo(Event rhs) =>
        rhs is SpecialBoostersEvent && rhs.SaveDataToJson().ToString() == SaveDataToJson().ToString();
}
