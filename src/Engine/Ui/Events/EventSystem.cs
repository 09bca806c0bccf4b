using System.Numerics;

namespace Noxa.Engine;

/// <summary>Brings the pointer and the keyboard to the components of all canvases. One works at a time: the first that runs.</summary>
public class EventSystem : Component
{
    private readonly PointerInput pointer = new();
    private readonly KeyboardInput keyboard = new();

    public static EventSystem? Current
    {
        get
        {
            if (World.Running is not { } world) return null;
            foreach (var system in world.Track<EventSystem>()) return system;
            return null;
        }
    }

    /// <summary>Who gets the keyboard.</summary>
    [NotCopied]
    public SceneObject? Selected { get; private set; }

    /// <summary>The selection was made with the keyboard, so the player needs to see it.</summary>
    public bool ShowsSelection { get; internal set; }

    /// <summary>The player is writing: typed characters are wanted.</summary>
    public bool WantsText => Selected.IsAlive() && Selected.GetComponent<ITypingHandler>() is not null;

    /// <summary>Reads the devices; an input module may put another one in its place.</summary>
    [NotCopied]
    public InputSource? Source { get; set; }

    /// <summary>What lies under the pointer is not meant by this press: see <see cref="PointerInput.IsSpent"/>.</summary>
    public bool IsPressSpent => pointer.IsSpent;

    /// <summary>Whether a finger, or with −1 the mouse, is over something that takes it, or was when its click began.</summary>
    public bool IsPointerOverUi(int pointerId = -1)
    {
        if (pointerId < 0) return pointer.Target.IsAlive() || pointer.IsSpent;
        var source = FindSource();
        for (int i = 0; i < source.TouchCount; i++)
            if (source.GetTouch(i) is { } touch && touch.FingerId == pointerId) return Hit(touch.Position) is not null;
        return false;
    }

    /// <summary>The uppermost object that takes the pointer at a place of the stage, or none.</summary>
    public static SceneObject? Hit(Vector2 stagePoint) => CanvasHits.Find(stagePoint)?.SceneObject;

    public void Select(SceneObject? next)
    {
        if (ReferenceEquals(next, Selected)) return;
        var former = Selected;
        Selected = next;
        if (former.IsAlive()) Events.Send<IDeselectHandler>(former, static handler => handler.OnDeselect());
        if (next.IsAlive()) Events.Send<ISelectHandler>(next, static handler => handler.OnSelect());
    }

    /// <summary>Called once a frame after the devices were read.</summary>
    internal void Process()
    {
        if (!Selected.IsAlive() || !Selected.ActiveInHierarchy) Select(null);
        var source = FindSource();
        pointer.Process(this, source);
        keyboard.Process(this, source);
    }

    protected override void OnDisable()
    {
        pointer.Cancel();
        Select(null);
    }

    private InputSource FindSource()
    {
        if (!Source.IsAlive()) Source = GetComponent<InputSource>() ?? SceneObject.Add<InputSource>();
        return Source;
    }
}
