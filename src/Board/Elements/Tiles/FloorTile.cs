namespace Noxa.Switcher;

/// <summary>A floor that a match on it takes up.</summary>
/// <param name="leavesByItself">Matters to searches only: collecting never asks.</param>
public abstract class FloorTile(bool leavesByItself = false) : Element, ITileElement
{
    public override bool CanBeRemoved() => leavesByItself;

    public virtual bool CanBeCollectedOnMatch() => true;

    public bool HaveGoldTileBehaviour() => false;

    public virtual void TileCollected()
    {
    }
}

public sealed class GrassTile() : FloorTile(leavesByItself: true);

public sealed class WoodenTile() : FloorTile(leavesByItself: true);

public sealed class RubyTile : FloorTile;

public sealed class ChemicalTile : FloorTile;

public sealed class GlitterTile : FloorTile;

public sealed class PaperTile : FloorTile;

public sealed class SnotTile : FloorTile;

public sealed class PaintTile(Direction direction) : FloorTile
{
    public Direction Direction { get; } = direction;
}

/// <summary>Where pigs come up.</summary>
public sealed class DirtTile : FloorTile
{
    public override bool CanBeCollectedOnMatch() => false;
}

/// <summary>Pieces only fall through.</summary>
public sealed class PassingTile : FloorTile
{
    public override bool CanBeCollectedOnMatch() => false;
}
