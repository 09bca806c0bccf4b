namespace Noxa;

/// <summary>Tells how far it still is to the level that opens the team.</summary>
public sealed class OrvioTeamUnlockInfoPopupConfigurator : PopupConfigurator
{
    /// <summary>"{0}" is that level.</summary>
    public LocalizedText? Description;

    public TallyBar Progress = null!;

    protected override bool CanConfigure => PlayerProgress.instance is not null;

    protected override void Configure(object? action)
    {
        int level = Config.instance!.GetInt("orvio_team.min_level");
        Description.Say(null, $"{level}");
        Progress.Show(PlayerProgress.instance!.CurrentLevel.ToInt(), level);
    }
}
