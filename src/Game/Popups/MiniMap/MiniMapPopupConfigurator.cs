namespace Noxa;

/// <summary>Lists the episodes around the one that the map shows, the highest on top as on the map.</summary>
public sealed class MiniMapPopupConfigurator : PopupConfigurator
{
    private const int Entries = 9, Above = 3;

    public ScrollView MiniMapView = null!;

    /// <summary>An entry of the list, a <see cref="MiniMapEpisode"/>.</summary>
    public Template Template = null!;

    /// <summary>Gone while all episodes are seen at once.</summary>
    public SceneObject? Arrows;

    public int EntriesInView;

    protected override bool CanConfigure => PlayerProgress.instance is not null;

    protected override void Configure(object? action)
    {
        int episodes = PlayerProgress.instance!.LastLevel.EpisodeId;
        if (Arrows.IsAlive()) Arrows.Active = episodes > EntriesInView;
        int current = Math.Clamp(MapState.CurrentEpisodeId, 1, episodes) - 1;
        int highest = Math.Min(episodes - 1, Math.Max(current + Above, Entries - 1));
        int lowest = Math.Max(0, highest - Entries + 1);
        MiniMapView.Initialize(highest - lowest + 1, episodes,
            (entry, id, _) => entry.SetId(id), onSwapped: null, onCompleted: null, reverse: false);
        for (int id = highest; id >= lowest; id--)
        {
            var entry = Template.Instantiate<MiniMapEpisode>(MiniMapView.Content);
            entry.SetId(id);
            MiniMapView.Add(entry);
        }
        MiniMapView.ScrollToCurrent(current, EntriesInView);
    }
}
