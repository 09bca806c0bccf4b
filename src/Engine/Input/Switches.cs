namespace Noxa.Engine;

/// <summary>Buttons or keys that are up or down; each changes at most once a frame.</summary>
internal sealed class Switches<T> where T : notnull
{
    private readonly HashSet<T> held = [];
    private readonly HashSet<T> pressed = [];
    private readonly HashSet<T> released = [];

    /// <summary>Whether any of them changed in this frame.</summary>
    public bool Changed => pressed.Count + released.Count > 0;

    public bool IsHeld(T which) => held.Contains(which);

    public bool WasPressed(T which) => pressed.Contains(which);

    public bool WasReleased(T which) => released.Contains(which);

    public void BeginFrame()
    {
        pressed.Clear();
        released.Clear();
    }

    /// <summary>False when it changed in this frame already.</summary>
    public bool TrySet(T which, bool down)
    {
        if (down == held.Contains(which)) return true;
        if (pressed.Contains(which) || released.Contains(which)) return false;
        Set(which, down);
        return true;
    }

    public void Set(T which, bool down)
    {
        if (down ? !held.Add(which) : !held.Remove(which)) return;
        (down ? pressed : released).Add(which);
    }

    /// <summary>All are up, and none of them was released: nobody has meant to.</summary>
    public void Forget()
    {
        held.Clear();
        released.Clear();
    }
}
