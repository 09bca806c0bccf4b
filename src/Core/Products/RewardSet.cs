namespace Noxa;

/// <summary>A reward that is handed out, with all that could have come in its place: for screens that show the draw.</summary>
public sealed class RewardSet
{
    public RewardItem? RewardItem { get; set; }

    public List<RewardItem> PossibleRewards { get; } = [];
}
