namespace Noxa.Switcher.View;

/// <summary>
/// A generator: it shows its hits, that it is charged, how it hands out what it has made, and how it leaves when it is used up. A kind says
/// how in <see cref="MakeSpawner"/> and a few settings.
/// </summary>
public abstract partial class GeneratorView : AnimatedElementView, ISpawning, ILateUpdate
{
    private bool hasLeft;
    private bool hasStock;

    [NotCopied]
    public Spawner Spawner { get; private set; } = null!;

    protected GenerationState Generation => ((IStateGenerator)BaseElement).Generation;

    /// <summary>
    /// Follows its last gift at once. Null, or where it counts for a goal: it stands until the board takes it.
    /// </summary>
    protected virtual string? Farewell => null;

    /// <summary>Nothing is left of it once its last gift is out.</summary>
    protected virtual bool Bursts => false;

    /// <summary>How often it will still give, where the level says so; 0 for no number.</summary>
    protected virtual int Stock => Generation.Made.Needed is > 1 and < float.PositiveInfinity ? (int)Generation.Made.Left() : 0;

    protected ChargeSign Shaking => new(this) { Shakes = true };

    public override bool ShouldScaleToDeathOnRemoval() => false;

    /// <summary>The board is at rest: whatever no gold has been seen to bring is shown now.</summary>
    public virtual void ElementLateUpdate()
    {
        CatchUp();
        if (!Spawner.IsBusy && !Owes && !hasLeft) ShowStock();
    }

    protected abstract Spawner MakeSpawner();

    /// <summary>Kinds without a stock may have another use for their number.</summary>
    protected virtual void ShowStock()
    {
        hasStock |= Stock > 0;
        if (hasStock) Badge.Write(Stock);
    }

    /// <summary>The last piece of a batch has set off.</summary>
    protected virtual void OnGiven()
    {
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Spawner = MakeSpawner();
        Spawner.Opens = Opened + Spawner.Opens;
        Spawner.Closed += Closed;
        Spawner.Sign?.Note = 0;
        ShowStock();
        BeginCounting();
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        if (!Spawner.IsBusy) Watch();
        bool isDone = !Spawner.IsBusy && !Owes && !Spawner.IsGiftWaiting && !IsUpdating;
        if (IsLeaving && RemovedBy == RemovalType.Destroy && !hasLeft && isDone) Leave("destroy");
        base.OnUpdate(isOnBoard);
    }

    protected override bool IsElementReadyToRemove() => !Spawner.IsBusy && (hasLeft || RemovedBy != RemovalType.Destroy);

    private void Closed()
    {
        ForgetHits();
        ShowStock();
        OnGiven();
        if (!BaseElement.CanBeRemoved() || !Bursts && Farewell is null) return;
        if (!IsWanted) Leave(Bursts ? null : Farewell);
        else if (Spawner.Closing is null) PlayAnimation("idle");
    }

    private void Leave(string? motion)
    {
        hasLeft = true;
        Spawner.Sign?.End();
        Badge.Remove();
        Shatter();
        if (motion is null)
        {
            Hide();
            return;
        }
        Steps[motion] = new MotionStep { Ends = Hide };
        Enqueue(motion);
    }

    /// <summary>The puppet's object stays awake: its animator may still have a fall to finish.</summary>
    private void Hide() => Body!.FindPart("all")!.IsVisible = false;
}
