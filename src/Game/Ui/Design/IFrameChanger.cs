namespace Noxa.Design;

/// <summary>Holds several variants of something, of which one is shown. Frames are counted from 1.</summary>
public interface IFrameChanger
{
    /// <summary>Shows the current frame; until then a change isn't seen.</summary>
    void UpdateVisibility();

    int FramesCount { get; set; }

    int Current { get; set; }
}

/// <summary>Variants that can be chosen by name, whatever its case.</summary>
public interface ILabeledFrames : IFrameChanger
{
    string? CurrentLabel { get; set; }

    IReadOnlyList<string> Frames();

    bool HasFrame(string frame);

    /// <summary>−1 for a name that isn't there.</summary>
    int GetFrameNumber(string frame);

    string? GetFrameName(int frameNumber);
}
