using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>A star on its way from a stellar circle to the field that it becomes.</summary>
[ViewOf(ElementType.StellarCircleParticle)]
public sealed class StellarCircleParticleView : ElementView
{
    /// <summary>The board turns the view to where it comes from.</summary>
    private const float HeadFirst = 180;

    private static readonly Shower Trail = new(
        new ParticleEffect
        {
            Loops = true,
            Rate = 70,
            Lifetime = new Between(0.25f, 0.55f),
            Radii = new Vector2(0.12f),
            Speed = new Between(0, 0.5f),
            Size = new Between(0.16f, 0.42f),
            Angle = new Between(0, 72),
            Spin = new Between(-240, 240),
            Sizes = [1, 0.8f, 0],
            Colors = [Color.White, Tints.Sky, Tints.Sky.WithAlpha(0)],
            StaysBehind = true,
        },
        Pictures.Effects.Star, Pictures.Effects.Spark);

    public override void Furnish(ElementKey key)
    {
        PoolKey = key;
        var star = ElementLook.AddPicture(this, key);
        star.SceneObject.GetComponent<ZOrdering>()!.SortingLayer = Layers.Counters;
        star.Transform.LocalRotation = HeadFirst;
        var trail = new SceneObject("Trail");
        Trail.AddTo(trail);
        SceneObject.Containing(trail);
    }
}
