/*
 * Keeps the particles of one effect in an array of which the first count entries are alive. Each
 * LateUpdate moves these and closes the gaps of the expired, then SendOut adds new ones for as
 * long as the clock allows; DrawPicture only reads them. Places and speeds are in the emitter's
 * space, or in the world's when the effect stays behind, and ToWorld hides that difference from
 * Bounds and drawing.
 */
using System.Numerics;

namespace Noxa.Engine;

/// <summary>Plays a <see cref="ParticleEffect"/> where it stands.</summary>
public sealed class ParticleSystem : Renderer
{
    private readonly System.Random random;
    private Particle[] particles = [];
    private int count;
    /// <summary>
    /// Seconds into the current round; below zero while the delay still runs.
    /// </summary>
    private float clock;
    /// <summary>
    /// The part of a particle left over between frames. At a rate of 10 and steps of 0.05 seconds
    /// each frame owes a half, so every second one sends a particle.
    /// </summary>
    private float owed;

    public ParticleSystem() => random = new System.Random(InstanceId);

    public ParticleEffect Effect = new();

    /// <summary>Starts by itself whenever it is switched on.</summary>
    public bool PlaysOnEnable = true;

    /// <summary>Takes the place of the effect's own sprites.</summary>
    public Sprite? Sprite;

    /// <summary>Whether it sends out particles.</summary>
    [NotCopied]
    public bool IsPlaying { get; private set; }

    /// <summary>It plays no more, and no particle is left.</summary>
    public bool IsFinished => !IsPlaying && count == 0;

    public int ParticleCount => count;

    public override Rect Bounds
    {
        get
        {
            // With none alive there is no first place for the search to begin from.
            if (count == 0) return default;
            var (low, high) = (particles[0].Place, particles[0].Place);
            for (int i = 1; i < count; i++) (low, high) = (Vector2.Min(low, particles[i].Place), Vector2.Max(high, particles[i].Place));
            return Rect.FromEdges(low.X, low.Y, high.X, high.Y).Transform(ToWorld);
        }
    }

    /// <summary>
    /// Has to match the space in which MakeParticle stored the places: a change of StaysBehind
    /// moves particles already on their way.
    /// </summary>
    private Matrix3x2 ToWorld => Effect.StaysBehind ? Matrix3x2.Identity : Transform.WorldMatrix;

    /// <summary>Starts from the beginning; particles on their way stay.</summary>
    public void Play() => (IsPlaying, clock, owed) = (true, -Effect.Delay, 0);

    /// <summary>Sends out no more.</summary>
    public void Stop(bool removesParticles = false)
    {
        IsPlaying = false;
        // Only the count falls; the array is kept and filled again later.
        if (removesParticles) count = 0;
    }

    protected override void OnEnable()
    {
        if (PlaysOnEnable) Play();
    }

    protected override void OnDisable() => Stop(removesParticles: true);

    protected override void LateUpdate()
    {
        float step = Time.DeltaTime;
        // Old particles move before new ones come, so a new one keeps age 0 and its starting place
        // for this frame.
        MoveParticles(step);
        if (IsPlaying) SendOut(step);
    }

