namespace Noxa.Switcher;

/// <summary>How a jumper chooses its next cage.</summary>
public enum CageLookupMethod
{
    Normal = 0,
    NextFree = 1,
    Random = 2,
}
