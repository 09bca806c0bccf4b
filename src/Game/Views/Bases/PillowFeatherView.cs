/*
 * Emits one short burst of feathers in the colour of a piece. Furnish builds the particle system,
 * so it must run before Play picks the tinted sprite and starts it, and before IsDonePlaying is
 * read.
 */
using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Feathers that burst from a destroyed piece.</summary>
[ViewOf(ElementType.PillowFeather)]
public sealed class PillowFeatherView : ElementView
{
    public ParticleSystem Particle = null!;

    /// <summary>
    /// Shared by all feather views, so it holds nothing of a single piece; the tint comes from the
    /// sprite.
    /// </summary>
    private static readonly ParticleEffect Burst = new()
    {
        Burst = 5,
        Duration = 0.05f,
        Lifetime = new Between(0.4f, 0.7f),
        Radii = new Vector2(0.12f),
        Direction = new Between(-20, 200),
        Speed = new Between(1.6f, 3.4f),
        Gravity = new Vector2(0, -4.5f),
        Drag = 2.2f,
        Size = new Between(0.12f, 0.22f),
        Angle = new Between(0, 360),
        Spin = new Between(-320, 320),
        Sizes = [0.7f, 1, 0.8f],
        Colors = [Color.White, Color.White, Color.White.WithAlpha(0)],
        StaysBehind = true,
    };

    public bool IsDonePlaying => Particle.IsFinished;

    public override void Furnish(ElementKey key)
    {
        PoolKey = key;
        // Does not play on enable, since the sprite is chosen only in Play.
        Particle = SceneObject.Add<ParticleSystem>(it => (it.Effect, it.PlaysOnEnable, it.SortingLayer) = (Burst, false, Layers.Effects));
    }

    public void Play(ElementColor color)
    {
        var drawing = Drawing.Get(Pictures.Board.Feather);
        Particle.Sprite = drawing.Whole(drawing.Data.FindTint(ElementLook.NameOf(color)));
        Particle.Play();
    }
}
