namespace Noxa;

/// <summary>The place whose ad brings diamonds for the booster machine.</summary>
public sealed record SpecialBoostersAdPlace(string Name, int Diamonds) : AdPlace(Name)
{
    public override JsonNode SaveDataToJson()
    {
        var json = base.SaveDataToJson();
        json.Add("diamonds", Diamonds);
        return json;
    }
}
