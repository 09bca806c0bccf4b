/*
 * Shows on three generators the colour they deal in, without changing it in the middle of a
 * delivery. Each view keeps the colour last painted in its own field and compares it with the
 * rules every frame. A difference waits while the view still owes something; the box and the oven
 * also wait for their spawner, while the chest repaints as it opens.
 */
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Shows the colour that it will hand out; a new one only when its lid is down again.</summary>
[ViewOf(ElementType.MagicBox)]
public sealed class MagicBoxView : GeneratorView
{
    private ElementColor color;

    /// <summary>
    /// Closing queues "spawnEnd", and the end of that motion puts the sorting layer back.
    /// </summary>
    protected override Spawner MakeSpawner() => new(this)
    {
        Sign = Shaking,
        Timing = new() { After = 0.13f, EndsAtGate = true, Begins = MadeVisible },
        Closed = () => Enqueue("spawnEnd"),
    };

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Steps["spawnEnd"] = new MotionStep { Ends = RestoreOriginalSortingLayer };
        Body!.Colour = ElementLook.NameOf(color = Generation.Color);
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        base.OnUpdate(isOnBoard);
        // Checked after the base update, and repeated each frame until all is at rest, so a colour
        // held back is painted later, not lost.
        if (color == Generation.Color || Spawner.IsBusy || Owes || IsAnimating) return;
        // Coming from no colour, the box is painted without the motion.
        if (color != ElementColor.None) PlayAnimation("change");
        Body!.Colour = ElementLook.NameOf(color = Generation.Color);
    }
}

/// <summary>Takes its next colour as it opens.</summary>
[ViewOf(ElementType.OctopusChest)]
public sealed class OctopusChestView : GeneratorView
{
    private ElementColor color;

    public override void SetupForTip() => Body!.Colour = ElementLook.NameOf(ElementColor.Pink);

    protected override string HitMotion(int hit) => "active";

    /// <summary>
    /// Opens repaints the chest even while it owes, when OnUpdate holds back.
    /// </summary>
    protected override Spawner MakeSpawner() => new(this) { Opens = ChangeColor, Offsets = [new(0, 0.58f, 0)], Closing = "spawnEnd" };

    protected override void OnUpdate(bool isOnBoard)
    {
        // Covers a colour that changes while nothing is owed, without waiting for the next
        // opening.
        if (color != BaseElement.Color && !Owes) ChangeColor();
        base.OnUpdate(isOnBoard);
    }

    private void ChangeColor() => Body!.Colour = ElementLook.NameOf(color = BaseElement.Color);
}

/// <summary>Its window shows the colour that it wants, and how many pieces of it.</summary>
[ViewOf(ElementType.UnicornOven)]
public sealed class UnicornOvenView : CollectingGeneratorView
{
    private ElementColor color;

    protected override int Capacity => Oven.PillowsToCollect;

    protected override int Collected => (int)Oven.CollectedCount.Current;

    private UnicornOven Oven => (UnicornOven)BaseElement;

    /// <summary>
    /// Counts down: with 10 to collect and a load of 4, the window says 6.
    /// </summary>
    protected override void ShowLoad() => Badge.Write(Capacity - Load);

    protected override Spawner MakeSpawner() =>
        new(this) { Mouth = new(0, -0.25f), Offsets = [new(0.38f, 0.43f, 0)], Closing = "spawnEnd" };

    protected override void OnUpdate(bool isOnBoard)
    {
        // The old colour stays until what is owed has been handed out, so the window doesn't ask
        // for the next colour too early.
        if (color != Oven.PillowCollor && !Owes && !Spawner.IsBusy) Body!.Colour = ElementLook.NameOf(color = Oven.PillowCollor);
        base.OnUpdate(isOnBoard);
    }
}
