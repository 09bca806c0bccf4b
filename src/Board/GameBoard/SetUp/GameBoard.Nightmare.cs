/*
 * Brings nightmare pieces onto the board, one at a time, and tells listeners which kind comes
 * next. SetupNightmare switches the mode on and chooses the first kind. UpdateNightmareSpawn acts
 * when spawnNightmareElement is set: it places the chosen kind, then has PrepareNextNightmareSpawn
 * choose the following one. SetupNightmare has to come first, since the next kind starts as None.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    private const int MovesPerNightmare = 4;

    /// <summary>The kinds of nightmare pieces; the groups take turns.</summary>
    private static readonly ElementType[][] PossibleNightmareSpawns =
        [[ElementType.Pumpkin, ElementType.Spider], [ElementType.NightmareGhost]];

    private bool IsNightmare;
    private bool spawnNightmareElement;
    private int nightmareSpawnIdx;
    private ElementType nextNightmareTypeSpawn = ElementType.None;

    /// <summary>What the tutorial shows first.</summary>
    private readonly Queue<ElementType> nightmareSpawnQueue = [];

    /// <summary>Makes every fourth move of the player bring a nightmare piece.</summary>
    public void SetupNightmare(bool nightmare, bool tutorial)
    {
        IsNightmare = nightmare;
        if (!nightmare) return;
        nightmareSpawnQueue.Clear();
        if (tutorial)
        {
            nightmareSpawnQueue.Enqueue(ElementType.Pumpkin);
            nightmareSpawnQueue.Enqueue(ElementType.NightmareGhost);
            nightmareSpawnQueue.Enqueue(ElementType.Spider);
        }
        PrepareNextNightmareSpawn();
        // Nothing has landed yet, so null and INVALID are passed and only the coming kind carries
        // meaning.
        OnNightmareGenerated?.Invoke(null, Position.INVALID, null, Position.INVALID, nextNightmareTypeSpawn);
    }

    /// <summary>Chooses the next kind, which is shown before it comes.</summary>
    public void PrepareNextNightmareSpawn()
    {
        if (!nightmareSpawnQueue.TryDequeue(out nextNightmareTypeSpawn))
        {
            var group = PossibleNightmareSpawns[nightmareSpawnIdx];
            nextNightmareTypeSpawn = group[random.Next(group.Length)];
        }
        // The turn moves on for queued kinds too: from index 0, the three tutorial pieces leave it
        // at 1, so the fourth piece is a NightmareGhost.
        nightmareSpawnIdx = (nightmareSpawnIdx + 1) % PossibleNightmareSpawns.Length;
    }

    /// <summary>Puts the nightmare piece that is due on a plain piece; it waits while there is none.</summary>
    public bool UpdateNightmareSpawn()
    {
        if (!spawnNightmareElement) return false;
        UpdateAvailablePillows(null, true);
        // The flag stays set here, so the next call tries again.
        if (pillowsOnBoard.Count == 0) return false;
        spawnNightmareElement = false;
        PossibleMove = null;
        StepData.Reset();

        var landed = pillowsOnBoard[random.Next(pillowsOnBoard.Count)];
        var position = GetPillowPosition(landed.Id);
        bool clearsTile = tiles[position.x, position.y]?.Type == ElementType.GoldTile;
        var element = Element.Create(nextNightmareTypeSpawn, ElementColor.None);
        // A kind with a cage is laid over the piece, which stays; any other kind takes its place.
        // That is why the event below names the landed piece only when there is no cage.
        if (element.Cage is { } cage) SpawnCage(cage, position);
        else SpawnElement(element, position);
        if (clearsTile) tiles[position.x, position.y] = Element.CreateEmpty();
        pillowsOnBoard.Remove(landed);
        // Has to follow the creation of the element and precede the event, which reports the new
        // piece together with the next kind.
        PrepareNextNightmareSpawn();
        OnNightmareGenerated?.Invoke(
            element,
            position,
            element.Cage is null ? landed : null,
            clearsTile ? position : Position.INVALID,
            nextNightmareTypeSpawn);
        return true;
    }
}
