/*
 * Keeps the lantern's lit and unlit look in step with gold, tips and finished moves. Changes go
 * through Light, which also records them in lightenedUp, so that OnGoldTileCreation can ignore
 * gold on a lantern already lit.
 */
namespace Noxa.Switcher.View;

/// <summary>Gold lights it, a match beside it lets it rise, and at the new place it goes out.</summary>
[ViewOf(ElementType.Lantern)]
public sealed class LanternView : YoyoBaseView, IExtendedTipElementView
{
    private bool lightenedUp;

    public override void ActivateByTip()
    {
    }

    public override void ResetActivationByTip()
    {
    }

    public void ActivateByTip(bool wiping, bool goldTile)
    {
        if (!wiping && !goldTile) return;
        Light(true);
        PlayAnimation(wiping ? "active" : "blink");
    }

    public void ResetActivationByTip(bool wiping, bool goldTile)
    {
        Light(wiping);
        PlayAnimation("idle");
    }

    protected override void OnGoldTileCreation()
    {
        if (lightenedUp) return;
        Light(true);
        SoundHit();
        PlayAnimation("blink");
    }

    protected override void OnMovementIsFinished()
    {
        // Asks the element instead of simply putting the light out, so a lantern whose rules still
        // call it lit stays lit.
        Light(((Lantern)Yoyo).IsLit);
        PlayAnimation(Traveller.Lands);
    }

    private void Light(bool isLit) => Parts.Switch(lightenedUp = isLit);
}
