/*
 * Holds what a part knows of itself, its place in the chain and how its picture connects, and
 * links it to the shared ChainRoot. Setting the root calls OnRootConnected, where subclasses take
 * what they need from it. Later the root calls TailActivated and TailRemoved on its parts, which
 * hand the tail to protected hooks that do nothing here.
 */
namespace Noxa.Switcher;

/// <summary>One part of a chain: a snake, a train, a track.</summary>
public abstract class ChainElement : Element
{
    private ChainRoot? chainRoot;

    public enum ChainType
    {
        Head = 1,
        Body = 2,
        Tail = 3,
    }

    /// <summary>Which way the picture of a part connects.</summary>
    public enum ChainLayout
    {
        Down = 1,
        Left = 2,
        Up = 3,
        Right = 4,
        UpDown = 5,
        RightLeft = 6,
        DownUp = 7,
        LeftRight = 8,
    }

    /// <summary>
    /// ChainRoot rewrites it when a neighbour leaves. GetLayoutId combines just the first four
    /// values: Left with a removed Up becomes Up, while a pair holding any other value yields the
    /// removed part's layout.
    /// </summary>
    public ChainLayout Layout { get; set; } = ChainLayout.Down;

    /// <summary>
    /// ChainRoot doesn't change this when parts leave, so the present end of a chain is what
    /// GetTail returns, not the part marked Tail.
    /// </summary>
    public ChainType TypeOfChain { get; set; } = ChainType.Body;

    public ChainRoot? ChainRoot
    {
        get => chainRoot;
        set
        {
            // Stored before the hook runs, since overrides read ChainRoot. Assigning null runs the
            // hook too.
            chainRoot = value;
            OnRootConnected();
        }
    }

    /// <summary>The picture of the new end of a chain after its neighbour has left.</summary>
    public static ChainLayout GetLayoutId(ChainLayout prevLayout, ChainLayout lastLayout) => (prevLayout, lastLayout) switch
    {
        (ChainLayout.Down, ChainLayout.Down or ChainLayout.Right) => ChainLayout.Down,
        (ChainLayout.Down, ChainLayout.Left or ChainLayout.Up) => ChainLayout.Left,
        (ChainLayout.Left, ChainLayout.Down or ChainLayout.Left) => ChainLayout.Left,
        (ChainLayout.Left, ChainLayout.Up or ChainLayout.Right) => ChainLayout.Up,
        (ChainLayout.Up, ChainLayout.Left or ChainLayout.Up) => ChainLayout.Up,
        (ChainLayout.Up, ChainLayout.Down or ChainLayout.Right) => ChainLayout.Right,
        (ChainLayout.Right, ChainLayout.Down or ChainLayout.Left) => ChainLayout.Down,
        (ChainLayout.Right, ChainLayout.Up or ChainLayout.Right) => ChainLayout.Right,
        _ => lastLayout,
    };

    public bool IsHead() => TypeOfChain == ChainType.Head;

    public bool IsBody() => TypeOfChain == ChainType.Body;

    public bool IsTail() => TypeOfChain == ChainType.Tail;

    public void TailActivated(ChainElement tail) => OnTailActivated(tail);

    public void TailRemoved(ChainElement tail) => OnTailRemoved(tail);

    protected virtual void OnRootConnected()
    {
    }

    protected virtual void OnTailActivated(ChainElement tail)
    {
    }

    protected virtual void OnTailRemoved(ChainElement tail)
    {
    }
}
