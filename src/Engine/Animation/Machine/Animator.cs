using System.Numerics;

namespace Noxa.Engine;

/// <summary>
/// A state machine for everything that isn't drawn as a puppet: panels, groups, whole objects. It changes only what its clips name, and
/// leaves a value alone while no clip moves it.
/// </summary>
public sealed class Animator : Component, IAnimated
{
    private readonly Dictionary<string, bool> values = [];
    private readonly List<Binding> bindings = [];
    private AnimatorPlan? bound;
    private AnimatorState? current;
    private float time;

    public AnimatorPlan? Plan { get; set; }

    public float Speed { get; set; } = 1;

    /// <summary>The state that it is in; null before it first ran.</summary>
    public AnimatorState? CurrentState => current;

    /// <summary>Rounds of the clip that have passed since the state began; stays at 1 at the end of a clip that doesn't loop.</summary>
    public float NormalizedTime => current?.Clip is { } clip ? time / clip.Length : 0;

    /// <summary>The clip that plays now; null in a state of rest.</summary>
    public Clip? CurrentClip => current?.Clip;

    /// <summary>Length of the plan's first clip of that name in seconds, or 0.</summary>
    public float ClipLength(string clip)
    {
        if (Plan is not null)
            foreach (var state in Plan.States)
                if (state.Clip is { } found && found.Name == clip) return found.Length;
        return 0;
    }

    public bool HasParameter(string name) => Plan?.Parameters.ContainsKey(name) == true;

    /// <summary>A parameter that the plan doesn't have is ignored.</summary>
    public void SetBool(string name, bool value)
    {
        Bind();
        if (values.ContainsKey(name)) values[name] = value;
    }

    /// <summary>Opens the transitions that wait for it; the first one taken uses it up.</summary>
    public void SetTrigger(string name) => SetBool(name, true);

    public void ResetTrigger(string name) => SetBool(name, false);

    /// <summary>Goes to a state at once, whatever the transitions say.</summary>
    /// <returns>False when the plan has no such state.</returns>
    public bool Play(string state)
    {
        Bind();
        if (bound?.Find(state) is not { } found) return false;
        Enter(found);
        return true;
    }

    /// <summary>Back to the beginning at once: first state, first values, everything where it was when the animator was bound.</summary>
    public void Rebind()
    {
        foreach (var binding in bindings) binding.Restore();
        current = null;
        if (bound is null) return;
        foreach (var (name, value) in bound.Parameters) values[name] = value;
    }

    protected override void OnEnable()
    {
        AnimationClock.Start();
        Bind();
    }

    protected override void OnDisable()
    {
        // Switched off by itself it only pauses; when its object goes, it begins anew.
        if (!SceneObject.ActiveInHierarchy) Rebind();
    }

    void IAnimated.Step(float seconds)
    {
        Bind();
        if (bound is null || bound.States.Count == 0) return;
        seconds *= Speed;
        if (current is null) Enter(bound.States[0]);
        if (!IsRunning || current is null) return;

        bool ends = Advance(seconds, begins: false);
        if (!IsRunning || current is null) return;
        if (FindWay(ends) is { } way)
        {
            Enter(way.Target);
            if (!IsRunning || current != way.Target) return;
            Advance(seconds, begins: true);
        }
        if (current is not null) Show(current.Clip);
    }

    private AnimatorTransition? FindWay(bool ends)
    {
        foreach (var way in bound!.Anywhere.Transitions)
            if (way.Target != current && way.IsOpen(values, ends)) return way;
        foreach (var way in current!.Transitions)
            if (way.IsOpen(values, ends)) return way;
        return null;
    }

    /// <returns>Whether a round of the clip ended; a state of rest is always at its end.</returns>
    private bool Advance(float seconds, bool begins)
    {
        if (current?.Clip is not { } clip) return true;
        float before = time;
        time += seconds;
        if (!clip.Loops)
        {
            time = Math.Min(time, clip.Length);
            clip.Call(this, before, time, begins);
            return time >= clip.Length;
        }
        float round = MathF.Floor(before / clip.Length) * clip.Length, end = round + clip.Length;
        clip.Call(this, before - round, Math.Min(time, end) - round, begins);
        if (time < end) return false;
        clip.Call(this, 0, time - end, begins: true);
        return true;
    }

    private void Enter(AnimatorState state)
    {
        var left = current;
        (current, time) = (state, 0);
        if (left is not null)
            foreach (var behaviour in left.Behaviours) behaviour.OnExit(this);
        foreach (var behaviour in state.Behaviours)
            if (current == state) behaviour.OnEnter(this);
    }

    private void Show(Clip? clip)
    {
        float at = clip is null ? 0 : clip.Loops ? time % clip.Length : time;
        foreach (var binding in bindings) binding.Show(clip, at);
    }

    private void Bind()
    {
        if (bound == Plan) return;
        Rebind();
        bindings.Clear();
        values.Clear();
        bound = Plan;
        if (bound is null) return;
        foreach (var (name, value) in bound.Parameters) values[name] = value;
        foreach (var state in bound.States)
            foreach (var track in state.Clip?.Tracks ?? [])
            {
                var owner = track.Path.Length == 0 ? SceneObject : SceneObject.Find(track.Path);
                if (owner is null || track.Property.Find(owner) is not { } component)
                {
                    Logger.LogWarning($"{Name}: the clip \"{state.Clip!.Name}\" animates \"{track.Path}\", which isn't there.");
                    continue;
                }
                var binding = bindings.Find(known => known.Serves(component, track.Property));
                if (binding is null) bindings.Add(binding = new Binding(component, track.Property));
                binding.Add(state.Clip!, track);
            }
    }

    /// <summary>A property of a component that one or more clips change.</summary>
    private sealed class Binding(object component, IAnimatedProperty property)
    {
        private readonly Dictionary<Clip, ClipTrack> tracks = [];
        private readonly Vector4 rest = property.Read(component);
        private Vector4 shown = property.Read(component);

        public bool Serves(object other, IAnimatedProperty otherProperty) => ReferenceEquals(component, other) && property == otherProperty;

        public void Add(Clip clip, ClipTrack track) => tracks[clip] = track;

        public void Restore() => Write(rest);

        public void Show(Clip? clip, float time) => Write(clip is not null && tracks.TryGetValue(clip, out var track)
            ? track.At(time) + (property.IsRelative ? rest : default)
            : rest);

        private void Write(Vector4 value)
        {
            if (value == shown) return;
            shown = value;
            property.Write(component, value);
        }
    }
}
