namespace Noxa.Backend;

/// <summary>How a call to the server ended.</summary>
public enum Result
{
    Failed = 0,
    Finished = 1,

    /// <summary>Nobody answered, so nobody knows whether the server did what it was asked.</summary>
    NoResponse = 2,
}
