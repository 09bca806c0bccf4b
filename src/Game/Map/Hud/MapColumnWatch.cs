namespace Noxa;

/// <summary>Tells the map when a column of boxes has grown: events add theirs some frames after the map has found the player.</summary>
public sealed class MapColumnWatch : Component
{
    public MapController Map = null!;

    private float height;

    protected override void Update()
    {
        float before = height;
        height = ((RectTransform)Transform).Size.Y;
        if (height > before) Map.OnColumnsChanged();
    }
}
