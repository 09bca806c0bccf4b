/*
 * Gives kinds of elements their hit sound, break sound and flying pieces, all read from the
 * "materials" data. The table is built at the first lookup and kept; one entry there serves all
 * the kinds it lists. Views call Hit through Of, which may give null, while Break takes the view
 * and does the lookup itself, so that kinds without a fabric still leave dust. Voices.Prefetch
 * loads the clips ahead of their use.
 */
using System.Numerics;
using Noxa.Assets;
using Noxa.Ui;

namespace Noxa.Switcher.View;

/// <summary>What an element is made of: heard when it is hit and when it breaks, and seen in what flies off.</summary>
internal sealed class Fabric
{
    private static readonly Lazy<Dictionary<ElementType, Fabric>> Known = new(Read);

    /// <summary>
    /// Shared by all kinds without a fabric. It has no gravity and more drag than the pieces below,
    /// so it hangs where it bursts while they fall.
    /// </summary>
    private static readonly Shower Dust = new(
        new ParticleEffect
        {
            Burst = 7,
            Duration = 0.05f,
            Lifetime = new Between(0.3f, 0.55f),
            Radii = new Vector2(0.16f),
            Speed = new Between(0.5f, 1.5f),
            Drag = 3,
            Size = new Between(0.2f, 0.42f),
            Angle = new Between(0, 360),
            Spin = new Between(-120, 120),
            Sizes = [0.5f, 1, 0.7f],
            Colors = [Color.White.WithAlpha(0.9f), Color.White.WithAlpha(0.7f), Color.White.WithAlpha(0)],
        },
        Pictures.Effects.Dust, Pictures.Effects.Spark);

    private readonly string hit;
    private readonly string end;
    private readonly Shower pieces;

    private Fabric(JsonNode entry)
    {
        (hit, end) = (entry["hit"].AsText, entry["end"].AsText);
        // One colour from the data gives three tints: itself, 40% of the way to white, and 15% of
        // the way to black.
        var colour = Color.Parse(entry["colour"].AsText);
        pieces = new Shower(
            new ParticleEffect
            {
                Burst = 9,
                Duration = 0.05f,
                Lifetime = new Between(0.35f, 0.7f),
                Radii = new Vector2(0.16f),
                Speed = new Between(1, 2.8f),
                Gravity = new Vector2(0, -6),
                Drag = 1.6f,
                Size = new Between(0.2f, 0.42f),
                Angle = new Between(0, 360),
                Spin = new Between(-420, 420),
                Sizes = [0.7f, 1, 0.6f],
                Colors = [Color.White, Color.White, Color.White.WithAlpha(0)],
                Tints = [colour, Color.Lerp(colour, Color.White, 0.4f), Color.Lerp(colour, Color.Black, 0.15f)],
            },
            entry["pieces"].AsText);
    }

    /// <summary>Null for soft ones, which only leave dust.</summary>
    public static Fabric? Of(ElementType type) => Known.Value.GetValueOrDefault(type);

    public void Prefetch()
    {
        AudioClip.Named(hit).Prefetch();
        AudioClip.Named(end).Prefetch();
    }

    public void Hit(ElementView view) => view.PlayAudioClip(AudioClip.Named(hit));

    /// <summary>
    /// Static, since there may be no fabric to call it on: such a view makes no sound here and
    /// bursts into Dust.
    /// </summary>
    public static void Break(ElementView view)
    {
        var fabric = Of(view.Kind);
        if (fabric is not null) view.PlayAudioClip(AudioClip.Named(fabric.end));
        // Bursts on the parent at the view's place, so that the shower doesn't hang on the
        // breaking view. A view without a parent sheds nothing.
        if (view.Transform.Parent is { } board) (fabric?.pieces ?? Dust).Burst(board, view.Transform.LocalPosition);
    }

    private static Dictionary<ElementType, Fabric> Read()
    {
        var found = new Dictionary<ElementType, Fabric>();
        foreach (var (_, entry) in DataFile.Read("materials").Members)
        {
            var fabric = new Fabric(entry);
            // Kinds are parted by single spaces and matched by exact name. An unknown kind throws
            // in Parse and one listed twice throws in Add; Lazy keeps that exception, so every
            // later lookup would throw as well.
            foreach (string kind in entry["kinds"].AsText.Split(' ')) found.Add(Enum.Parse<ElementType>(kind), fabric);
        }
        return found;
    }
}