    protected override void DrawPicture(DrawList list, in Look look)
    {
        var toWorld = ToWorld;
        for (int i = 0; i < count; i++)
        {
            ref var particle = ref particles[i];
            float life = particle.Age / particle.Lifetime;
            float size = particle.Size * Blend(Effect.Sizes, life);
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(particle.Angle));
            // Scales and turns the sprite, sets it at the particle's place, and only then goes on
            // to the world.
            var place = new Matrix3x2(cos * size, sin * size, -sin * size, cos * size, particle.Place.X, particle.Place.Y) * toWorld;
            list.Draw(particle.Sprite, place, look with { Tint = look.Tint * particle.Tint * Blend(Effect.Colors, life) });
        }
    }

    private void MoveParticles(float step)
    {
        // An exponential keeps the same share at any frame rate: with a drag of 1, two steps of
        // 0.5 keep as much as one step of 1, about 0.37.
        float kept = MathF.Exp(-Effect.Drag * step);
        int living = 0;
        for (int i = 0; i < count; i++)
        {
            var particle = particles[i];
            particle.Age += step;
            // Leaving out the expired here also keeps age divided by lifetime below 1 for drawing.
            if (particle.Age >= particle.Lifetime) continue;
            particle.Speed = (particle.Speed + Effect.Gravity * step) * kept;
            particle.Place += particle.Speed * step;
            particle.Angle += particle.Spin * step;
            // Survivors close up in their old order. The write index never passes the read index,
            // so no unread particle is lost.
            particles[living++] = particle;
        }
        count = living;
    }

    private void SendOut(float step)
    {
        float before = clock;
        clock += step;
        if (clock < 0) return;
        // The clock stands at or below 0 before a round's first step, after Play as well as after
        // a loop.
        if (before <= 0) Add(Effect.Burst);
        // Only time after the delay counts: from -0.01 a step of 0.03 leads to 0.02, and just 0.02
        // seconds are paid for.
        owed += Effect.Rate * Math.Min(step, clock);
        int due = (int)owed;
        owed -= due;
        Add(due);
        if (clock < Effect.Duration) return;
        // The next round begins at 0, so the delay is not waited for again.
        if (Effect.Loops) clock = 0;
        else IsPlaying = false;
    }

    private void Add(int more)
    {
        // Without a sprite MakeParticle would have nothing to pick from; the particles due are
        // dropped, not saved up.
        if (Sprite is null && Effect.Sprites.Length == 0) return;
        // At least doubles, so that a growing cloud seldom copies its array.
        if (count + more > particles.Length) Array.Resize(ref particles, Math.Max(count + more, particles.Length * 2));
        for (; more > 0; more--) particles[count++] = MakeParticle();
    }

    private Particle MakeParticle()
    {
        // The root spreads particles evenly over the area; without it they would crowd in the
        // middle. A draw of 0.25 gives half the radius, and that inner ellipse is a quarter of the
        // area.
        float around = random.NextSingle() * MathF.Tau, outwards = MathF.Sqrt(random.NextSingle());
        var (sin, cos) = MathF.SinCos(around);
        var place = Effect.Radii * new Vector2(cos, sin) * outwards;
        (sin, cos) = MathF.SinCos(float.DegreesToRadians(Effect.Direction.Pick(random)));
        var speed = new Vector2(cos, sin) * Effect.Speed.Pick(random);
        float size = Effect.Size.Pick(random);
        if (Effect.StaysBehind)
        {
            // Fixed in the world at birth, so later moves of the emitter don't reach it. A speed
            // is turned and scaled, but not shifted.
            var toWorld = Transform.WorldMatrix;
            (place, speed) = (Vector2.Transform(place, toWorld), Vector2.TransformNormal(speed, toWorld));
            size *= Math.Abs(Transform.WorldScale.X);
        }
        // The least lifetime keeps the division by it in DrawPicture from meeting zero.
        return new Particle
        {
            Place = place,
            Speed = speed,
            Size = size,
            Lifetime = Math.Max(Effect.Lifetime.Pick(random), 0.001f),
            Angle = Effect.Angle.Pick(random),
            Spin = Effect.Spin.Pick(random),
            Tint = Effect.Tints[random.Next(Effect.Tints.Length)],
            Sprite = Sprite ?? Effect.Sprites[random.Next(Effect.Sprites.Length)],
        };
    }

    private static float Blend(float[] steps, float part)
    {
        var (from, to, between) = Neighbours(steps.Length, part);
        return float.Lerp(steps[from], steps[to], between);
    }

    private static Color Blend(Color[] steps, float part)
    {
        var (from, to, between) = Neighbours(steps.Length, part);
        return Color.Lerp(steps[from], steps[to], between);
    }

    /// <summary>
    /// Finds the two steps around a share of life from 0 to 1, and how far it lies between them.
    /// Three steps at 0.75 give place 1.5: from 1 to 2, halfway. A single step is its own
    /// neighbour; an empty array has no valid index.
    /// </summary>
    private static (int From, int To, float Between) Neighbours(int length, float part)
    {
        float place = part * (length - 1);
        int from = Math.Min((int)place, length - 1);
        return (from, Math.Min(from + 1, length - 1), place - from);
    }
}
