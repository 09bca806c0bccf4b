namespace Noxa.Engine;

/// <summary>
/// Everything that lives while the game runs, and the order of a frame: input, starts, updates, routines, animation, late updates,
/// destruction, layout, drawing, frame ends. Whoever hosts the game calls <see cref="Step"/>; there is one world at a time.
/// </summary>
public sealed class World : IDisposable
{
    private readonly ActiveList<Component> updating = new();
    private readonly ActiveList<Component> lateUpdating = new();
    private readonly ActiveList<Component> applicationAware = new();
    private readonly Dictionary<Type, IActiveList> tracked = [];
    private readonly Dictionary<Type, IActiveList[]> listsOfType = [];
    private readonly List<Component> starting = [];
    private readonly List<EngineObject> doomed = [];
    private readonly List<Action>[] systems = [.. Enum.GetValues<FramePhase>().Select(_ => new List<Action>())];

    public World()
    {
        if (Running is not null) throw new InvalidOperationException("Another world is running: dispose it first.");
        Running = this;
        Time.Reset();
    }

    public static World? Running { get; private set; }

    public static World Current => Running ?? throw new InvalidOperationException("No world is running.");

    /// <summary>The game is being closed: what breaks off now needs no report.</summary>
    public bool IsEnding { get; private set; }

    public SceneManager Scenes { get; } = new();

    public RoutineRunner Routines { get; } = new();

    /// <summary>Hooks a system of the engine into every frame.</summary>
    public void OnPhase(FramePhase phase, Action step) => systems[(int)phase].Add(step);

    /// <summary>The running components that are a <typeparamref name="T"/>, kept up to date from now on.</summary>
    public ActiveList<T> Track<T>() where T : class
    {
        if (tracked.TryGetValue(typeof(T), out var known)) return (ActiveList<T>)known;
        var list = new ActiveList<T>();
        tracked[typeof(T)] = list;
        listsOfType.Clear();
        foreach (var scene in Scenes.Loaded.Append(Scenes.Kept).Append(Scenes.Active).Distinct())
            foreach (var root in scene.Roots)
                foreach (var component in root.SceneObject.GetComponentsInChildren<Component>(includeInactive: true))
                    if (component.IsRunning) ((IActiveList)list).Add(component);
        return list;
    }

    public void Step(double realSeconds)
    {
        Time.Advance(realSeconds);
        Scenes.Step();
        Run(FramePhase.Input);
        StartNewcomers();
        for (int i = 0; i < updating.Count; i++)
            if (updating[i] is { IsDestroyed: false } component)
            {
                if (component.HasStarted) component.RunUpdate();
            }
        Routines.StepAll(atFrameEnd: false);
        Run(FramePhase.Animation);
        for (int i = 0; i < lateUpdating.Count; i++)
            if (lateUpdating[i] is { IsDestroyed: false, HasStarted: true } component) component.RunLateUpdate();
        DestroyDoomed();
        updating.Tidy();
        lateUpdating.Tidy();
        applicationAware.Tidy();
        foreach (var list in tracked.Values) list.Tidy();
        Run(FramePhase.Layout);
        Run(FramePhase.Render);
        Routines.StepAll(atFrameEnd: true);
    }

    public void Pause(bool paused)
    {
        for (int i = 0; i < applicationAware.Count; i++) applicationAware[i]?.RunPause(paused);
    }

    /// <summary>Called in each frame, and now and then while the window is hidden and no frames run.</summary>
    public event Action? Watching;

    public bool HasFocus { get; private set; } = true;

    internal void Watch() => Watching?.Invoke();

    public void Focus(bool focused)
    {
        HasFocus = focused;
        for (int i = 0; i < applicationAware.Count; i++) applicationAware[i]?.RunFocus(focused);
    }

    /// <summary>Tells every component that the game ends, then ends it.</summary>
    public void Dispose()
    {
        if (!ReferenceEquals(Running, this)) return;
        IsEnding = true;
        for (int i = 0; i < applicationAware.Count; i++) applicationAware[i]?.RunQuit();
        Routines.StopAll();
        Scenes.Clear();
        DestroyDoomed();
        Running = null;
    }

    internal void Register(Component component)
    {
        var traits = ComponentTraits.Of(component.GetType());
        if (!component.HasStarted) starting.Add(component);
        if (traits.Update) ((IActiveList)updating).Add(component);
        if (traits.LateUpdate) ((IActiveList)lateUpdating).Add(component);
        if (traits.Application) ((IActiveList)applicationAware).Add(component);
        foreach (var list in ListsFor(component.GetType())) list.Add(component);
    }

    internal void Unregister(Component component)
    {
        ((IActiveList)updating).Remove(component);
        ((IActiveList)lateUpdating).Remove(component);
        ((IActiveList)applicationAware).Remove(component);
        foreach (var list in ListsFor(component.GetType())) list.Remove(component);
    }

    internal void DestroyLater(EngineObject thing) => doomed.Add(thing);

    private void Run(FramePhase phase)
    {
        foreach (var system in systems[(int)phase])
        {
            try
            {
                system();
            }
            catch (Exception error)
            {
                Logger.LogException(error);
            }
        }
    }

    private void StartNewcomers()
    {
        // A start may wake others: they start in the same frame, after those who waited before them.
        for (int i = 0; i < starting.Count; i++)
            if (!starting[i].IsDestroyed) starting[i].RunStart();
        starting.Clear();
    }

    private void DestroyDoomed()
    {
        // What is destroyed may destroy more.
        for (int i = 0; i < doomed.Count; i++)
        {
            if (doomed[i] is SceneObject sceneObject) sceneObject.FinishDestroy();
            else if (doomed[i] is Component component) component.RunDestroy();
        }
        doomed.Clear();
    }

    private IActiveList[] ListsFor(Type type) => listsOfType.TryGetValue(type, out var lists) ? lists : listsOfType[type] = FindLists(type);

    private IActiveList[] FindLists(Type type) =>
        [.. tracked.Where(entry => entry.Key.IsAssignableFrom(type)).Select(entry => entry.Value)];
}
