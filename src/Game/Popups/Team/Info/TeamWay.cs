namespace Noxa;

/// <summary>How far the player has come on the way to the team, as the map counts it.</summary>
internal sealed class TeamWay(ProgressContainer container)
{
    public static TeamWay? Any => MapProgressState.Instance?.Get(MapProgressState.ProgressType.OrvioTeam) is { } way ? new(way) : null;

    /// <summary>None while the map shows another way, or no way at all.</summary>
    public static TeamWay? Shown => MapProgressState.Instance?.GetProgressType() == MapProgressState.ProgressType.OrvioTeam ? Any : null;

    public bool HasAppeared => CurrentLevel >= container.ProgressBarAppearLevel;

    /// <summary>Before its beginning the way is the longer.</summary>
    public int Progress => Math.Max(0, CurrentLevel - container.OffsetLevel - 1);

    public int Remaining => container.UnlockFeatureLevel + 1 - CurrentLevel;

    public int Target => Progress + Remaining;

    private static int CurrentLevel => PlayerProgress.instance!.CurrentLevel.ToInt();

    public void MarkStartSeen() => MarkSeen(container.StartTutorial);

    public void MarkEndSeen() => MarkSeen(container.CompleteTutorial);

    private static void MarkSeen(string tutorial)
    {
        if (tutorial != "") Tutorials.instance?.SetDone(tutorial);
    }
}
