using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>The board lets a guest in as it leaps off; its home greets it when it has landed.</summary>
public abstract class HomeView : CoverView
{
    private const float Near = 0.05f;

    private bool isExpecting;

    protected override bool HasMoreToShow => isExpecting;

    protected abstract void Welcome();

    protected override void OnSetElementInCage(ElementView elementView) => isExpecting = !IsHere(elementView);

    protected override void OnUpdate(bool isOnBoard)
    {
        if (isExpecting && ElementInCage is var guest && (guest is null || guest.IsLeaving || IsHere(guest)))
        {
            isExpecting = false;
            Welcome();
        }
        base.OnUpdate(isOnBoard);
    }

    protected bool IsHere(ElementView guest) => ((guest.Transform.Position - Transform.Position) with { Z = 0 }).Length() < Near;
}

/// <summary>Bursts once its fish is out.</summary>
[ViewOf(ElementType.Aquarium)]
public sealed class AquariumView : HomeView
{
    protected override Holding Holds => new() { Size = 0.62f, InFront = true, UntilRevealed = IsCurrentlyCollected };

    protected override bool BreaksApart => true;

    protected override bool HasMoreToShow => base.HasMoreToShow || IsFishAboutToLeap;

    /// <summary>One that has nowhere to go leaves with the bowl.</summary>
    private bool IsFishAboutToLeap =>
        IsLeaving && RemovedBy == RemovalType.Destroy && ElementInCage is { } fish && IsHere(fish) && !fish.BaseElement.CanBeRemoved();

    protected override void Welcome() => PlayAnimation("active", AudioClip.Named(Sounds.Splash));
}

/// <summary>The mouse takes a bite with each visit.</summary>
[ViewOf(ElementType.Cheese)]
public sealed class CheeseView : HomeView
{
    private int bites;

    protected override Holding Holds => new() { Size = 0.72f, InFront = true };

    private ElementTriggerCount Visits => ((Cheese)BaseElement).TriggerCount;

    protected override void Welcome()
    {
        if ((int)Visits.Current == bites) return;
        bites = (int)Visits.Current;
        ShowProgress(Visits, SecondsToLeap);
        Enqueue($"active{bites}");
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Steps["active"] = new MotionStep { Clip = AudioClip.Named(Sounds.EatSmall) };
        ShowProgress(Visits);
    }

    /// <summary>A mouse that has nowhere else to go leaps on the spot.</summary>
    protected override void OnSetElementInCage(ElementView elementView)
    {
        base.OnSetElementInCage(elementView);
        if (IsHere(elementView)) Welcome();
    }
}

[ViewOf(ElementType.Teleporter)]
public sealed class TeleporterView : HomeView
{
    protected override Holding Holds => new() { Size = 0.72f, InFront = true };

    protected override void Welcome() => PlayAnimation("active");
}
