/*
 * Makes two effects for a reward: a glow of golden rays and a trail of stars and sparks. Each
 * template wraps its own builder method, and the two share no state.
 */
using System.Numerics;
using Noxa.Assets;
using Noxa.Ui;

namespace Noxa;

/// <summary>What surrounds a reward on its way.</summary>
internal static partial class MapTemplates
{
    public static readonly Template RewardGlow = new("Glow", MakeRewardGlow);
    public static readonly Template RewardTrail = new("Trail", MakeRewardTrail);

    /// <summary>
    /// MapSpin turns the rays, so the glow stands still while PressMotion.IsCalm holds.
    /// </summary>
    private static SceneObject MakeRewardGlow() =>
        UiBuilder.Picture(Pictures.Effects.Rays, 300).Named("Glow").Color(Palette.Gold.WithAlpha(0.8f)).At(Corner.Middle)
            .With(new MapSpin()).SceneObject;

    private static SceneObject MakeRewardTrail() => new SceneObject("Trail").With<ParticleSystem>(it =>
    {
        (it.SortingLayer, it.SortingOrder) = (Layers.Tips, 2);
        // The particles shrink from full size to nothing and stay behind when the object moves,
        // which is what draws the trail.
        it.Effect = new ParticleEffect
        {
            Sprites = [Art.Find(Pictures.Effects.Star), Art.Find(Pictures.Effects.Spark)],
            Duration = 1,
            Rate = 50,
            Lifetime = new Between(0.3f, 0.7f),
            Radii = new Vector2(1.2f),
            Speed = new Between(0.5f, 2),
            Size = new Between(1, 2.4f),
            Sizes = [1, 0],
            Tints = [Palette.Gold, Color.White],
            StaysBehind = true,
        };
    });
}
