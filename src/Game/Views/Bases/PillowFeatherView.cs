using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Feathers that burst from a destroyed piece.</summary>
[ViewOf(ElementType.PillowFeather)]
public sealed class PillowFeatherView : ElementView
{
    public ParticleSystem Particle = null!;

    private static readonly ParticleEffect Burst = new()
    {
        Burst = 6,
        Duration = 0.1f,
        Lifetime = new Between(0.5f, 0.9f),
        Radii = new Vector2(0.18f),
        Direction = new Between(20, 160),
        Speed = new Between(0.9f, 2.2f),
        Gravity = new Vector2(0, -3.2f),
        Drag = 1.6f,
        Size = new Between(0.16f, 0.3f),
        Angle = new Between(0, 360),
        Spin = new Between(-260, 260),
        Sizes = [0.5f, 1, 0.9f],
        Colors = [Color.White, Color.White, Color.White.WithAlpha(0)],
        StaysBehind = true,
    };

    public bool IsDonePlaying => Particle.IsFinished;

    public override void Furnish(ElementKey key)
    {
        PoolKey = key;
        Particle = SceneObject.Add<ParticleSystem>(it => (it.Effect, it.PlaysOnEnable, it.SortingLayer) = (Burst, false, Layers.Effects));
    }

    public void Play(ElementColor color)
    {
        var drawing = Drawing.Get(Pictures.Board.Feather);
        Particle.Sprite = drawing.Whole(drawing.Data.FindTint(ElementLook.NameOf(color)));
        Particle.Play();
    }
}
