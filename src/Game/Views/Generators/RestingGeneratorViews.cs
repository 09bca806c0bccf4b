/*
 * Shows generators that go pale or close up while their element is inactive. The toaster and the
 * walkman share a flag that OnGiven sets and ElementLateUpdate clears once the element is active
 * again. The magic scroll stands apart: it has no such flag from its gift, but follows IsActive in
 * both directions.
 */
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Pale from its gift until the player's next move has woken it.</summary>
public abstract class RestingGeneratorView : GeneratorView
{
    private bool rests;

    public override void ElementLateUpdate()
    {
        base.ElementLateUpdate();
        // The flag is tested first, so an element that is inactive for another reason than a gift
        // changes nothing here.
        if (!rests || !((RestingGenerator)BaseElement).IsActive) return;
        rests = false;
        Parts.Switch(isOn: true);
        Enqueue("reset");
    }

    protected override void OnGiven()
    {
        rests = true;
        Parts.Switch(isOn: false);
    }
}

[ViewOf(ElementType.Toaster)]
public sealed class ToasterView : RestingGeneratorView
{
    protected override Spawner MakeSpawner() =>
        new(this) { Sign = new(this) { Motion = "active", Shakes = true }, Timing = new() { Before = 0.1f }, Closing = "unactive" };
}

[ViewOf(ElementType.Walkman)]
public sealed class WalkmanView : RestingGeneratorView
{
    protected override Spawner MakeSpawner() =>
        new(this) { Sign = new(this) { Motion = "active" }, Offsets = [new(0, 0.68f, 0)], Closing = "spawnEnd" };
}

/// <summary>Rolls up and out again when the board has come to rest after a move.</summary>
[ViewOf(ElementType.MagicScroll)]
public sealed class MagicScrollView : GeneratorView
{
    private bool isOpen = true;

    public override void ElementLateUpdate()
    {
        base.ElementLateUpdate();
        // The two values differ past this line, so flipping isOpen makes them equal, and the
        // motion plays once for each change.
        if (isOpen == ((MagicScroll)BaseElement).IsActive) return;
        Parts.Switch(isOpen = !isOpen);
        PlayAnimation(isOpen ? "active" : "unactive", AudioClip.Named(Sounds.PaperFlip));
    }

    protected override string HitMotion(int hit) => "blink";

    protected override Spawner MakeSpawner() => new(this) { Closing = "spawnEnd" };
}
