namespace Noxa.Engine;

/// <summary>How a request ended.</summary>
internal sealed record WebAnswer(WebResult Result, string? Error = null)
{
    private static readonly Dictionary<string, string> None = [];

    public long Code { get; init; }

    public byte[] Data { get; init; } = [];

    public IReadOnlyDictionary<string, string> Headers { get; init; } = None;

    /// <summary>What the data was turned into, if that was asked for.</summary>
    public object? Content { get; init; }
}
