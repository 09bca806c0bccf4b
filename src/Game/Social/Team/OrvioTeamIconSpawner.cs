namespace Noxa;

/// <summary>Shows a badge of the team, with the place that it was won for.</summary>
public sealed class OrvioTeamIconSpawner : Component
{
    public OrvioTeamIconToTemplateMap Map = OrvioTeamIconToTemplateMap.Shipped;

    /// <param name="type">Nothing is shown for a kind without a picture.</param>
    /// <param name="place">From 1; 0 for none.</param>
    public void Configure(OrvioTeamIconToTemplateMap.IconType type, int place)
    {
        SceneObjectUtil.DestroyAllChildren(Transform);
        var badge = Map.Get(type)?.Instantiate(Transform);
        if (place > 0) badge?.GetComponent<OrvioTeamCounterConfigurator>()?.Configure(count: place, position: 0);
    }
}
