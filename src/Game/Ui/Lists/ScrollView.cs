using System.Numerics;

namespace Noxa;

/// <summary>
/// A list of any length that needs only a few entries: what leaves it at one end comes back at the other with the next id. It can also
/// let an entry travel to another place before the player's eyes.
/// </summary>
public sealed partial class ScrollView : Component
{
    private const float NearStart = 0.125f, NearEnd = 0.875f;

    /// <summary>Upper or left one first.</summary>
    private readonly LinkedList<IScrollListElement> currentVisible = new();

    private ElementLoaded? OnLoaded;

    /// <param name="element">The entry to fill.</param>
    /// <param name="id">What it shows from now on.</param>
    /// <param name="reload">Always true: it showed something else before.</param>
    public delegate void ElementLoaded(IScrollListElement element, int id, bool reload);

    public ScrollArea ScrollRect = null!;

    public int MaxId { get; private set; }

    /// <summary>How many entries there are.</summary>
    public int DefaultVisible { get; private set; } = 1;

    /// <summary>Ids grow downwards or to the right; otherwise upwards or to the left.</summary>
    public bool Reverse { get; private set; }

    public RectTransform Content => ScrollRect.Content!;

    public int Capacity => DefaultVisible;

    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>How much the id changes from an entry to the one below or to the right of it.</summary>
    private int IdStep => Reverse ? 1 : -1;

    /// <summary>Where an entry is in a range of ids: 1 at the first, 0 at the last.</summary>
    public static float GetNormalizedPosition(int first, int last, int current) => (float)(last - current) / (last - first);

    /// <param name="defaultVisible">How many entries will be added: enough to fill the window and some more.</param>
    /// <param name="maxId">How many ids there are, from 0.</param>
    /// <param name="onLoaded">Fills an entry.</param>
    /// <param name="onSwapped">Two ids have changed places.</param>
    /// <param name="onCompleted">A travelling entry has arrived.</param>
    /// <param name="reverse">Ids grow downwards.</param>
    public void Initialize(
        int defaultVisible, int maxId, ElementLoaded? onLoaded, Action<int, int>? onSwapped, System.Action? onCompleted, bool reverse)
    {
        (DefaultVisible, MaxId, OnLoaded, OnSwapped, OnCompleted, Reverse) =
            (defaultVisible, maxId, onLoaded, onSwapped, onCompleted, reverse);
        currentVisible.Clear();
    }

    /// <summary>Entries are added from top to bottom.</summary>
    public void Add(IScrollListElement element) => currentVisible.AddLast(element);

    /// <summary>−1 in an empty list.</summary>
    public int GetFirstId() => currentVisible.First?.Value.GetId() ?? -1;

    public int GetLastId() => currentVisible.Last?.Value.GetId() ?? -1;

    /// <param name="v">0 for the lower end, 1 for the upper one.</param>
    public void SetScroll(float v)
    {
        // Entries that were only just added have no height yet.
        Layout.RebuildNow(RectTransform);
        ScrollTo(v);
    }

    /// <summary>Brings an entry as near to the middle as the list's ends allow.</summary>
    /// <param name="id">One of the entries that were added.</param>
    /// <param name="inView">How many entries fill the window.</param>
    public void ScrollToCurrent(int id, int inView)
    {
        int below = Math.Abs(id - GetLastId()), hidden = currentVisible.Count - inView;
        SetScroll(hidden > 0 ? (below - (inView - 1) / 2f) / hidden : 0);
    }

    protected override void Awake()
    {
        ScrollRect ??= GetComponent<ScrollArea>()!;
        CanvasGroup = GetComponent<CanvasGroup>();
    }

    protected override void Update()
    {
        if (isSwapping || currentVisible.Count < DefaultVisible || DefaultVisible == 0) return;
        if (ScrollRect.Vertical) Recycle(1 - ScrollRect.VerticalNormalizedPosition, new Vector2(0, 1));
        if (ScrollRect.Horizontal) Recycle(ScrollRect.HorizontalNormalizedPosition, new Vector2(-1, 0));
    }

    /// <param name="position">0 at the list's beginning, 1 at its end.</param>
    /// <param name="backwards">Where the content goes when an entry is put before it.</param>
    private void Recycle(float position, Vector2 backwards)
    {
        var (first, last) = (currentVisible.First!.Value, currentVisible.Last!.Value);
        if (position <= NearStart && IsSeen(first))
        {
            if (MoveTo(last, first.GetId() - IdStep, toStart: true)) ScrollRect.Rebase(backwards * LengthOf(last));
        }
        else if (position >= NearEnd && IsSeen(last))
        {
            if (MoveTo(first, last.GetId() + IdStep, toStart: false)) ScrollRect.Rebase(-backwards * LengthOf(first));
        }
    }

    private bool MoveTo(IScrollListElement element, int id, bool toStart)
    {
        if (!IsId(id)) return false;
        currentVisible.Remove(element);
        if (toStart)
        {
            currentVisible.AddFirst(element);
            element.GetTransfrom().SetAsFirstSibling();
        }
        else
        {
            currentVisible.AddLast(element);
            element.GetTransfrom().SetAsLastSibling();
        }
        OnLoaded?.Invoke(element, id, true);
        hasRecycled = true;
        return true;
    }

    private float LengthOf(IScrollListElement element)
    {
        var size = element.GetTransfrom().Size;
        return (ScrollRect.Vertical ? size.Y : size.X) + (Content.GetComponent<Engine.Stack>()?.Gap ?? 0);
    }

    private bool IsSeen(IScrollListElement element)
    {
        var entry = element.GetTransfrom();
        return entry.Rect.Transform(entry.WorldMatrix * ScrollRect.Viewport.InverseMatrix).Overlaps(ScrollRect.Viewport.Rect);
    }
}
