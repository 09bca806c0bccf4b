/*
 * Describes three generators through the Spawner each one builds. The orange tree also keeps its
 * own count of what is left: ShowStock refreshes it, and the spawner's opening callback reads it
 * to pick the motion.
 */
using Noxa.Assets;

namespace Noxa.Switcher.View;

[ViewOf(ElementType.CactusMonster)]
public sealed class CactusMonsterView : GeneratorView
{
    protected override Spawner MakeSpawner() => new(this)
    {
        Sign = new(this) { Loop = "active", LoopedClip = AudioClip.Named(Sounds.ChargedLoop) },
        Mouth = new(0, 0.4f), Offsets = [new(0, 0.45f, 0)],
        Closing = "reset",
    };
}

[ViewOf(ElementType.CandyBarMachine)]
public sealed class CandyBarMachineView : GeneratorView
{
    protected override Spawner MakeSpawner() => new(this)
    {
        Sign = Shaking,
        Timing = new() { After = 0.33f, EndsAtGate = true },
        Mouth = new(0, 0.5f),
        Offsets = [new(0, 0.8f, 0)],
    };
}

/// <summary>Bears as many oranges as are left; a number tells of those that have no room in its crown.</summary>
[ViewOf(ElementType.OrangeTree)]
public sealed class OrangeTreeView : GeneratorView
{
    private const int Drawn = 5;

    private int oranges;

    protected override string Farewell => "remove";

    /// <summary>
    /// With 7 left the badge reads 7; with 5 or fewer it is given 0, as the crown can show them
    /// all.
    /// </summary>
    protected override void ShowStock()
    {
        oranges = (int)Generation.Made.Left();
        Parts.ShowThings(oranges);
        Badge.Write(oranges > Drawn ? oranges : 0);
    }

    /// <summary>
    /// Picks the orange that falls: 7 or 5 left give "spawn1", 3 left give "spawn3" and the last
    /// one "spawn5". The clamp keeps the number within the motions for the drawn oranges.
    /// </summary>
    protected override Spawner MakeSpawner() => new(this)
    {
        Sign = Shaking,
        Opens = () => Spawner.Motion = $"spawn{Math.Clamp(Drawn + 1 - oranges, 1, Drawn)}",
        Mouth = new(0, 0.3f), Offsets = [new(0, 0.58f, 0)],
        Closing = "spawnEnd",
    };
}
