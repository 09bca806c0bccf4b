using System.Collections;

namespace Noxa;

/// <summary>What start-up does in one frame, in this order.</summary>
internal sealed record StartupStep(params Action[] Calls)
{
    /// <summary>What must be over before the next step; without it, the next one follows in the next frame.</summary>
    public Func<IEnumerator>? Wait { get; init; }
}
