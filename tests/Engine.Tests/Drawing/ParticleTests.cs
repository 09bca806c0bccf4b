/*
 * Follows particle effects through time by counting particles and asking whether they play or are
 * finished. The tests adjust the shared effect before Play puts it into the world, and then run
 * frames of a chosen length. An effect stops playing when it emits no more, but is finished only
 * when its last particle is gone.
 */
using System.Numerics;
using Noxa.Engine;

namespace Noxa.Tests;

public sealed class ParticleTests : WorldTest
{
    private readonly ParticleEffect effect = new()
    {
        Sprites = [new Sprite(new Texture(8, 8))], Burst = 10, Duration = 0.5f, Rate = 20, Lifetime = 0.3f,
    };

    [Fact]
    public void AnEffectPlaysOnceAndIsFinishedWithItsLastParticle()
    {
        var particles = Play(effect);
        Frames(1, 0.05);
        // The burst of 10, and one more from 20 a second × 0.05 s.
        Assert.Equal(11, particles.ParticleCount);
        Frames(10, 0.05);
        // After 0.55 s the 0.5 s of emission are over, but a particle born near the end lives 0.3
        // s longer.
        Assert.False(particles.IsPlaying);
        Assert.False(particles.IsFinished);
        Frames(10, 0.05);
        Assert.True(particles.IsFinished);
        particles.Play();
        Assert.False(particles.IsFinished);
    }

    [Fact]
    public void AnEndlessEffectGoesOnUntilItIsStopped()
    {
        effect.Loops = true;
        effect.Delay = 0.2f;
        var particles = Play(effect);
        Frames(1, 0.1);
        Assert.Equal(0, particles.ParticleCount);
        // Five seconds are ten times the Duration, so only looping can keep it playing.
        Frames(100, 0.05);
        Assert.True(particles.IsPlaying && particles.ParticleCount > 0);
        particles.Stop();
        Frames(10, 0.05);
        Assert.True(particles.IsFinished);
    }

    [Fact]
    public void ParticlesStayBehindAMovingEmitterOnlyWhenTheyShould()
    {
        (effect.Speed, effect.Rate) = (0, 0);
        foreach (bool staysBehind in (bool[])[true, false])
        {
            effect.StaysBehind = staysBehind;
            var particles = Play(effect);
            Frames(1, 0.05);
            particles.Transform.Position = new Vector3(50, 0, 0);
            Assert.Equal(staysBehind ? 0 : 50, particles.Bounds.X, 0.01f);
        }
    }

    /// <summary>
    /// The effect is set before the object enters the world, and entering starts it: no test calls
    /// Play on the system for its first run.
    /// </summary>
    private static ParticleSystem Play(ParticleEffect effect)
    {
        var thing = new SceneObject();
        var particles = thing.Add<ParticleSystem>(it => it.Effect = effect);
        thing.Enter();
        return particles;
    }
}
