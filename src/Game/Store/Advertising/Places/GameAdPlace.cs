namespace Noxa;

/// <summary>A place within a level.</summary>
/// <param name="Name">Its name.</param>
/// <param name="Moves">Offered after so many moves; negative: when only so many are left; 0: never.</param>
/// <param name="DrawSetup">For each slot the boosters that it can draw.</param>
public sealed record GameAdPlace(string Name, int Moves, List<SpecialBoosterDefinition[]>? DrawSetup = null) : AdPlace(Name)
{
    public bool Equals(GameAdPlace? other) => base.Equals(other) && Moves == other.Moves && (DrawSetup, other.DrawSetup) switch
    {
        (null, null) => true,
        ({ } own, { } theirs) => own.Count == theirs.Count && own.Zip(theirs).All(slots => slots.First.SequenceEqual(slots.Second)),
        _ => false,
    };

    public override int GetHashCode() => base.GetHashCode();

    public override JsonNode SaveDataToJson()
    {
        var json = base.SaveDataToJson();
        json.Add("moves", Moves);
        if (DrawSetup is not null) json.Add("drawSetup", SpecialBoostersMap.WriteSetup(DrawSetup));
        return json;
    }
}
