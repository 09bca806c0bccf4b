namespace Noxa.Switcher.View;

/// <summary>Makes its products of what flies into it. The rules count a piece before it sets off, the view when it lands.</summary>
public abstract class CollectingGeneratorView : GeneratorView, IIntakeView
{
    private const float LoadSeconds = 0.25f;

    public Intake Intake { get; } = new();

    public override bool IsUpdating => base.IsUpdating || Intake.IsBusy;

    /// <summary>What is seen to lie in it, towards its next product.</summary>
    public int Load { get; private set; }

    protected override bool TakesHits => false;

    /// <summary>So much goes into one product.</summary>
    protected virtual int Capacity => BaseElement is IConverter converter ? converter.Ratio : HitsNeeded;

    /// <summary>The rules' count, with what is still on its way.</summary>
    protected virtual int Collected => BaseElement is IConverter converter ? converter.Collected : (int)Generation.Hits.Current;

    public virtual bool IsReadyToCollect() => true;

    public virtual void OnDeliveryAnnounced()
    {
    }

    public void OnArrived(SceneObject piece, bool isLast)
    {
        Speak(Moment.Take);
        Load = Math.Min(Capacity, Math.Max(Load + 1, isLast ? Collected : 0));
        ShowLoad();
        OnTaken(isLast);
    }

    /// <summary>A load that found no room may have been thrown away.</summary>
    public override void ElementLateUpdate()
    {
        base.ElementLateUpdate();
        if (!Spawner.IsBusy && !Intake.IsBusy) OnGiven();
    }

    /// <param name="isLast">Nothing more is on its way.</param>
    protected virtual void OnTaken(bool isLast) => PlayAnimation("gather");

    protected virtual void ShowLoad()
    {
        if (HasGauge) Gauge.MoveTo((float)Load / Capacity, LoadSeconds);
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        ShowLoad();
    }

    protected override void OnGiven()
    {
        Load = Math.Clamp(Collected - Intake.Awaited, 0, Capacity);
        ShowLoad();
    }
}
