/*
 * Turns charges from gold into a rising power gauge and, once the count is complete, into a lit
 * screen with its picture and number. TakeCharges is the path for new charges: it moves the gauge,
 * queues "active" and, at full charge, "change". The gate of "change" calls Switch, which OnInit
 * also calls to set the starting state without a motion.
 */
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Sleeps until gold has filled its power bar; only then does it show what it wants.</summary>
[ViewOf(ElementType.Computer)]
public sealed class ComputerView : TvSetView, ICollector
{
    private ProgressAnimationController power = null!;
    private HitWatch charges = null!;

    public override bool IsUpdating => base.IsUpdating || charges.IsBehind;

    protected override Manners Manners => new() { Taking = "gather" };

    private ElementTriggerCount Charge => ((Computer)BaseElement).ActivationsTriggerCount;

    public bool IsDoneCollecting() => Collecting.Left == 0;

    public override void SetInsideElement(SceneObject element)
    {
        base.SetInsideElement(element);
        // The picture may arrive while the screen is dark, so it starts as visible as the screen
        // is; Switch changes it later.
        element.Active = !Collecting.IsAsleep;
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        power = ProgressAnimationController.PutOn(Body!);
        charges = new HitWatch(() => (int)Charge.Current);
        Steps["active"] = new MotionStep { Says = Moment.Hit };
        Steps["change"] = new MotionStep { Clip = AudioClip.Named(Sounds.MachineStart), Share = 0.4f, Gate = () => Switch(isOn: true) };
        power.Set(Charge.Progress());
        Switch(Charge.IsCompleted());
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        // While gold is on its way its charge is held back, and OnGoldTileCreation takes it when
        // the tile appears.
        if (!IsGoldComing) TakeCharges();
        base.OnUpdate(isOnBoard);
    }

    protected override void OnGoldTileCreation() => TakeCharges();

    private void TakeCharges()
    {
        if (!charges.CatchUp()) return;
        power.MoveTo(Charge.Progress(), Body!.DurationOf("active"));
        Enqueue("active");
        if (Charge.IsCompleted()) Enqueue("change");
    }

    private void Switch(bool isOn)
    {
        Parts.Switch(isOn);
        Picture?.Active = isOn;
        // Must come before Show, which writes 0 instead of the number left while this is set.
        Collecting.IsAsleep = !isOn;
        Collecting.Show();
    }
}
