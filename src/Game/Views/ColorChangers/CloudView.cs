/*
 * Shows a cloud's two colours and the hits it still needs. OnInit copies both from the rules;
 * OnUpdate compares the copies with the rules each frame, and queues a motion for whatever
 * differs. The body and the held pillow are repainted only in Recolour, which the "change" step
 * calls as its gate, so colours may be ahead of what is seen.
 */
namespace Noxa.Switcher.View;

/// <summary>Holds a piece of the colour that it matches now, and has itself the colour that comes next.</summary>
[ViewOf(ElementType.Cloud)]
public sealed class CloudView : AnimatedElementView
{
    private const string RainsOut = "ShrinkPillowAnim";
    private const int CountInTips = 5;

    private HeldPicture mascot = null!;
    private (ElementColor Cloud, ElementColor Pillow) colours;
    private int currentCounter;

    private Cloud Cloud => (Cloud)BaseElement;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        mascot = new HeldPicture(Body!);
    }

    public override void SetupForTip()
    {
        // It holds what the tip's pieces match.
        var matched = Cloud.Color > ElementColor.None ? Cloud.Color : ElementColor.Blue;
        // The cloud gets whichever of pink and blue is not matched: a tip matching pink gives a
        // blue cloud holding a pink pillow.
        colours = (matched == ElementColor.Blue ? ElementColor.Pink : ElementColor.Blue, matched);
        Recolour();
        Badge.Write(CountInTips);
    }

    public override void ActivateByTip()
    {
        base.ActivateByTip();
        Badge.Write(CountInTips - 1);
    }

    public override void ResetActivationByTip()
    {
        base.ResetActivationByTip();
        Badge.Write(CountInTips);
    }

    protected override bool IsElementReadyToAnimateMovement() => !IsAnimating;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Steps["change"] = new() { Share = 0.5f, Gate = Recolour };
        (colours, currentCounter) = ((Cloud.CloudColor, Cloud.PillowColor), Cloud.TriggerCount);
        Recolour();
        Badge.Write(currentCounter);
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        // Only a falling count is a hit. Two hits between frames, say 5 to 3, give one sound and
        // one motion, and after 0 nothing more is shown.
        if (Cloud.TriggerCount < currentCounter && currentCounter > 0)
        {
            currentCounter = Math.Max(0, Cloud.TriggerCount);
            Badge.Write(currentCounter);
            SoundHit();
            Enqueue(Cloud.CanBeRemoved() ? RainsOut : "active");
        }
        // A cloud about to leave keeps its colours, so no "change" is queued behind its last
        // motion.
        if (colours != (Cloud.CloudColor, Cloud.PillowColor) && !Cloud.CanBeRemoved())
        {
            // Stored before the motion is queued, or the next frame would find the same difference
            // and queue it again.
            colours = (Cloud.CloudColor, Cloud.PillowColor);
            Enqueue("change");
        }
        base.OnUpdate(isOnBoard);
    }

    private void Recolour()
    {
        Body!.Colour = ElementLook.NameOf(colours.Cloud);
        mascot.Show(new ElementKey(ElementType.Pillow, colours.Pillow));
    }
}
