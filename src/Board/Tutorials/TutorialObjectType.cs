namespace Noxa;

/// <summary>Things of the map that tutorials point out.</summary>
public enum TutorialObjectType
{
    MapGoldMineIcon = 0,
}
