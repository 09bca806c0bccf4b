using System.Numerics;

namespace Noxa;

/// <summary>The room of the play beacon ends where the left column begins: the plates above that come and go.</summary>
public sealed class MapFreeBand : Component
{
    public RectTransform Column = null!;
    public MapPlayBeaconButtonController Beacon = null!;

    private float end;

    protected override void Update()
    {
        float before = end;
        var band = (RectTransform)Transform;
        end = UiSpace.FromStage((RectTransform)band.Parent!, new Vector2(0, UiSpace.OnStage(Column).Top)).Y;
        if (end == before) return;
        band.OffsetMax = new Vector2(0, end - band.ParentRect.Top);
        Beacon.OnLayoutChanged();
    }
}
