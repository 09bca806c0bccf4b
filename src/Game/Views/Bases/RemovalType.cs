namespace Noxa.Switcher;

/// <summary>How a view leaves the board.</summary>
public enum RemovalType
{
    CollectedToHUD = 0,
    CollectedToCollector = 1,
    CollectedToBoard = 2,
    CollectedToSpecialElement = 3,
    Destroy = 4,
}
