namespace Noxa;

/// <summary>A booster of the booster machine, and how many of it.</summary>
public sealed record SpecialBoosterDefinition(SpecialBoosterType Type = SpecialBoosterType.Unknown, int Amount = 0)
{
    public bool IsValid() => Type != SpecialBoosterType.Unknown && Amount > 0;

    public override string ToString() => $"{Type}:{Amount}";

    public JsonNode SaveToJson() => JsonNode.NewObject(("Type", Type.ToString()), ("Amount", Amount));

    /// <summary>Unknown when the text makes no sense.</summary>
    public static SpecialBoosterDefinition LoadFromJson(JsonNode node)
    {
        if (EnumName.TryParse(node["Type"].TextOrNone, out SpecialBoosterType type))
            return new SpecialBoosterDefinition(type, node["Amount"].AsInt);
        Logger.LogError($"Can't parse SB definition: {node}");
        return new SpecialBoosterDefinition();
    }
}
