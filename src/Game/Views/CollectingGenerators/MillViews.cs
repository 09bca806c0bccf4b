namespace Noxa.Switcher.View;

/// <summary>Beans wait until its funnel has opened; it grinds when the last of them is in.</summary>
[ViewOf(ElementType.CoffeeMill)]
public sealed class CoffeeMillView : CollectingGeneratorView
{
    private bool isOpen;

    protected override bool HasGauge => true;

    public override bool IsReadyToCollect() => isOpen;

    public override void OnDeliveryAnnounced()
    {
        Steps["gather"] = new MotionStep { Gate = () => isOpen = true };
        Enqueue("gather");
    }

    protected override void OnTaken(bool isLast)
    {
        if (!isLast) return;
        isOpen = false;
        Enqueue("open");
    }

    protected override void ShowLoad()
    {
        base.ShowLoad();
        Badge.Write(Capacity - Load);
    }

    protected override Spawner MakeSpawner() => new(this) { Motion = "active", Closing = "spawn" };
}

/// <summary>Its sails turn for every grain that counts, and the sack is out when they have turned for the last.</summary>
[ViewOf(ElementType.Mill)]
public sealed class MillView : CollectingGeneratorView
{
    private int turned;

    protected override bool HasGauge => true;

    protected override void OnTaken(bool isLast)
    {
        Steps["active"] = new MotionStep { Says = Moment.Charge };
        while (turned < Load) Enqueue($"active{++turned}");
    }

    protected override void OnGiven()
    {
        base.OnGiven();
        turned = Load;
    }

    protected override Spawner MakeSpawner() => new(this) { Timing = MotionStep.AtOnce };
}
