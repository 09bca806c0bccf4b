namespace Noxa.Switcher;

/// <summary>The shapes of big elements. Shared by all of them: never write to one.</summary>
public static class Shapes
{
    /// <summary>One column, two rows.</summary>
    public static readonly bool[,] Tall = { { true, true } };

    /// <summary>Two columns, one row.</summary>
    public static readonly bool[,] Wide = { { true }, { true } };

    public static readonly bool[,] Square = { { true, true }, { true, true } };
}
