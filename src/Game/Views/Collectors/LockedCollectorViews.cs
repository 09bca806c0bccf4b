using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Counts the fireflies that are still dark, and glows with those that are in.</summary>
[ViewOf(ElementType.FireflyJar)]
public sealed class FireflyJarView : CollectorView
{
    private int lit;

    protected override Manners Manners => new() { Opening = "open", Closing = "close", Fills = true };

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Keyhole.Turned += () => lit++;
        Collecting.Taken += _ => Badge.Write(0);
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        base.OnUpdate(isOnBoard);
        if (Collecting.Intake.Arrived == 0) Badge.Write(Math.Max(0, Collecting.Whole - lit));
    }
}

[ViewOf(ElementType.MachineMonster)]
public sealed class MachineMonsterView : CollectorView
{
    protected override Manners Manners => new() { Opening = "gather", Closing = "gatherComplete", Finale = "active", Eats = true };
}

/// <summary>Its flag goes up once the last ball has rolled into the hole.</summary>
[ViewOf(ElementType.MiniGolfField)]
public sealed class MiniGolfFieldView : CollectorView
{
    private static readonly Vector3 ToFlag = new(0, -BoardSpace.CellHeight, 0);

    protected override Manners Manners => new() { Finale = "gather", Pause = MiniGolfBallView.SinkSeconds };

    public override Vector3 GetCollectorGatherEndOffset() => ToFlag;

    public override Vector3 GetGatherEndOffset() => ToFlag;
}
