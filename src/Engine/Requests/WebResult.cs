namespace Noxa.Engine;

public enum WebResult
{
    InProgress,
    Success,

    /// <summary>No answer: no network, no such host or file, a time-out, an abort.</summary>
    ConnectionError,

    /// <summary>The server answered with an error status.</summary>
    ProtocolError,

    /// <summary>The answer arrived, but is not what was asked for.</summary>
    DataProcessingError,
}
