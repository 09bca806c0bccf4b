/*
 * Holds the distances from four edges; the sums per direction are what layout groups take off
 * their room.
 */
namespace Noxa.Engine;

/// <summary>Free space along the edges within a rectangle.</summary>
public readonly record struct Padding(float Left, float Top, float Right, float Bottom)
{
    public Padding(float horizontal, float vertical) : this(horizontal, vertical, horizontal, vertical)
    {
    }

    public float Horizontal => Left + Right;

    public float Vertical => Top + Bottom;

    public static implicit operator Padding(float all) => new(all, all, all, all);

    /// <summary>
    /// A pair such as (20, 8) means 20 left and right, 8 above and below.
    /// </summary>
    public static implicit operator Padding((float Horizontal, float Vertical) sides) => new(sides.Horizontal, sides.Vertical);
}
