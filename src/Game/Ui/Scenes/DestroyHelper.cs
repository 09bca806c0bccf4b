using System.Collections;

namespace Noxa;

/// <summary>Lets buttons and animations remove things.</summary>
public sealed class DestroyHelper : Component
{
    public void Destroy(SceneObject sceneObject) => sceneObject.Destroy();

    /// <summary>
    /// Goes up in particles: the object vanishes at once, and is removed when a copy of the effect has played out in its place.
    /// </summary>
    public void DestroySelfWithParticles(ParticleSystem particleSystem)
    {
        var effect = Template.Of(particleSystem.SceneObject).Instantiate<ParticleSystem>();
        effect.Transform.Position = Transform.Position;
        // Its own routines would end with the object's sleep.
        if (RoutineHost.instance.IsAlive()) RoutineHost.instance.HostRoutine(PlayOut(effect, SceneObject));
        SceneObject.Active = false;
    }

    private static IEnumerator PlayOut(ParticleSystem effect, SceneObject vanished)
    {
        // One round, also of an effect that repeats.
        yield return Wait.Seconds(effect.Effect.Delay + effect.Effect.Duration);
        effect.Stop();
        while (effect.IsAlive() && !effect.IsFinished) yield return null;
        if (effect.IsAlive()) effect.SceneObject.Destroy();
        if (vanished.IsAlive()) vanished.Destroy();
    }
}
