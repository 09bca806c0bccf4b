namespace Noxa;

/// <summary>How a call or a dialog of the social network has ended.</summary>
public sealed record SocialAnswer(string RawText = "", string? Error = null, bool Cancelled = false)
{
    public static readonly SocialAnswer Cancel = new(Cancelled: true);

    /// <summary>Reads as nothing when the text is no JSON.</summary>
    public JsonNode Json { get; } = JsonNode.TryParse(RawText, out var json) ? json : JsonNode.Null;

    public bool HasError => !string.IsNullOrEmpty(Error);

    public bool IsDone => !Cancelled && !HasError;

    public int ErrorCode => Json["error"]["code"].AsInt;

    public string RequestId => Json["request"].AsText;

    /// <summary>As shares are reported.</summary>
    public string Status => Cancelled ? "canceled" : HasError ? "error" : "done";
}
