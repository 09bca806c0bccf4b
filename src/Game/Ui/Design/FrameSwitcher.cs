/*
 * Treats the first TotalFrames children of a holder as frames and activates the one whose position
 * equals CurrentFrame. Changing Current or CurrentLabel only stores a number; UpdateVisibility has
 * to follow before it is seen. Enabling counts the children anew and then refreshes, so an earlier
 * FramesCount is overwritten there.
 */
namespace Noxa.Design;

/// <summary>Shows one child of its holder at a time: by number, counted from 1, or by name.</summary>
public sealed class FrameSwitcher : Component, ILabeledFrames
{
    /// <summary>Its children are the frames; the switcher's own object unless another is set.</summary>
    public SceneObject? FrameHolder;

    public int TotalFrames;

    /// <summary>0 shows nothing.</summary>
    public int CurrentFrame = 1;

    private SceneObject Holder => FrameHolder.IsAlive() ? FrameHolder : SceneObject;

    /// <summary>
    /// Children beyond TotalFrames are neither found by name nor switched, so one added later needs
    /// RefreshTotalFrames first.
    /// </summary>
    private IEnumerable<Transform> Children => Holder.Transform.Children.Take(TotalFrames);

    public int FramesCount
    {
        get => TotalFrames;
        set => TotalFrames = value;
    }

    public int Current
    {
        get => CurrentFrame;
        set => CurrentFrame = value;
    }

    [NotCopied]
    public string? CurrentLabel
    {
        get => GetFrameName(CurrentFrame);
        set
        {
            // An unknown name or null leaves the current frame as it was and logs a warning.
            if (value is not null && GetFrameNumber(value) is > 0 and var number) CurrentFrame = number;
            else Logger.LogWarning($"frame value {value} not found in {SceneObjectUtil.GetFullPath(SceneObject)}");
        }
    }

    public void RefreshTotalFrames() => TotalFrames = Holder.Transform.ChildCount;

    public void UpdateVisibility()
    {
        int frame = 0;
        // With three children and CurrentFrame 2 this gives off, on, off; 0 or 4 turns all three
        // off. The array keeps the loop steady if switching a child alters the holder's children.
        foreach (var child in Children.ToArray()) child.SceneObject.Active = ++frame == CurrentFrame;
    }

    public IReadOnlyList<string> Frames() => [.. Children.Select(child => child.Name.ToLowerInvariant())];

    public bool HasFrame(string frame) => GetFrameNumber(frame) > 0;

    /// <summary>By the name exactly as it is written.</summary>
    public bool ContainsLabel(string label) => Children.Any(child => child.Name == label);

    /// <summary>
    /// Ignores case, and the first of several equal names wins.
    /// </summary>
    public int GetFrameNumber(string frame)
    {
        int number = 0;
        foreach (var child in Children)
        {
            number++;
            if (child.Name.Equals(frame, StringComparison.OrdinalIgnoreCase)) return number;
        }
        return -1;
    }

    /// <summary>
    /// Frames count from 1 but children from 0, so frame 1 is child 0.
    /// </summary>
    public string? GetFrameName(int frameNumber) =>
        frameNumber >= 1 && frameNumber <= TotalFrames ? Holder.Transform.GetChild(frameNumber - 1).Name.ToLowerInvariant() : null;

    /// <summary>
    /// Needs a CurrentFrame of at least 1, as 0 would ask for child −1.
    /// </summary>
    public SceneObject GetCurrentFrameSceneObject() => Holder.Transform.GetChild(CurrentFrame - 1).SceneObject;

    public void Disable() => Holder.Active = false;

    protected override void OnEnable()
    {
        RefreshTotalFrames();
        CurrentFrame = Math.Max(0, CurrentFrame);
        UpdateVisibility();
    }
}
