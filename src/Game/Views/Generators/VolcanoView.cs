/*
 * Gives the volcano a looped motion and sound as its sign, and lets pieces start slightly above
 * its centre.
 */
using Noxa.Assets;

namespace Noxa.Switcher.View;

[ViewOf(ElementType.Volcano)]
public sealed class VolcanoView : GeneratorView
{
    protected override Spawner MakeSpawner() => new(this)
    {
        Sign = new(this) { Loop = "active", LoopedClip = AudioClip.Named(Sounds.ChargedLoop) },
        Offsets = [new(0, 0.15f, 0)],
        Closing = "idle",
    };
}
