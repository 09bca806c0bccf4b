using System.Collections;

namespace Noxa;

/// <summary>Runs stepped routines for those who are no component themselves.</summary>
public interface IRoutineHost
{
    Routine HostRoutine(IEnumerator routine);
}
