using System.Collections;

namespace Noxa;

/// <summary>The host whose routines go on through every change of scene.</summary>
public sealed class RoutineHost : Component, IRoutineHost
{
    public static RoutineHost? instance;

    public Routine HostRoutine(IEnumerator routine) => StartRoutine(routine);

    protected override void Awake() => this.Claim(ref instance);
}
