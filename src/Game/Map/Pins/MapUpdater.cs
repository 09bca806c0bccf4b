/*
 * Listens for progress changes while it is enabled, and has the pins, gates, clouds and
 * backgrounds below it configure themselves again.
 */
namespace Noxa;

/// <summary>Shows the map anew whenever the player's progress changes.</summary>
public sealed class MapUpdater : Component
{
    protected override void OnEnable() => PlayerProgress.OnProgressChanged += OnProgressChanged;

    protected override void OnDisable() => PlayerProgress.OnProgressChanged -= OnProgressChanged;

    private void OnProgressChanged()
    {
        // Unlike the three searches below, this one doesn't ask for inactive objects; a pin
        // configures itself in OnEnable when it is switched on.
        foreach (var pin in GetComponentsInChildren<LevelPinConfigurator>()) pin.Configure();
        foreach (var gate in GetComponentsInChildren<EpisodeLockConfigurator>(includeInactive: true)) gate.Configure();
        foreach (var clouds in GetComponentsInChildren<EpisodeCloudsConfigurator>(includeInactive: true)) clouds.Configure();
        foreach (var land in GetComponentsInChildren<EpisodeBackgroundConfigurator>(includeInactive: true)) land.Configure();
    }
}
