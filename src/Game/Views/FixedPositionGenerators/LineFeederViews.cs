/*
 * Views of generators that differ in where things come out and in what their bodies show.
 * IceCastleView raises a gauge as its gate while the castle is active and lowers it when something
 * is given. The turnwise views take no hits and share one spawner setup, which SheepfoldView
 * replaces with its own mouth and offset. SpaceStationView also flips its body to suit the
 * direction and shuts down once. Both OnUpdate overrides make their own check first and then hand
 * over to the base.
 */
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Its gate is up while a penguin waits there for gold.</summary>
[ViewOf(ElementType.IceCastle)]
public sealed class IceCastleView : GeneratorView
{
    private const float GateSeconds = 0.4f;

    private ProgressAnimationController gate = null!;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        gate = ProgressAnimationController.PutOn(Body!);
    }

    public override void SetupForTip() => gate.Set(1);

    protected override string HitMotion(int hit) => "active";

    /// <summary>
    /// Target becomes 0 at once, while the gate is still sinking, so OnUpdate may raise it again
    /// from where it stands.
    /// </summary>
    protected override void OnGiven() => gate.MoveTo(0, GateSeconds);

    protected override Spawner MakeSpawner() =>
        new(this) { Mouth = new(0, -0.4f), Offsets = [new(0, -0.75f, 0)], Closing = "spawnEnd" };

    protected override void OnUpdate(bool isOnBoard)
    {
        // MoveTo sets Target to 1 straight away, so this doesn't run again at the next update and
        // "active2" isn't restarted. A busy spawner keeps the gate down until it is done.
        if (gate.Target == 0 && ((IceCastle)BaseElement).IsActive && !Spawner.IsBusy)
        {
            gate.MoveTo(1, GateSeconds);
            PlayAnimation("active2");
        }
        base.OnUpdate(isOnBoard);
    }
}

/// <summary>Gives by turns, whenever its line is free.</summary>
public abstract class TurnwiseFeederView : GeneratorView
{
    protected override bool TakesHits => false;

    protected override Spawner MakeSpawner() => new(this) { Closing = "spawnEnd" };
}

[ViewOf(ElementType.PinballMachine)]
public sealed class PinballMachineView : TurnwiseFeederView;

[ViewOf(ElementType.Sheepfold)]
public sealed class SheepfoldView : TurnwiseFeederView
{
    protected override Spawner MakeSpawner() =>
        new(this) { Mouth = new(0, -0.3f), Offsets = [new(0, -0.75f, 0)], Closing = "spawnEnd" };
}

/// <summary>Its belt runs to the side where satellites drop. Once it is out of action its lamps are dark and its panels hang.</summary>
[ViewOf(ElementType.SpaceStation)]
public sealed class SpaceStationView : TurnwiseFeederView
{
    private bool isDisabled;

    private SpaceStation Station => (SpaceStation)BaseElement;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Body!.FlipX = Station.Direction == Direction.Left;
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        // Waits until nothing is owed, the spawner is idle and the body's motion has ended, so
        // that shutting down doesn't cut off a last delivery. The flag keeps it from starting
        // again at each update.
        if (!isDisabled && Station.Disabled && !Owes && !Spawner.IsBusy && !Body!.IsPlaying)
        {
            isDisabled = true;
            Parts.Switch(isOn: false);
            PlayAnimation("unactive", AudioClip.Named(Sounds.MachineStop));
        }
        base.OnUpdate(isOnBoard);
    }
}
