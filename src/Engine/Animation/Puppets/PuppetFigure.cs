using System.Numerics;

namespace Noxa.Engine;

/// <summary>A posed drawing: motions are added one by one, then it settles, and can be drawn any number of times.</summary>
public sealed class PuppetFigure
{
    private readonly PartPose[] pose;
    private readonly PartPose[] rest;
    private readonly PlacedPart[] placed;
    private PartPose[]? former;

    public PuppetFigure(PuppetData data)
    {
        Data = data;
        rest = [.. data.Parts.Select(part => PartPose.Rest(!part.IsHidden))];
        pose = [.. rest];
        placed = new PlacedPart[rest.Length];
        Settle();
    }

    public PuppetData Data { get; }

    internal Span<PartPose> Pose => pose;

    internal ReadOnlySpan<PlacedPart> Placed => placed;

    /// <summary>Back to how the drawing was drawn.</summary>
    public void Rest() => rest.CopyTo(pose, 0);

    /// <summary>Adds a motion on top of what is there; a weight below 1 gives only that much of it.</summary>
    public void Add(Motion motion, float time, float weight = 1) => motion.Apply(pose, time, weight);

    /// <summary>Remembers the pose as it is, for <see cref="Settle"/> to come from.</summary>
    internal void Keep() => pose.CopyTo(former ??= new PartPose[pose.Length], 0);

    /// <summary>Works out where every part is.</summary>
    /// <param name="progress">How far the figure has come from the pose that was kept; 1 is all of the way.</param>
    public void Settle(float progress = 1)
    {
        if (progress < 1 && former is not null)
            for (int i = 0; i < pose.Length; i++) pose[i] = PartPose.Mix(in former[i], in pose[i], progress);
        var parts = Data.Parts;
        for (int i = 0; i < parts.Length; i++)
        {
            ref readonly var own = ref pose[i];
            ref var place = ref placed[i];
            var part = parts[i];
            place.Place = own.ToMatrix(part.Joint, part.Area.Center, Data.Unit);
            (place.Tint, place.Flash, place.Fill, place.IsShown) = (own.Tint, own.Flash, own.Fill, own.IsShown);
            if (part.Parent < 0) continue;
            place.Place *= placed[part.Parent].Place;
            // What only lies on its parent follows the movement; its looks are its own and the whole puppet's.
            ref readonly var around = ref placed[part.IsInner ? part.Parent : Math.Min(part.Parent, PuppetData.Centre)];
            place.Tint *= around.Tint;
            place.Flash = Math.Max(place.Flash, around.Flash);
            place.IsShown &= around.IsShown;
        }
    }

    /// <summary>A piece of the drawing as it is posed now; false when it isn't seen.</summary>
    public bool TryPlace(int piece, out Matrix3x2 place, out Look look)
    {
        ref readonly var part = ref placed[Data.PartOfPiece(piece)];
        place = part.Place;
        look = part.ToLook(in Look.Plain);
        return part.IsSeen;
    }
}
