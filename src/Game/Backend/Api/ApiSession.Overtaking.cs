namespace Noxa.Backend;

/// <summary>
/// Calls that hold nobody back are answered in any order. An answer that comes after a later call's was written before it, and would undo
/// what the player has done since.
/// </summary>
public sealed partial class ApiSession
{
    /// <summary>By subject: calls that went out before this turn tell nothing new.</summary>
    private readonly Dictionary<string, long> latestTurns = [];

    /// <summary>Of the call that went out last.</summary>
    private long turn;

    public void Outdate(string path) => latestTurns[path] = turn + 1;

    private bool IsOvertaken(Call call) =>
        call is { Subject: { } subject, BringsGoods: false } && call.Turn < latestTurns.GetValueOrDefault(subject);

    private void NoteTurn(Call call)
    {
        if (call.Subject is not { } subject) return;
        // Its last try may have come to the server behind questions that went out after the first.
        if (call.IsBooked) Outdate(subject);
        else latestTurns[subject] = Math.Max(call.Turn, latestTurns.GetValueOrDefault(subject));
    }
}
