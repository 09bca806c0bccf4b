namespace Noxa.Switcher.View;

/// <summary>It tosses its pieces as soon as they are made; the board never waits for it.</summary>
[ViewOf(ElementType.PuppetGenerator)]
public sealed class PuppetGeneratorView : GeneratorView
{
    protected override Spawner MakeSpawner() => new(this) { Timing = new MotionStep { After = 0, EndsAtGate = true } };
}
