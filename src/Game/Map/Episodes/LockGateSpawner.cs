namespace Noxa;

/// <summary>Puts an episode's gate in its place.</summary>
public sealed class LockGateSpawner : Component
{
    public Template Template = null!;

    /// <summary>The level before the gate.</summary>
    public Level Level;

    public void Configure()
    {
        var gate = Template.Make();
        gate.GetComponentInChildren<EpisodeLockConfigurator>(includeInactive: true)!.Level = Level;
        gate.Transform.SetParent(Transform, keepWorldPlace: false);
    }
}
