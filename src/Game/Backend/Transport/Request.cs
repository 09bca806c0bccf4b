namespace Noxa.Backend.Internal;

/// <summary>A call that waits for its turn or for its answer.</summary>
internal sealed record Request(long Id, string Url, string? Hash, byte[]? Data, bool Blocking, ResponseCallback? Callback)
{
    /// <summary>Set when the call starts.</summary>
    public RequestSchedule Schedule { get; set; } = null!;
}
