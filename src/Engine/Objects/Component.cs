using System.Collections;

namespace Noxa.Engine;

/// <summary>
/// A part of a scene object. Order of its life: <see cref="Awake"/> when the object is first active, <see cref="OnEnable"/>,
/// <see cref="Start"/> before its first <see cref="Update"/>, <see cref="OnDisable"/>, <see cref="OnDestroy"/>.
/// </summary>
public abstract class Component : EngineObject
{
    private bool enabled = true;
    private bool awake;
    private Action? whenDisabled, whenDestroyed;

    public SceneObject SceneObject
    {
        get;
        internal set
        {
            field = value;
            Transform = value.Transform;
        }
    } = null!;

    [NotCopied]
    public Transform Transform { get; private set; } = null!;

    public override string Name
    {
        get => SceneObject is { } owner ? owner.Name : "";
        set => SceneObject.Name = value;
    }

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (SceneObject is { ActiveInHierarchy: true }) RefreshRunning();
        }
    }

    /// <summary>Enabled on an active object, between <see cref="OnEnable"/> and <see cref="OnDisable"/>.</summary>
    [NotCopied]
    public bool IsRunning { get; private set; }

    internal bool HasStarted { get; private set; }

    /// <summary>Runs the routine at once up to its first wait; it ends with its object's deactivation or destruction.</summary>
    public Routine StartRoutine(IEnumerator steps) => World.Current.Routines.Start(this, steps);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopAllRoutines() => World.Current.Routines.StopAllOf(this);

    public T? GetComponent<T>() where T : class => SceneObject.GetComponent<T>();

    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class =>
        SceneObject.GetComponentInChildren<T>(includeInactive);

    public T? GetComponentInParent<T>() where T : class => SceneObject.GetComponentInParent<T>();

    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class =>
        SceneObject.GetComponentsInChildren<T>(includeInactive);

    /// <summary>
    /// Undoes a subscription when the component is next disabled. It stands beside the subscription, so neither an override nor a field for
    /// the publisher is needed.
    /// </summary>
    protected void UntilDisabled(Action undo) => whenDisabled += undo;

    /// <summary>As <see cref="UntilDisabled"/>, for what the component hears while it is switched off, too.</summary>
    protected void UntilDestroyed(Action undo) => whenDestroyed += undo;

    protected virtual void Awake()
    {
    }

    protected virtual void OnEnable()
    {
    }

    protected virtual void Start()
    {
    }

    protected virtual void Update()
    {
    }

    protected virtual void LateUpdate()
    {
    }

    protected virtual void OnDisable()
    {
    }

    protected virtual void OnDestroy()
    {
    }

    protected virtual void OnPause(bool paused)
    {
    }

    protected virtual void OnFocus(bool focused)
    {
    }

    protected virtual void OnQuit()
    {
    }

    /// <summary>Brings the component in step with its object: called whenever either is switched on or off.</summary>
    internal void RefreshRunning()
    {
        if (IsDestroyed && !IsRunning) return;
        if (SceneObject.ActiveInHierarchy && !awake)
        {
            awake = true;
            Guard(static component => component.Awake());
        }
        bool run = awake && enabled && SceneObject.ActiveInHierarchy && !IsDestroyed;
        if (run == IsRunning) return;
        IsRunning = run;
        if (run)
        {
            World.Current.Register(this);
            Guard(static component => component.OnEnable());
        }
        else
        {
            World.Current.Unregister(this);
            Guard(static component => component.OnDisable());
            Guard(static component => Interlocked.Exchange(ref component.whenDisabled, null)?.Invoke());
        }
    }

    internal void RunStart()
    {
        if (HasStarted || !IsRunning) return;
        HasStarted = true;
        Guard(static component => component.Start());
    }

    internal void RunUpdate() => Guard(static component => component.Update());

    internal void RunLateUpdate() => Guard(static component => component.LateUpdate());

    internal void RunPause(bool paused) =>
        Guard(paused ? static component => component.OnPause(true) : static component => component.OnPause(false));

    internal void RunFocus(bool focused) =>
        Guard(focused ? static component => component.OnFocus(true) : static component => component.OnFocus(false));

    internal void RunQuit() => Guard(static component => component.OnQuit());

    internal void RunDestroy()
    {
        IsDestroyed = true;
        if (IsRunning) RefreshRunning();
        if (awake) Guard(static component => component.OnDestroy());
        Guard(static component => Interlocked.Exchange(ref component.whenDestroyed, null)?.Invoke());
    }

    private void Guard(Action<Component> call)
    {
        try
        {
            call(this);
        }
        catch (Exception error)
        {
            Logger.LogException(error, this);
        }
    }
}
