using System.Numerics;

namespace Noxa.Engine;

/// <summary>Makes tracks for the parts that a drawing has; lines for parts that it lacks fall away.</summary>
internal sealed class MotionFitter(PuppetData puppet)
{
    private readonly Dictionary<(int Part, MotionChannel Channel), MotionTrack> tracks = [];

    /// <param name="name">What the motion is called.</param>
    /// <param name="recipes">The recipe, then those that it is like: it replaces their tracks of the same part and property.</param>
    public Motion Fit(string name, IReadOnlyList<MotionRecipe> recipes)
    {
        var recipe = recipes[0];
        for (int i = recipes.Count - 1; i >= 0; i--)
            foreach (var line in recipes[i].Lines) Add(line, recipe.Duration / recipes[i].Duration, recipe.Duration);
        var cues = recipes.SelectMany(each => each.Cues.Select(cue => cue with { Time = cue.Time * recipe.Duration / each.Duration }));
        return new Motion(name, recipe.Duration, [.. tracks.Values], [.. cues.OrderBy(cue => cue.Time)])
        {
            Times = recipe.Times, Blend = recipe.Blend,
        };
    }

    private void Add(MotionLine line, float stretch, float duration)
    {
        int matches = 0;
        foreach (string target in line.Targets)
        {
            if (line.Choices is not null)
            {
                AddFamily(target, line, stretch);
                continue;
            }
            for (int part = 0; part < puppet.Parts.Length; part++)
            {
                if (!PartPattern.Matches(target, puppet.Parts[part].Id)) continue;
                float lag = line.Lag * matches++;
                var keys = line.Keys.Select(key => Late(key with { Time = key.Time * stretch }, lag, duration));
                if (PartPattern.IsMirrored(target)) keys = keys.Select(key => Mirror(key, line.Channel));
                Set(part, line.Channel, keys);
            }
        }
    }

    /// <summary>Of "eyes", "eyes-wide", "eyes-happy"… one is shown at a time; "rest" is the one without an ending.</summary>
    private void AddFamily(string family, MotionLine line, float stretch)
    {
        if (!Array.Exists(line.Choices!, choice => puppet.FindPart(Member(family, choice)) >= 0)) return;
        for (int part = 0; part < puppet.Parts.Length; part++)
        {
            string id = puppet.Parts[part].Id;
            if (id != family && !id.StartsWith(family + "-")) continue;
            int own = Array.FindIndex(line.Choices!, choice => Member(family, choice) == id);
            Set(part, MotionChannel.Show, line.Keys.Select(key =>
                key with { Time = key.Time * stretch, Value = new Vector4((int)key.Value.X == own ? 1 : 0) }));
        }
    }

    private static string Member(string family, string choice) => choice == "rest" ? family : $"{family}-{choice}";

    private void Set(int part, MotionChannel channel, IEnumerable<MotionKey> keys)
    {
        MotionKey[] all = [.. keys];
        // What starts later comes from rest.
        if (all[0].Time > 0) all = [new MotionKey(0, Rest(channel, part)), .. all];
        tracks[(part, channel)] = new MotionTrack(part, channel, all);
    }

    private Vector4 Rest(MotionChannel channel, int part) => channel switch
    {
        MotionChannel.Scale or MotionChannel.Tint or MotionChannel.Alpha => Vector4.One,
        MotionChannel.Show => new Vector4(puppet.Parts[part].IsHidden ? 0 : 1),
        _ => Vector4.Zero,
    };

    /// <summary>The start moves by all of the lag, the end stays.</summary>
    private static MotionKey Late(MotionKey key, float lag, float duration) =>
        key with { Time = key.Time + lag * (1 - key.Time / duration) };

    private static MotionKey Mirror(MotionKey key, MotionChannel channel) =>
        channel is MotionChannel.Move or MotionChannel.Turn or MotionChannel.Spin or MotionChannel.Lean
        ? key with { Value = key.Value with { X = -key.Value.X } }
        : key;
}
