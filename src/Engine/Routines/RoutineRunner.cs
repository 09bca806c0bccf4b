/*
 * Start runs a routine's first step at once and lists it only if it is unfinished. StepAll then
 * resumes listed routines whose wait matches the requested point of the frame. Stopping by host or
 * object leaves finished routines in the list until StepAll drops them, while StopAll empties it
 * at once.
 */
using System.Collections;

namespace Noxa.Engine;

/// <summary>Resumes every routine once a frame, in the order in which they were started.</summary>
public sealed class RoutineRunner
{
    private readonly List<Routine> routines = [];

    internal RoutineRunner()
    {
    }

    internal Routine Start(Component? host, IEnumerator steps)
    {
        var routine = new Routine(host, steps);
        if (host is not null && (!host.IsAlive() || !host.SceneObject.ActiveInHierarchy))
        {
            Logger.LogWarning($"A routine was started on {host.Name}, which is not active: it does not run.", host);
            routine.Stop();
            return routine;
        }
        Step(routine);
        if (!routine.IsDone) routines.Add(routine);
        return routine;
    }

    internal void StepAll(bool atFrameEnd)
    {
        // Routines started during the loop land behind this count; they have had their first step
        // already and wait for a later call.
        int count = routines.Count;
        for (int i = 0; i < count; i++)
            if (routines[i].WaitsForFrameEnd == atFrameEnd && Time.FrameCount >= routines[i].ResumesFrom) Step(routines[i]);
        // Removed only after the loop, so indexes hold when a step stops other routines.
        routines.RemoveAll(static routine => routine.IsDone);
    }

    internal void StopAllOf(Component host)
    {
        for (int i = 0; i < routines.Count; i++)
            if (ReferenceEquals(routines[i].Host, host)) routines[i].Stop();
    }

    internal void StopAllOn(SceneObject sceneObject)
    {
        for (int i = 0; i < routines.Count; i++)
            if (routines[i].Host is { } host && ReferenceEquals(host.SceneObject, sceneObject)) routines[i].Stop();
    }

    internal void StopAll()
    {
        for (int i = 0; i < routines.Count; i++) routines[i].Stop();
        routines.Clear();
    }

    private static void Step(Routine routine)
    {
        routine.Step();
        if (routine is { Fault: { } fault, FaultIsOwn: true }) Logger.LogException(fault, routine.Host);
    }
}
