using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Bursts that several views share.</summary>
internal static class Showers
{
    /// <summary>Golden stars: something good begins.</summary>
    public static readonly Shower Stars = new(
        new ParticleEffect
        {
            Burst = 14,
            Duration = 0.05f,
            Lifetime = new Between(0.35f, 0.75f),
            Radii = new Vector2(0.1f),
            Speed = new Between(1.5f, 3.4f),
            Drag = 3.2f,
            Size = new Between(0.18f, 0.42f),
            Angle = new Between(0, 72),
            Spin = new Between(-260, 260),
            Sizes = [0.6f, 1, 0],
            Tints = [Tints.Gold, Tints.Gold, Color.White, Tints.Sky],
        },
        Pictures.Effects.Star, Pictures.Effects.Spark);

    /// <summary>Feathers of all colours fly apart and sink.</summary>
    public static readonly Shower Feathers = new(
        new ParticleEffect
        {
            Burst = 9,
            Duration = 0.05f,
            Lifetime = new Between(0.5f, 0.9f),
            Radii = new Vector2(0.15f),
            Speed = new Between(1.4f, 3),
            Gravity = new Vector2(0, -3),
            Drag = 2.6f,
            Size = new Between(0.14f, 0.24f),
            Angle = new Between(0, 360),
            Spin = new Between(-260, 260),
            Sizes = [0.7f, 1, 0.8f],
            Colors = [Color.White, Color.White, Color.White.WithAlpha(0)],
        },
        "board/feather#red", "board/feather#orange", "board/feather#green",
        "board/feather#blue", "board/feather#purple", "board/feather#pink");

    /// <summary>Glowing crumbs that are thrown outwards.</summary>
    public static readonly Shower Embers = new(
        new ParticleEffect
        {
            Burst = 22,
            Duration = 0.05f,
            Lifetime = new Between(0.3f, 0.7f),
            Radii = new Vector2(0.12f),
            Speed = new Between(1.6f, 4.4f),
            Gravity = new Vector2(0, -2.5f),
            Drag = 2.4f,
            Size = new Between(0.16f, 0.4f),
            Spin = new Between(-300, 300),
            Sizes = [1, 0.8f, 0],
            Colors = [Color.White, Tints.Gold, Tints.Amber, Tints.Ember.WithAlpha(0)],
        },
        Pictures.Effects.Spark, Pictures.Effects.Star);

    /// <summary>A ring of light that widens.</summary>
    public static readonly Shower Ring = new(
        new ParticleEffect
        {
            Burst = 1,
            Duration = 0.05f,
            Lifetime = 0.42f,
            Speed = 0,
            Size = 3.6f,
            Sizes = [0.12f, 0.75f, 1],
            Colors = [Color.White, Tints.Gold.WithAlpha(0.8f), Tints.Amber.WithAlpha(0)],
        },
        Pictures.Effects.Ring);

    /// <summary>A short blaze in the middle of a burst.</summary>
    public static readonly Shower Blaze = new(
        new ParticleEffect
        {
            Burst = 1,
            Duration = 0.05f,
            Lifetime = 0.3f,
            Speed = 0,
            Size = 4,
            Sizes = [0.5f, 1, 0.9f],
            Colors = [Color.White.WithAlpha(0.9f), Tints.Gold.WithAlpha(0.5f), Tints.Amber.WithAlpha(0)],
        },
        Pictures.Effects.Glow)
    { IsLight = true };
}
