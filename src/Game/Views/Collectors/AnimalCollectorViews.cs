namespace Noxa.Switcher.View;

/// <summary>Has no ball of its own until one has rolled to it.</summary>
[ViewOf(ElementType.Cat)]
public sealed class CatView : CollectorView
{
    protected override Manners Manners => new() { Opening = "active", Closing = "eat", Eats = true };

    protected override bool IsShrinkingAllowed() => false;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        var spool = Body!.FindPart("spool")!;
        spool.IsVisible = false;
        Collecting.Taken += _ => spool.IsVisible = true;
    }
}

/// <summary>Its carrot shows by itself how much is still to come.</summary>
[ViewOf(ElementType.Rabbit)]
public sealed class RabbitView : CollectorView
{
    protected override Manners Manners => new() { Opening = "active", Closing = "eat", Eats = true, WritesNumber = false };
}

/// <summary>Snatches the berries out of the air above it.</summary>
[ViewOf(ElementType.Bird)]
public sealed class BirdView : CollectorView
{
    protected override Manners Manners => new() { Opening = "active", Closing = "eat", Eats = true };
}

/// <summary>A candy for each cheek; then it swallows both.</summary>
[ViewOf(ElementType.Hamster)]
public sealed class HamsterView : CollectorView
{
    protected override Manners Manners =>
        new() { Opening = "active", Closing = "idle", Finale = "eat", Fills = true, WritesNumber = false };

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Collecting.Finishing += () =>
        {
            Speak(Moment.Eat);
            GetComponentInChildren<ProgressAnimationController>()!.MoveTo(0);
        };
    }
}
