/*
 * Appends the object's name and the callback to Log, which a test replaces with its own list so
 * that several objects write into one order.
 */
using Noxa.Engine;

namespace Noxa.Tests;

/// <summary>Writes down every call of its life.</summary>
internal sealed class Recorder : Component
{
    public List<string> Log = [];
    public SceneObject? Friend;
    public Action? Clicked;
    public int Clicks;

    public void Click() => Clicks++;

    protected override void Awake() => Note("awake");

    protected override void OnEnable() => Note("enable");

    protected override void Start() => Note("start");

    protected override void Update() => Note("update");

    protected override void LateUpdate() => Note("late");

    protected override void OnDisable() => Note("disable");

    protected override void OnDestroy() => Note("destroy");

    /// <summary>
    /// Nothing is put between the two, hence names such as "a " with a blank.
    /// </summary>
    private void Note(string call) => Log.Add(Name + call);
}
