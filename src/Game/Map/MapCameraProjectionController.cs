using System.Numerics;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// Lets the map's camera show the same share of the strip's width in any window. What a wide window shows beside the stage doesn't count;
/// a high one shows more of the road.
/// </summary>
public sealed class MapCameraProjectionController : Component
{
    private const float ShownShare = 0.7f;
    private const float XOffset = 0.5f;
    private const float Depth = -10;
    private const float SmallestChange = 0.01f;
    private const float SmallestSize = 0.1f;

    /// <summary>Seconds between two looks at the window's shape.</summary>
    public float CheckInterval = 0.5f;

    /// <summary>The episodes below it decide how wide the strip is.</summary>
    public Transform EpisodesRoot = null!;

    private Camera MyCamera = null!;
    private float CheckTimeout;
    private float LastScreenRatio;
    private float DesiredWidth;

    /// <summary>Told half the height that is seen now.</summary>
    public event Action<float>? OnProjectionChanged;

    private static float ScreenRatio => Screen.Width / Screen.Visible.Height;

    /// <summary>The nearest place to x at which something of that width is seen whole.</summary>
    public static float KeepInView(float x, float width)
    {
        float reach = (EpisodeLayouts.Land.Width * ShownShare - width) / 2;
        return Math.Clamp(x, XOffset - reach, XOffset + reach);
    }

    public float GetOrthographicCameraSize() => DesiredWidth / 2 / ScreenRatio;

    public void UpdateCameraProjectionSize()
    {
        float size = GetOrthographicCameraSize();
        if (Math.Abs(size) < SmallestSize) Logger.Log($"Setting map camera orthographicSize: {size}");
        // The camera counts the stage's height alone.
        MyCamera.OrthographicSize = size * Screen.Height / Screen.Visible.Height;
        Transform.LocalPosition = new Vector3(XOffset, size, Depth);
        OnProjectionChanged?.Invoke(size);
    }

    protected override void Awake()
    {
        float left = 0, right = 0;
        foreach (var episode in EpisodesRoot.SceneObject.GetComponentsInChildren<MapEpisodeAsyncLoader>())
            (left, right) = (Math.Min(left, episode.Box.X), Math.Max(right, episode.Box.Right));
        DesiredWidth = ShownShare * (right - left);
        MyCamera = GetComponent<Camera>()!;
        UpdateCameraProjectionSize();
    }

    protected override void Start() => (CheckTimeout, LastScreenRatio) = (CheckInterval, ScreenRatio);

    protected override void Update()
    {
        CheckTimeout -= Time.SmoothDeltaTime;
        if (CheckTimeout > 0) return;
        CheckTimeout = CheckInterval;
        // While something else is open, the change waits.
        if (Flow.instance is { IsBusy: true }) return;
        if (Math.Abs(ScreenRatio - LastScreenRatio) > SmallestChange)
        {
            Logger.Log($"Orientation changed: last ratio: {LastScreenRatio}, new ratio: {ScreenRatio}");
            UpdateCameraProjectionSize();
        }
        LastScreenRatio = ScreenRatio;
    }
}
