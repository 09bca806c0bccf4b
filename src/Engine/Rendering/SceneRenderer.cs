namespace Noxa.Engine;

/// <summary>Fills the draw list of each frame: every camera from the lowest up, and all that it sees.</summary>
public sealed class SceneRenderer
{
    private readonly ActiveList<Camera> running;
    private readonly ActiveList<DrawnComponent> drawn;
    private readonly List<Camera> cameras = [];
    private DrawList before = new();

    public SceneRenderer(World world)
    {
        (running, drawn) = (world.Track<Camera>(), world.Track<DrawnComponent>());
        world.OnPhase(FramePhase.Render, Fill);
    }

    public DrawList List { get; private set; } = new();

    /// <summary>This frame shows something else than the one before.</summary>
    public bool HasChanged { get; private set; }

    public Color BackgroundColor => cameras.Count > 0 ? cameras[0].BackgroundColor : Color.Black;

    private void Fill()
    {
        cameras.Clear();
        foreach (var camera in running) cameras.Add(camera);
        cameras.Sort(static (a, b) => (a.Depth, a.InstanceId).CompareTo((b.Depth, b.InstanceId)));
        (List, before) = (before, List);
        List.Clear();
        foreach (var camera in cameras) Draw(camera);
        if (cameras.Count == 0) Draw(null);
        List.Arrange();
        HasChanged = !List.LooksLike(before);
    }

    private void Draw(Camera? camera)
    {
        List.BeginPass(camera?.ToStage ?? Camera.WithoutCamera);
        foreach (var thing in drawn) thing.Draw(List, camera);
    }
}
