using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Trades places with the piece ahead. It shows that it is set going, takes its step, or bumps into what bars its way.</summary>
public abstract class WalkerView : MoverView
{
    private int shownStarts;
    private int startsAtLastBump = -1;

    protected Walker Walker => (Walker)BaseElement;

    protected override Gait Gait => Gait.Drive;

    /// <summary>The level chooses its way, so an arrow tells it.</summary>
    protected virtual bool ShowsArrow => true;

    /// <summary>Gold reaches its cell on screen later than in the rules, and it starts then.</summary>
    protected virtual bool WaitsForGold => Walker is INotifyGoldTileActivationEvenIfAlreadyCreated;

    /// <summary>Shows what has set it going since the last call, if anything.</summary>
    protected virtual void TakeHits()
    {
        if (Walker.MovesCount == shownStarts) return;
        shownStarts = Walker.MovesCount;
        SoundHit();
        ShowStart();
    }

    protected virtual void ShowStart() => PlayAnimation("active");

    protected virtual void ShowBlocked() => Traveller.Land();

    protected override void TakeOff()
    {
        TakeHits();
        Traveller.TakeOff();
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Traveller.Face(Walker.Direction);
        if (ShowsArrow) Badge.Point(Walker.Direction);
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        if (!WaitsForGold) TakeHits();
        if (Walker.WasBlocked && startsAtLastBump != Walker.MovesCount && Body!.LastState is not { IsPlaying: true, Name: "active" })
        {
            startsAtLastBump = Walker.MovesCount;
            ShowBlocked();
        }
        base.OnUpdate(isOnBoard);
    }

    protected override void OnGoldTileCreation() => TakeHits();

    /// <summary>It comes out of its pen looking the way that it will go.</summary>
    public override void LookTo(Vector3 target)
    {
    }
}
