namespace Noxa.Server;

/// <summary>Ends a call with a reason and undoes all that it has changed. The game tries again after any status but these three.</summary>
public sealed class Refusal : Exception
{
    private Refusal(int status, string reason) : base(reason) => Status = status;

    public int Status { get; }

    /// <summary>The game logs in anew after this one.</summary>
    public static Refusal Forbidden(string reason) => new(403, reason);

    public static Refusal Unknown(string reason) => new(404, reason);

    public static Refusal Unacceptable(string reason) => new(418, reason);

    public static Refusal InTrouble(int status) => new(status, "A developer makes trouble.");
}
