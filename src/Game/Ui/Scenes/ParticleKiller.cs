namespace Noxa;

/// <summary>Removes its object when the particles on it have played out.</summary>
public sealed class ParticleKiller : Component
{
    private ParticleSystem? ParticleSystem;

    protected override void Start() => ParticleSystem = GetComponent<ParticleSystem>();

    protected override void Update()
    {
        if (ParticleSystem is not { IsFinished: false }) SceneObject.Destroy();
    }
}
