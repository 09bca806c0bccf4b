using Noxa.Design;

namespace Noxa;

/// <summary>Tells of the team: how far it still is, or that it is open.</summary>
public abstract class TeamInfoConfigurator : PopupConfigurator
{
    /// <summary>Frame 1 while the team is closed.</summary>
    public PopupFrameCustomizer Frames = null!;

    /// <summary>Holds the next two.</summary>
    public SceneObject Way = null!;

    /// <summary>"{0}" is how many levels are left.</summary>
    public LocalizedText Description = null!;

    public TallyBar Progress = null!;
    public ItemSpawner AskedItem = null!;

    protected override bool CanConfigure => true;

    protected static bool IsUnlocked => OrvioTeamManager.instance?.IsUnlocked() == true;

    protected override void Configure(object? action)
    {
        Frames.Show(IsUnlocked ? 2 : 1);
        AskedItem.Show(OrvioTeamManager.instance!.GetAllNextRequestTimestamps()
            .Keys.FirstOrDefault(OrvioTeamAskedItemsConfigurator.UsualAmulet));
        var way = TeamWay.Any;
        Way.Active = way is not null;
        if (way is null) return;
        Description.Say(way.Remaining == 1 ? "popup.team.locked_one" : null, $"{way.Remaining}");
        Progress.Show(way.Progress, way.Target);
        if (way.Progress == 0) TeamWay.Shown?.MarkStartSeen();
    }
}
