namespace Noxa.Switcher.View;

/// <summary>Gold starts it. It stays on its wheels wherever it goes.</summary>
[ViewOf(ElementType.SnowMachine)]
public sealed class SnowMachineView : PaintView
{
    protected override void FaceItsWay() => Traveller.Face(Paint.Direction);

    protected override void ShowTriggered()
    {
    }

    protected override void OnGoldTileCreation() => ShowStart();
}
