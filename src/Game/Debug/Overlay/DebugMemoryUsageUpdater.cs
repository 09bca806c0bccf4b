/*
 * Shows memory figures and a smoothed frame rate in an overlay, and feeds a benchmark while one is
 * running. Update measures real time between frames, but rewrites the text only now and then.
 * Whether the overlay is visible is kept in Options: Start waits for them and applies the stored
 * choice, and Show stores a new one.
 */
using System.Collections;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

/// <summary>Shows memory and frame rate, and measures the frame rate on request.</summary>
public sealed class DebugMemoryUsageUpdater : Component
{
    private const int FramesBetweenUpdates = 60, KbPerMb = 1024;
    private const float Smoothing = 0.1f;

    private readonly Text figures = Write("", Lettering.OnViolet with { Size = 18 }).Left();
    private FramesBenchmark? FramesBenchmark;
    private int NextUpdateInFrames;
    private float DeltaTime;
    private double lastFrame;

    public int Fps { get; private set; }

    public bool IsShown => SceneObject.Active;

    public Component Build() =>
        Row(16, figures, DebugVersionDisplayer.Build()).Named("Overlay").Size(700, 24).At(Corner.Bottom, 0, -14).With(this);

    public void Show(bool isShown)
    {
        SceneObject.Active = isShown;
        RememberState();
    }

    public void RememberState() => Options.instance?.ShowDebugMemoryIndicator = SceneObject.ActiveInHierarchy;

    /// <summary>
    /// A new benchmark takes the place of one still running, which then gets no more updates.
    /// </summary>
    public void StartBenchmark(float time, Action<float, float> onBenchmarkCompleted) =>
        FramesBenchmark = new FramesBenchmark(time, onBenchmarkCompleted);

    /// <summary>
    /// Restarts the measurement, so that time spent hidden doesn't count as one very long frame.
    /// </summary>
    protected override void OnEnable() => lastFrame = Time.RealtimeSinceStartup;

    protected override void Start() => StartRoutine(FollowOption());

    protected override void Update()
    {
        // The game's own frame time is cut short, which would hide the worst frames.
        float seconds = (float)(Time.RealtimeSinceStartup - lastFrame);
        lastFrame = Time.RealtimeSinceStartup;
        // Guards the division below against a frame time of zero.
        if (seconds <= 0) return;
        // The first frame sets the value; later ones move it by a tenth of the difference. After a
        // steady 0.02 s, a frame of 0.12 s gives 0.03 s, so about 50 FPS drops to 33.
        DeltaTime = DeltaTime == 0 ? seconds : DeltaTime + (seconds - DeltaTime) * Smoothing;
        Fps = (int)(1 / DeltaTime);
        if (FramesBenchmark?.IsCompleted() == false) FramesBenchmark.Update(Time.DeltaTime, Fps);
        // The counter starts at 0, so the first measured frame writes the text, and after that
        // every 60th does.
        if (--NextUpdateInFrames > 0) return;
        NextUpdateInFrames = FramesBetweenUpdates;
        figures.Value = $"C: ~{MemoryUtil.GetMemoryUsedKb() / KbPerMb}M  H: {MemoryUtil.GetMemoryHighWatermarkKb() / KbPerMb}M  "
            + $"T: {MemoryUtil.GetTotalMemoryKb() / KbPerMb}M  Tex: {MemoryUtil.GetEstimatedTextureMemoryUsedKb() / KbPerMb}M  FPS: {Fps}";
    }

    private IEnumerator FollowOption()
    {
        while (Options.instance is null) yield return null;
        SceneObject.Active = Options.instance.ShowDebugMemoryIndicator;
    }
}
