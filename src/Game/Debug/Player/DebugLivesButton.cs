/*
 * Changes the player's lives and immortality and reports the outcome. AddLives takes a negative
 * amount to remove lives; the other two keys go through Merge, which passes the state its own
 * current values except for the one that is to change.
 */
using static Noxa.DebugWidgets;

namespace Noxa;

public sealed class DebugLivesButton : Component, IDebugSection
{
    private static IPlayerState State => Need(Player.instance as IPlayerState);

    public Node[] Furnish() =>
    [
        Deeds(
            Deed("Add a life", () => AddLives(1, asExtraLives: false)), Deed("Take a life", () => AddLives(-1, asExtraLives: false)),
            Deed("Add an extra life", () => AddLives(1, asExtraLives: true)), Deed("Take all lives", RemoveAllLives),
            Deed("End immortality", RemoveImmortality)),
    ];

    public static void AddLives(int amount, bool asExtraLives)
    {
        State.AddLives(amount, asExtraLives);
        Report($"Lives: {State.Lives}");
    }

    /// <summary>
    /// The immortality that is left is handed back, cut to whole seconds, so that it outlasts the
    /// loss of lives.
    /// </summary>
    public static void RemoveAllLives() => Merge(0, (int)State.ImmortalityTimeLeftInSeconds);

    public static void RemoveImmortality() => Merge(State.Lives, -1);

    private static void Merge(int lives, int immortalitySeconds)
    {
        var it = State;
        it.Merge(it.Id, lives, it.MaxLives, it.Gold, immortalitySeconds, (int)it.NextLifeRegenerationInSeconds, it.IsPaying, it.IsFan);
        Report($"Lives: {it.Lives}, {(it.IsImmortal ? "immortal" : "mortal")}");
    }
}
