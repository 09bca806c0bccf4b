namespace Noxa.Switcher.View;

/// <summary>
/// The charge. The rules count a hit, and may even have generated and begun anew, before its gold is seen to arrive; the view keeps a count
/// of its own and catches up when the gold comes, when it is asked for the pieces, and at the latest when the board rests.
/// </summary>
public abstract partial class GeneratorView
{
    private const float GaugeSeconds = 0.35f;

    private bool feelsGold;
    private int presented;

    /// <summary>Those that are seen or wait in the queue.</summary>
    public int ShownHits { get; private set; }

    /// <summary>Only where <see cref="HasGauge"/> says so.</summary>
    protected ProgressAnimationController Gauge { get; private set; } = null!;

    /// <summary>False for kinds that work by turns, or with what they collect.</summary>
    protected virtual bool TakesHits => true;

    protected virtual int HitsNeeded => Math.Max(1, (int)Generation.Hits.Needed);

    /// <summary>One that has given up for lack of room needs one more.</summary>
    protected virtual int Hits => Generation.Ready ? HitsNeeded : Math.Min((int)Generation.Hits.Current, HitsNeeded - 1);

    /// <summary>How often the rules have generated.</summary>
    protected int Made => (int)Generation.Made.Current;

    protected virtual bool IsHitByGold => feelsGold;

    protected virtual bool HasGauge => false;

    /// <summary>The level sets how many hits it needs, so a number tells what is left.</summary>
    protected virtual bool CountsHits => false;

    /// <summary>Each hit is played to its end, and the board waits for it.</summary>
    protected virtual bool QueuesHits => false;

    /// <summary>The rules have generated, and the request is about to come. None follows a try that found no room.</summary>
    protected bool Owes => Spawner.IsExpecting;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        if (HasGauge) Gauge = ProgressAnimationController.PutOn(Body!);
    }

    public override void ActivateByTip()
    {
        if (!TakesHits) base.ActivateByTip();
        else if ((HitMotion(1) ?? Spawner.Sign?.Motion ?? Spawner.Sign?.Loop) is { } motion) PlayAnimation(motion);
        else ShakeOnce();
        if (TakesHits) ShowHits(1);
    }

    public override void ResetActivationByTip()
    {
        base.ResetActivationByTip();
        if (TakesHits) ShowHits(0);
    }

    /// <param name="hit">Counted from 1.</param>
    protected virtual string? HitMotion(int hit) => null;

    /// <summary>Holds the look of so many hits, whatever plays.</summary>
    protected virtual void ShowHits(int hits)
    {
        if (HasGauge) Gauge.MoveTo((float)hits / HitsNeeded, GaugeSeconds);
        if (CountsHits && HitsNeeded > 1) Badge.Write(HitsNeeded - hits);
    }

    protected override void OnGoldTileCreation() => CatchUp();

    private void BeginCounting()
    {
        feelsGold = BaseElement.ActivatedByGoldTile();
        if (QueuesHits) Steps["active"] = new MotionStep { Begins = () => Present(presented + 1) };
        if (TakesHits) ShowHits(0);
    }

    private void Watch()
    {
        if (!TakesHits || BaseElement.CanBeRemoved() && !Owes) return;

        if (!Owes && Hits < ShownHits && !IsAnimating) ShowHits(ShownHits = presented = Hits);
        else if (!IsHitByGold) CatchUp();
        if (!IsAnimating) Spawner.Sign?.Show(ShownHits == HitsNeeded);
    }

    private void CatchUp()
    {
        if (!Spawner.IsBusy && (Owes || !BaseElement.CanBeRemoved())) CountUpTo(Owes ? HitsNeeded : Hits);
    }

    private void CountUpTo(int hits)
    {
        if (!TakesHits || hits <= ShownHits) return;
        if (QueuesHits)
        {
            while (ShownHits < hits) Enqueue(HitMotion(++ShownHits)!);
            return;
        }
        if (!IsAnimating && HitMotion(hits) is { } motion) PlayAnimation(motion);
        Present(ShownHits = hits);
    }

    private void Present(int hit)
    {
        presented = hit;
        SoundHit(hit);
        ShowHits(hit);
    }

    private void Opened() => CountUpTo(HitsNeeded);

    private void ForgetHits()
    {
        ShownHits = presented = 0;
        if (TakesHits && !BaseElement.CanBeRemoved()) ShowHits(0);
    }
}
