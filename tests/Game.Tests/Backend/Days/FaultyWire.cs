namespace Noxa.Tests.Backend;

/// <summary>Stands between game and server, and does to their words whatever a network can do.</summary>
internal sealed class FaultyWire(Func<TestCall, Reply> server, int seed)
{
    private static readonly int[] Refusals = [403, 404, 418, 500, 502];

    private readonly Random random = new(seed);

    public bool IsFaulty { get; set; }

    /// <summary>Nothing gets through, save perhaps logins.</summary>
    public bool IsOut { get; set; }

    /// <summary>Of a hundred calls so many have bad luck.</summary>
    public int BadLuck { get; set; } = 40;

    public Reply Answer(TestCall call)
    {
        if (IsFaulty && IsOut && (call.Path != "api/login" || random.Next(2) == 0))
            return call.Path != "api/claim_reward" && random.Next(2) == 0 ? new Reply("", 503) : new Reply("") { BreaksOff = true };
        if (!IsFaulty || random.Next(100) >= BadLuck) return server(call);
        // Half of them arrive, which nobody can tell from the answer.
        bool arrives = random.Next(2) == 0;
        var reply = arrives ? server(call) : new Reply("");
        switch (random.Next(6))
        {
            // A refused claim is over, whoever has refused it: later it would take a step of another sale.
            case 0 when call.Path != "api/claim_reward":
                return new Reply("", Refusals[random.Next(Refusals.Length)]);
            case 1:
                return new Reply("<html>Welcome to our hotel</html>");
            case 2:
                server(call);
                return server(call) with { After = Task.Delay(random.Next(8)) };
            case 3:
                // Later than anybody waits for it: a player for seconds, the queue of calls for half a minute.
                return server(call) with { After = Task.Delay(random.Next(10, 80)) };
            default:
                return reply with { BreaksOff = true };
        }
    }
}
