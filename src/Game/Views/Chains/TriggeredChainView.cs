namespace Noxa.Switcher.View;

/// <summary>A link of a chain that counts hits and drops its end. All links show a hit, the one that goes next the count.</summary>
public abstract class TriggeredChainView : ChainElementView, ILateUpdate
{
    private int shownHits;
    private bool isCountDue;

    public TriggeredChainRoot? SnakeRoot => (BaseElement as ChainElement)?.ChainRoot as TriggeredChainRoot;

    /// <summary>It is bitten or broken off, so the new end stays open.</summary>
    protected virtual bool KeepsFirstLook => false;

    /// <summary>Otherwise a hit waits for <see cref="ShowHits"/>, as for gold or food that is still on its way.</summary>
    protected virtual bool ShowsHitsAtOnce => true;

    protected bool IsInChain => SnakeRoot?.HasChain((ChainElement)BaseElement) == true;

    private int Hits => SnakeRoot?.TriggerCount is { } count ? count.ResetsCount * (int)count.Needed + (int)count.Current : 0;

    private bool HasNews => !IsDropped && Hits != shownHits;

    /// <summary>Whatever has hit it unseen is made up for when the board rests.</summary>
    public void ElementLateUpdate() => ShowHits();

    /// <summary>The whole chain shows what has hit it since it last did.</summary>
    public void ShowHits()
    {
        if (!HasNews) return;
        SoundHit((int)SnakeRoot!.TriggerCount.Current);
        for (var link = Previous; link.IsAlive(); link = link.Previous) (link as TriggeredChainView)?.TakeNews();
        for (var link = Next; link.IsAlive(); link = link.Next) (link as TriggeredChainView)?.TakeNews();
        TakeNews();
    }

    protected virtual void ChainActivated()
    {
        UpdateLayout();
        PlayActivationAnim();
    }

    protected virtual void PlayActivationAnim() => PlayAnimation("active");

    protected virtual void UpdateLayout()
    {
        if (!KeepsFirstLook) RenewLook();
        isCountDue = true;
    }

    protected override void LateUpdate()
    {
        base.LateUpdate();
        if (isCountDue) ShowCount();
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        (shownHits, IsDropped) = (Hits, false);
    }

    /// <summary>By now its chain is complete.</summary>
    protected override void Start()
    {
        if (BaseElement is not null) UpdateLayout();
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        if (ShowsHitsAtOnce) ShowHits();
        base.OnUpdate(isOnBoard);
    }

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        ShowHits();
        if (removalType != RemovalType.Destroy)
        {
            // On its own a piece out of the middle would not be known again.
            ShowLink("single", Body!.Transform.LocalRotation);
            StandUp();
        }
        base.OnWillBeRemoved(removalType);
    }

    /// <summary>The number stays where the chain still ends for the eye.</summary>
    private void ShowCount()
    {
        if (!IsDropped && (IsAboutToGo(Previous) || IsAboutToGo(Next))) return;
        isCountDue = false;
        var goesNext = SnakeRoot is TriggerableChainRoot { RemoveHead: true } ? SnakeRoot.GetHead() : SnakeRoot?.GetTail();
        if (goesNext == BaseElement) ShowProgress(SnakeRoot!.TriggerCount);
        else if (IsDropped) Badge.Write(0);
    }

    private void TakeNews()
    {
        if (!HasNews) return;
        (shownHits, IsDropped) = (Hits, !IsInChain);
        ChainActivated();
    }
}
