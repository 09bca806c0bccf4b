namespace Noxa;

/// <summary>How many more chances a place lets pass before it shows an ad.</summary>
public sealed record AdCountdown(int Countdown)
{
    public static AdCountdown FromJson(JsonNode json) => new(json["countdown"].AsInt);

    public JsonNode SaveDataToJson() => JsonNode.NewObject(("countdown", Countdown));
}
