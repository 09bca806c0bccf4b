namespace Noxa;

/// <summary>Word from the game's operators, shown outside the game.</summary>
/// <param name="Title">Empty for a message that is not to be shown.</param>
/// <param name="Text">Below the title.</param>
/// <param name="Data">For the game, when the player clicks it.</param>
public sealed record PushMessage(string Title, string Text, IReadOnlyList<KeyValuePair<string, string>> Data)
{
    public static PushMessage FromJson(JsonNode json) => new(
        json["title"].AsText, json["text"].AsText,
        [.. json["data"].Members.Select(pair => KeyValuePair.Create(pair.Key, pair.Value.AsText))]);

    /// <summary>For logs, so without the values: they may be worth something.</summary>
    public override string ToString() => $"{Title} ({string.Join(", ", Data.Select(pair => pair.Key))})";
}
