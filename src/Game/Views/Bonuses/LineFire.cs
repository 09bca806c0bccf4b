/*
 * Moves one star and its two showers along the local X axis; the rotation given to Make turns that
 * axis towards an edge of the board. Make builds the fire asleep, and Burn wakes it with the
 * number of cells to cross. From then on Update runs everything off one clock, time: a short delay
 * below zero, the flight, then a wait until the last particles are gone, after which the object
 * switches itself off and can be burnt again.
 */
using System.Numerics;
using Noxa.Assets;
using Noxa.Ui;

namespace Noxa.Switcher.View;

/// <summary>
/// A burning star that shoots along its line to the edge of the board, with sparks over the three rows that it gilds. In between it sleeps.
/// </summary>
public sealed class LineFire : Component
{
    /// <summary>As fast as the gold that follows it.</summary>
    private const float SecondsPerCell = 0.083333336f;

    private const float KindleSeconds = 0.08f;
    private const float StarFacesUp = 45;
    private const float StarSize = 0.62f;
    private const float StarSpin = 6;
    private const float Flicker = 40;

    private static readonly Shower Trail = new(
        new ParticleEffect
        {
            Loops = true,
            Rate = 90,
            Lifetime = new Between(0.25f, 0.6f),
            Radii = new Vector2(0.12f, 0.85f),
            Direction = new Between(140, 220),
            Speed = new Between(0.2f, 1.6f),
            Size = new Between(0.14f, 0.42f),
            Angle = new Between(0, 360),
            Spin = new Between(-240, 240),
            Sizes = [0.4f, 1, 0],
            Colors = [Color.White, Tints.Gold, Tints.Amber.WithAlpha(0)],
            StaysBehind = true,
        },
        Pictures.Effects.Star, Pictures.Effects.Spark, Pictures.Effects.Spark);

    private static readonly Shower Glow = new(
        new ParticleEffect
        {
            Loops = true,
            Rate = 20,
            Lifetime = new Between(0.2f, 0.34f),
            Radii = new Vector2(0.1f, 0.5f),
            Speed = 0,
            Size = new Between(1.6f, 2.2f),
            Sizes = [0.6f, 1, 0.8f],
            Colors = [Tints.Gold.WithAlpha(0.42f), Tints.Amber.WithAlpha(0.3f), Tints.Ember.WithAlpha(0)],
            StaysBehind = true,
        },
        Pictures.Effects.Glow)
    { IsLight = true };

    private SceneObject star = null!;
    private ParticleSystem[] trails = [];
    private float speed;
    /// <summary>
    /// Seconds since the star set out; negative while it kindles.
    /// </summary>
    private float time;
    private float burningSeconds;

    /// <param name="degrees">Where to: 0 is to the right, 90 up.</param>
    public static LineFire Make(string name, float degrees)
    {
        var fire = new SceneObject(name).Add<LineFire>();
        fire.Transform.LocalRotation = degrees;
        // A multiple of 180 degrees runs along a row and is measured in cell widths, 90 and 270 in
        // cell heights. Either way a cell takes the same time, even if cells aren't square.
        fire.speed = (degrees % 180 == 0 ? BoardSpace.CellWidth : BoardSpace.CellHeight) / SecondsPerCell;
        var picture = new SceneObject("Picture").With<SpriteRenderer>(it =>
            (it.Sprite, it.SortingLayer, it.SortingOrder) = (Art.Find(Pictures.Elements.StrongStellarFieldStar), Layers.Effects, 2));
        picture.Transform.LocalScale = new Vector3(StarSize, StarSize, 1);
        // Turns the picture back so that it faces along X. It sits inside the star because Move
        // overwrites the star's own rotation in each step.
        picture.Transform.LocalRotation = -StarFacesUp;
        var (glow, sparks) = (new SceneObject("Glow"), new SceneObject("Sparks"));
        fire.trails = [Glow.AddTo(glow, plays: false), Trail.AddTo(sparks, plays: false)];
        fire.trails[1].SortingOrder = 1;
        fire.star = new SceneObject("Star").Containing(picture);
        // The showers lie beside the star and not in it, so they can fade out after the star has
        // been switched off.
        fire.SceneObject.Containing(glow, sparks, fire.star);
        fire.SceneObject.Active = false;
        return fire;
    }

    /// <param name="cells">How many lie between its own and the edge.</param>
    public void Burn(int cells)
    {
        time = -KindleSeconds;
        // The half cell leads from the middle of its own cell to the outer rim of the last one: 3
        // cells give 3.5 × 0.0833, about 0.29 seconds. With 0 cells it still burns to the rim of
        // its own.
        burningSeconds = (cells + 0.5f) * SecondsPerCell;
        star.Active = false;
        SceneObject.Active = true;
    }

    protected override void Update()
    {
        time += Time.DeltaTime;
        // False both before the start and after the end. The sleep check below asks for time above
        // 0 as well, or showers that haven't begun could end the fire during its delay.
        bool burns = time >= 0 && time < burningSeconds;
        // The star's active state remembers the last phase, so the showers are started and stopped
        // once per change and not in each frame.
        if (burns != star.Active) Switch(burns);
        if (burns) Move();
        else if (time > 0 && Array.TrueForAll(trails, trail => trail.IsFinished)) SceneObject.Active = false;
    }

    private void Switch(bool burns)
    {
        star.Active = burns;
        foreach (var trail in trails)
        {
            if (burns) trail.Play();
            else trail.Stop();
        }
    }

    private void Move()
    {
        var place = new Vector3(time * speed, 0, 0);
        star.Transform.LocalPosition = place;
        // Swings up to 6 degrees to either side of the line.
        star.Transform.LocalRotation = MathF.Sin(time * Flicker) * StarSpin;
        foreach (var trail in trails) trail.Transform.LocalPosition = place;
    }
}
