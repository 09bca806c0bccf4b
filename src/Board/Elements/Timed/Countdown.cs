namespace Noxa.Switcher;

/// <summary>The fuse of a timed element: burns off with the first player move after it was lit.</summary>
public sealed class Countdown
{
    public bool IsActive { get; private set; }

    public int Activations { get; private set; }

    public bool IsCompleted => Activations > 0;

    public void Activate() => IsActive = true;

    public void PlayerMoved()
    {
        if (IsActive) Activations++;
    }
}
