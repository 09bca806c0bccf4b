namespace Noxa.Backend.Internal;

/// <summary>A call that waits for its turn or for its answer.</summary>
internal sealed record Request(long Id, string Url, string? Hash, byte[]? Data, bool Blocking, ResponseCallback? Callback)
{
    public const string ContentType = "application/x-www-form-urlencoded";

    /// <summary>Set when the call starts.</summary>
    public RequestSchedule Schedule { get; set; } = null!;

    /// <summary>What a failed try has brought is nobody's business.</summary>
    public void Answer(SendResult last)
    {
        if (last.IsSuccess) Callback?.Invoke(Id, Result.Finished, Data, last.ResponseCode, last.Response, last.ResponseHeaders);
        else Callback?.Invoke(Id, Result.Failed, Data, last.ResponseCode, null, null);
    }
}
