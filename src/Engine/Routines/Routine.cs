using System.Collections;

namespace Noxa.Engine;

/// <summary>
/// A stepped routine: an enumerator that is resumed once a frame until its waits are over. A nested enumerator that ends without
/// waiting costs no frame; a fault inside ends the outer steps too, after their <c>finally</c> blocks.
/// </summary>
public sealed class Routine : IAsyncOperation
{
    private static readonly object NextFrame = new();

    private readonly Stack<IEnumerator> steps = new();
    private object? waitsFor;
    private bool isStepping;
    private bool stopAsked;

    internal Routine(Component? host, IEnumerator steps)
    {
        Host = host;
        this.steps.Push(steps);
    }

    public bool IsDone { get; private set; }

    public Exception? Fault { get; private set; }

    /// <summary>False when the fault came out of another routine, which reported it already.</summary>
    internal bool FaultIsOwn { get; private set; } = true;

    internal Component? Host { get; }

    internal bool WaitsForFrameEnd => ReferenceEquals(waitsFor, Wait.EndOfFrame);

    /// <summary>A routine does not go on in the frame in which it last waited.</summary>
    internal int ResumesFrom { get; private set; }

    public void Stop()
    {
        if (IsDone) return;
        if (isStepping) stopAsked = true;
        else Finish();
    }

    internal void Step()
    {
        if (IsDone || isStepping) return;
        isStepping = true;
        try
        {
            while (!stopAsked && !IsWaiting())
            {
                if (Fault is not null || !steps.TryPeek(out var current)) break;
                if (!current.MoveNext())
                {
                    steps.Pop();
                    (current as IDisposable)?.Dispose();
                    continue;
                }
                BeginWait(current.Current);
            }
        }
        catch (Exception error)
        {
            Fault = error;
        }
        isStepping = false;
        if (Fault is not null || stopAsked || (steps.Count == 0 && waitsFor is null)) Finish();
    }

    private void BeginWait(object? wait)
    {
        if (wait is IEnumerator nested)
        {
            steps.Push(nested);
            return;
        }
        waitsFor = wait ?? NextFrame;
        ResumesFrom = Time.FrameCount + 1;
        if (wait is Wait timed) timed.Begin();
        if (ReferenceEquals(wait, Wait.EndOfFrame)) ResumesFrom = Time.FrameCount;
    }

    private bool IsWaiting()
    {
        switch (waitsFor)
        {
            case null:
                return false;
            case Routine { Fault: { } fault }:
                (Fault, FaultIsOwn, waitsFor) = (fault, false, null);
                return false;
            case IAsyncOperation { IsDone: true }:
                // Work that was finished already lets the routine go on in the same frame.
                waitsFor = null;
                return false;
        }
        if (Time.FrameCount < ResumesFrom) return true;
        bool isOver = waitsFor switch
        {
            Wait wait => wait.IsOver(),
            IAsyncOperation => false,
            _ => true,
        };
        if (isOver) waitsFor = null;
        return !isOver;
    }

    private void Finish()
    {
        IsDone = true;
        waitsFor = null;
        while (steps.TryPop(out var left))
        {
            try
            {
                (left as IDisposable)?.Dispose();
            }
            catch (Exception error)
            {
                Logger.LogException(error, Host);
            }
        }
    }
}
