/*
 * Draws a coloured feather with a glitter trail that rises and sinks along an arc while its object
 * is moved from outside. Make builds two children, and Update moves only these, so the arc adds to
 * the path without disturbing it. Flutter restarts the clock and needs the length of the journey,
 * so that arc and journey end together.
 */
using System.Numerics;
using Noxa.Assets;
using Noxa.Switcher.View;

namespace Noxa.Switcher;

/// <summary>
/// A feather on its way from the bonus to a piece of its colour. Whoever sends it moves it straight on; it flutters by itself.
/// </summary>
public sealed class ColorFeathersParticle : Component
{
    public Puppet Bones = null!;

    private const float Height = 0.6f;
    private const float Sway = 16;
    private const float SwaysPerSecond = 2.4f;

    /// <summary>Turns the drawing so that the quill comes last.</summary>
    private const float QuillLast = 135;

    private static readonly Shower Glitter = new(
        new ParticleEffect
        {
            Loops = true,
            Rate = 26,
            Lifetime = new Between(0.25f, 0.5f),
            Radii = new Vector2(0.1f),
            Speed = new Between(0, 0.3f),
            Gravity = new Vector2(0, -0.8f),
            Size = new Between(0.12f, 0.3f),
            Spin = new Between(-180, 180),
            Sizes = [1, 0.8f, 0],
            StaysBehind = true,
        },
        Pictures.Effects.Spark, Pictures.Effects.Star);

    private ParticleSystem glitter = null!;
    private float duration;
    private float time;

    public static ColorFeathersParticle Make(ElementColor color)
    {
        var feather = new SceneObject("Feather").Add<ColorFeathersParticle>();
        var picture = new SceneObject("Picture");
        picture.Transform.LocalScale = new Vector3(ElementLook.Scale, ElementLook.Scale, 1);
        feather.Bones = picture.Add<Puppet>(
            it => (it.Drawing, it.SortingLayer, it.SortingOrder) = (Pictures.Board.Feather, Layers.Counters, 1));
        var trail = new SceneObject("Glitter");
        feather.glitter = Glitter.AddTo(trail);
        feather.glitter.SortingLayer = Layers.Counters;
        feather.SceneObject.Containing(trail, picture);
        // Comes after both children are made, because it writes to the puppet and to the glitter.
        feather.SetColor(color);
        return feather;
    }

    public void SetColor(ElementColor color)
    {
        Bones.Colour = ElementLook.NameOf(color);
        glitter.Color = Tints.Of(color);
    }

    /// <param name="seconds">How long it will be on its way.</param>
    public void Flutter(float seconds) => (duration, time) = (seconds, 0);

    protected override void Update()
    {
        time += Time.DeltaTime;
        // Stays at 1 after arrival, and is 1 as well for a duration of 0, as before the first
        // Flutter; either way there is no lift.
        float progress = duration > 0 ? Math.Min(time / duration, 1) : 1;
        // Takes the object's own turn out of the lift: at rotation 0 it points along (0, 1), at 90
        // along (1, 0).
        float upwards = float.DegreesToRadians(90 - Transform.LocalRotation);
        // A parabola from 0 up to Height and back: progress 0.25 gives 4 × 0.25 × 0.75 × 0.6 =
        // 0.45, and 0.5 gives the full 0.6.
        var lift = new Vector3(MathF.Cos(upwards), MathF.Sin(upwards), 0) * (4 * progress * (1 - progress) * Height);
        Bones.Transform.LocalPosition = glitter.Transform.LocalPosition = lift;
        // Swings between 119 and 151 degrees, and goes on after arrival because it follows the
        // time, not the progress.
        Bones.Transform.LocalRotation = QuillLast + MathF.Sin(time * SwaysPerSecond * MathF.Tau) * Sway;
    }
}
