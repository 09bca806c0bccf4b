namespace Noxa;

/// <summary>How a member of the team has finished a week.</summary>
/// <param name="Place">Counted from 1.</param>
/// <param name="Reward">Not every place brings one.</param>
public sealed record TournamentResult(int Place, RewardItem? Reward);
