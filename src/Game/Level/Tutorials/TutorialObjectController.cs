namespace Noxa;

public readonly record struct TutorialObjectMap(TutorialObjectType ObjectType, RectTransform Rect);

/// <summary>Tells the overlays of tutorials, which are scenes of their own, where things are on the map.</summary>
public sealed class TutorialObjectController : Component
{
    public TutorialObjectMap[] Map = [];

    public RectTransform? Find(TutorialObjectType type) => Array.Find(Map, entry => entry.ObjectType == type).Rect;
}
