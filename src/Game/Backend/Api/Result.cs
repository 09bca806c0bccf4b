namespace Noxa.Backend;

/// <summary>How a call to the server, or one that is answered on the device, ended.</summary>
public enum Result
{
    Failed,
    Finished,
    NoResponse,
}
