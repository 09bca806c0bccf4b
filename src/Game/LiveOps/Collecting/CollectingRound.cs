using Noxa.Backend.Events;

namespace Noxa;

/// <summary>One round of collecting, as the server has described it and as it has gone since.</summary>
public sealed class CollectingRound(CollectingEvent news, long endTimestamp)
{
    /// <summary>In place of a time, for a round that the server has ended.</summary>
    public const long Ended = -1;

    public CollectingEvent News => news;

    public int BackendAmount { get; set; } = news.Amount;

    public long EndTimestamp { get; set; } = endTimestamp;

    public int ExtendedTimes { get; set; }

    /// <summary>News may come twice and out of order: that which has seen more of the round is the later one.</summary>
    public bool RanksAheadOf(CollectingRound? other) => other is null || Rank.CompareTo(other.Rank) > 0;

    private (int, int, long) Rank => (news.GatheredRewardsCount, BackendAmount, EndTimestamp);
}
