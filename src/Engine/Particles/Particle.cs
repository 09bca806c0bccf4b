/*
 * Carries one particle's state from birth to death, a value copied within ParticleSystem's array.
 */
using System.Numerics;

namespace Noxa.Engine;

internal struct Particle
{
    public Vector2 Place;
    public Vector2 Speed;
    public float Age;
    public float Lifetime;
    public float Size;
    public float Angle;
    public float Spin;
    public Color Tint;
    public Sprite Sprite;
}
