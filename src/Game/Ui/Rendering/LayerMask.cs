namespace Noxa;

/// <summary>Object layers, by which rays and cameras tell what concerns them.</summary>
public static class LayerMask
{
    public const string DEFAULT = "Default";
    public const string INGAME_BOARD = "InGame Board";
}
