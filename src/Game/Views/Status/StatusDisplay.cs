using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>
/// Keeps a kind without a view class of its own true to its element: colour, wear, number, way and what it wants. The rules are done with a
/// step before anything is seen of it, so news waits for the leap that it causes, and a collector for what flies to it.
/// </summary>
public sealed class StatusDisplay : Component
{
    /// <summary>A hit is seen in the middle of the leap.</summary>
    private const float SecondsToLeap = 0.13f;

    /// <summary>The board counts pieces before they set off.</summary>
    private const float SecondsBeforeFlight = 0.8f;

    private AnimatedElementView view = null!;
    private Puppet body = null!;
    private PuppetPart? gauge;
    private float wantedFill;
    private HeldPicture? picture;
    private ElementStatus known;
    private int most;
    private int awaited;
    private double showsAt = double.PositiveInfinity;

    /// <summary>What the player sees at the moment.</summary>
    public ElementStatus Shown { get; private set; }

    /// <summary>0 for none.</summary>
    public int Number => view.Badge.Number;

    public void Begin(AnimatedElementView shown, Puppet puppet)
    {
        (view, body, most) = (shown, puppet, 0);
        known = Read();
        Shown = known;
        TakeDrawing();
        Show(isFirst: true);
    }

    protected override void LateUpdate()
    {
        if (!view.IsLeaving) Watch();
        if (gauge is { Fill: { } fill }) gauge.Fill = fill + Math.Clamp(wantedFill - fill, -2.5f * Time.DeltaTime, 2.5f * Time.DeltaTime);
    }

    private ElementStatus Read()
    {
        var status = ElementStatus.Of(view.BaseElement);
        if (status.Progress is not { IsFed: true } fed || view.Awaited <= 0) return status;
        int left = fed.Whole > 0 ? Math.Min(fed.Whole, fed.Left + view.Awaited) : fed.Left + view.Awaited;
        return status with { Progress = fed with { Left = left }, Number = status.Number > 0 ? left : status.Number };
    }

    private void Watch()
    {
        var status = Read();
        if (status != known)
        {
            bool hasLess = status.Progress.Left < known.Progress.Left;
            bool waitsForFood = hasLess && status.Progress.IsFed && awaited == 0 && view.Awaited == 0;
            if (hasLess && !status.Progress.IsFed) view.ShowHit(Math.Max(most, status.Progress.Whole) - status.Progress.Left, isLast: status.Progress.Left == 0);
            else if (status.Color != known.Color && view.BaseElement is IColorChange || status.IsOn != known.IsOn) view.ShowChange();
            showsAt = Time.Now + (waitsForFood ? SecondsBeforeFlight : status.Progress.IsFed ? 0 : SecondsToLeap);
            known = status;
        }
        awaited = view.Awaited;
        if (Time.Now >= showsAt) Show(isFirst: false);
    }

    private void TakeDrawing()
    {
        view.Badge.Remove();
        gauge = body.FindPart("fill");
        // What stands in for a piece makes way for the real one.
        if (view.BaseElement is CageElement && body.FindPart("load") is { } load) load.IsVisible = false;
    }

    private void Show(bool isFirst)
    {
        var (before, status) = (Shown, known);
        (Shown, showsAt) = (status, double.PositiveInfinity);
        if (status.Type != before.Type && ElementLook.DrawingOf(new ElementKey(status.Type, status.Color)) is { } drawing && drawing != body.Drawing)
        {
            (body.Drawing, body.Transform.LocalRotation) = (drawing, 0);
            TakeDrawing();
        }
        if (status.Color > ElementColor.None && (isFirst || status.Color != before.Color)) body.Colour = ElementLook.NameOf(status.Color);
        if (isFirst || status.Pictured != before.Pictured) Picture(status.Pictured);
        if (status.IsOn is { } isOn) view.Parts.Switch(isOn);
        if (isFirst || status.Facing != before.Facing) body.Face(status.Facing);
        if (ElementStatus.NeedsSignpost(view.BaseElement)) view.Badge.Point(status.Facing);

        int left = status.Progress.Left;
        most = Math.Max(most, left);
        int whole = status.Progress.Whole > 0 ? status.Progress.Whole : most;
        if (status.Portion > 0) view.Parts.ShowPortion(status.Portion);
        else view.Parts.ShowProgress(left, whole);
        view.Badge.Write(status.Number ?? (whole > 1 && !view.Parts.CanCount(whole) ? left : 0));
        if (whole == 0 || gauge is null) return;
        wantedFill = (float)(whole - left) / whole;
        gauge.Fill ??= wantedFill;
    }

    private void Picture(ElementKey? key)
    {
        if (key is { } shown) (picture ??= new HeldPicture(body)).Show(shown);
    }
}
