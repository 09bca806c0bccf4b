namespace Noxa.Backend.Internal;

/// <summary>How one try of a call ended.</summary>
public sealed record SendResult
{
    public const string MESSAGE_IGNORED = "Ignored";

    /// <summary>The call.</summary>
    public long Id { get; init; }

    /// <summary>The try itself, of all there are.</summary>
    public ulong SenderId { get; init; }

    /// <summary>Nobody answered. An answer that refuses is none.</summary>
    public bool IsError { get; init; }

    public long ResponseCode { get; init; }

    public string? ErrorMessage { get; init; }

    public IReadOnlyDictionary<string, string>? ResponseHeaders { get; init; }

    public string? Response { get; init; }

    /// <summary>Seconds.</summary>
    public float Time { get; init; }

    /// <summary>Which try of the call it was, from 1.</summary>
    public int AttemptId { get; init; }

    public bool IsSuccess => !IsError && ResponseCode == 200;

    public bool IsTimeout => ResponseCode == 0 && ErrorMessage?.Contains("timeout") == true;
}

public delegate void SendDoneCallback(SendResult result);
