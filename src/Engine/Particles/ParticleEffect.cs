using System.Numerics;

namespace Noxa.Engine;

/// <summary>Recipe of a cloud of small pictures. Lengths are in the emitter's units, times in seconds, turns in degrees.</summary>
public sealed class ParticleEffect
{
    /// <summary>One of them is picked for each particle.</summary>
    public Sprite[] Sprites = [];

    /// <summary>How long particles are sent out.</summary>
    public float Duration = 1;

    /// <summary>Starts again after its duration, until it is stopped.</summary>
    public bool Loops;

    public float Delay;

    /// <summary>Sent out at once when the effect, or its next round, starts.</summary>
    public int Burst;

    /// <summary>Particles a second.</summary>
    public float Rate;

    public Between Lifetime = 1;

    /// <summary>Particles start anywhere in an ellipse of these radii.</summary>
    public Vector2 Radii;

    /// <summary>0 is to the right, 90 up.</summary>
    public Between Direction = new(0, 360);

    public Between Speed = 1;

    public Vector2 Gravity;

    /// <summary>The share of its speed that a particle loses in a second, roughly.</summary>
    public float Drag;

    /// <summary>Scale of the sprite.</summary>
    public Between Size = 1;

    public Between Angle;

    /// <summary>Degrees a second.</summary>
    public Between Spin;

    /// <summary>Scales at even steps of a particle's life; between them it changes smoothly.</summary>
    public float[] Sizes = [1];

    /// <summary>Colours at even steps of a particle's life.</summary>
    public Color[] Colors = [Color.White];

    /// <summary>One of them tints each particle.</summary>
    public Color[] Tints = [Color.White];

    /// <summary>Particles stay behind when the emitter moves on.</summary>
    public bool StaysBehind;
}
