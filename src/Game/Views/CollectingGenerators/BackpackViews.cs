namespace Noxa.Switcher.View;

/// <summary>Empty and full are two kinds to the rules, and one drawing here: its content is hidden until that has flown in.</summary>
/// <param name="full">The kind whose drawing has the content.</param>
/// <param name="content">Its part.</param>
public abstract class KeeperView(ElementType full, string content)
    : CollectingGeneratorView, IGeneratorWithSpawnOffsetForcingMoveDataUpdata
{
    protected bool IsFull => Load > 0;

    protected override bool TakesHits => true;

    protected override int Collected => ((Backpack)BaseElement).IsFull && !BaseElement.CanBeRemoved() ? 1 : 0;

    public override void Furnish(ElementKey key) => base.Furnish(key with { Type = full });

    protected override void ShowLoad() => Body!.FindPart(content)!.IsVisible = IsFull;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        OnGiven();
    }

    /// <summary>The level may fill it after it was placed.</summary>
    protected override void OnUpdate(bool isOnBoard)
    {
        if (!IsFull && Collected > 0 && !Intake.IsBusy && BaseElement.Type == full) OnGiven();
        base.OnUpdate(isOnBoard);
    }
}

[ViewOf(ElementType.BackpackEmpty, ElementType.BackpackFull)]
public sealed class BackpackView() : KeeperView(ElementType.BackpackFull, "books")
{
    public override void ActivateByTip()
    {
        Body!.FindPart("books")!.IsVisible = true;
        ShakeOnce();
    }

    protected override void OnTaken(bool isLast) => PlayAnimation("gatherComplete");

    protected override Spawner MakeSpawner() =>
        new(this) { Sign = Shaking, Offsets = [Inlet], IsDrawn = true };
}

[ViewOf(ElementType.Seal, ElementType.SealWithBall)]
public sealed class SealView() : KeeperView(ElementType.SealWithBall, "ball"), IExtendedTipElementView
{
    public void ActivateByTip(bool wiping, bool goldTile) => Body!.FindPart("ball")!.IsVisible = true;

    public void ResetActivationByTip(bool wiping, bool goldTile) => Body!.FindPart("ball")!.IsVisible = wiping;

    protected override Spawner MakeSpawner() =>
        new(this) { Sign = new(this) { Loop = "active" }, Offsets = [Inlet], IsDrawn = true, Closing = "spawnEnd" };
}
