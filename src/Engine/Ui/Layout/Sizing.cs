namespace Noxa.Engine;

/// <summary>Where a rectangle gets its width or height from when it is laid out.</summary>
public enum Sizing
{
    /// <summary>It keeps the size that it was given.</summary>
    Fixed,

    /// <summary>As large as its content.</summary>
    Hug,

    /// <summary>It takes what its row or column has left.</summary>
    Fill,
}
