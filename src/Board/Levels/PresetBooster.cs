/*
 * Holds a booster's type, its amount and whether it spawns at the start.
 */
namespace Noxa.Switcher;

public sealed class PresetBooster(ElementType type, int amount, bool spawnOnStart)
{
    public ElementType Type { get; set; } = type;

    public int Amount { get; set; } = amount;

    public bool SpawnOnStart { get; set; } = spawnOnStart;
}
