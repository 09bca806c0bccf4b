namespace Noxa.Engine;

public enum Align
{
    Start,
    Center,
    End,

    /// <summary>The first and the last touch the edges, the others stand evenly between them.</summary>
    Spread,
}
