using System.Diagnostics.CodeAnalysis;

namespace Noxa.Engine;

/// <summary>Where the window, or a test in its place, puts what happened, and where the frame takes it from.</summary>
public sealed class InputQueue
{
    private readonly Queue<InputEvent> events = new();

    public int Count => events.Count;

    public void Add(in InputEvent happened) => events.Enqueue(happened);

    public bool TryTake([MaybeNullWhen(false)] out InputEvent happened) => events.TryDequeue(out happened);
}
