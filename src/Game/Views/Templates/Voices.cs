using Noxa.Ui;

namespace Noxa.Switcher.View;

/// <summary>What each kind of element says at each moment.</summary>
public static class Voices
{
    private const ElementType AllOthers = ElementType.None;

    private static readonly Lazy<Dictionary<(Moment, ElementType), AudioClip[]>> Known = new(Read);

    /// <summary>Null where it keeps quiet.</summary>
    /// <param name="step">Which of several hits it is, counted from 1.</param>
    public static AudioClip? Of(ElementType kind, Moment moment, int step = 1) =>
        Known.Value.TryGetValue((moment, kind), out var clips) || Known.Value.TryGetValue((moment, AllOthers), out clips)
            ? clips[Math.Clamp(step, 1, clips.Length) - 1]
            : null;

    /// <summary>Reads the table now, so that no move has to wait for it.</summary>
    public static void Prepare() => _ = Known.Value;

    /// <summary>Reads all that a kind may say, before it has to say it.</summary>
    public static void Prefetch(ElementType kind)
    {
        foreach (var moment in Enum.GetValues<Moment>())
            foreach (var clip in Known.Value.GetValueOrDefault((moment, kind), [])) clip.Prefetch();
        Fabric.Of(kind)?.Prefetch();
    }

    private static Dictionary<(Moment, ElementType), AudioClip[]> Read()
    {
        var found = new Dictionary<(Moment, ElementType), AudioClip[]>();
        foreach (var (moments, block) in DataFile.Read("voices").Members)
        {
            foreach (var (sounds, kinds) in block.Members)
            {
                var clips = Array.ConvertAll(sounds.Split(' '), AudioClip.Named);
                foreach (string moment in moments.Split(' '))
                    foreach (string kind in kinds.AsText.Split(' '))
                        found.Add(
                            (Enum.Parse<Moment>(moment, ignoreCase: true), kind == "*" ? AllOthers : Enum.Parse<ElementType>(kind)), clips);
            }
        }
        return found;
    }
}
