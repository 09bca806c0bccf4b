using Noxa.Backend.Events;

namespace Noxa;

/// <summary>A place whose reward the server names.</summary>
public sealed record RewardAdPlace(string Name, RewardItem Reward) : AdPlace(Name)
{
    /// <summary>Whether the map offers it by itself.</summary>
    public ShowOn Show { get; init; } = ShowOn.None;

    public override JsonNode SaveDataToJson()
    {
        var json = base.SaveDataToJson();
        json.Add("reward", Reward.ToJson());
        json.Add("show", Show.ToString().ToLowerInvariant());
        return json;
    }

    internal static RewardAdPlace Read(string name, JsonNode json) =>
        new(name, RewardItem.FromJson(json["reward"])) { Show = ShowPopupBase.StringToShowOn(json["show"].TextOrNone, ShowOn.None) };
}
