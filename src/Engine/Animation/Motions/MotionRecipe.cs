namespace Noxa.Engine;

/// <summary>A motion as written, before it is fitted to a drawing's parts.</summary>
internal sealed class MotionRecipe(string[] names, float duration)
{
    public string[] Names => names;

    public float Duration => duration;

    public int Times { get; set; } = 1;

    public float Blend { get; set; } = Motion.DefaultBlend;

    /// <summary>The motion whose tracks this one begins with, or none.</summary>
    public string? Like { get; set; }

    /// <summary>Of each list, one part must be there.</summary>
    public List<string[]> Needs { get; } = [];

    /// <summary>None of these may be there.</summary>
    public List<string> Avoids { get; } = [];

    public List<MotionLine> Lines { get; } = [];

    public List<MotionCue> Cues { get; } = [];

    public bool Fits(PuppetData puppet) =>
        Needs.TrueForAll(any => any.Any(puppet.Is)) && !Avoids.Exists(puppet.Is);
}
