namespace Noxa.Switcher;

/// <summary>Lies on the floor under the pieces.</summary>
public interface ITileElement
{
    bool CanBeCollectedOnMatch();

    bool HaveGoldTileBehaviour();

    void TileCollected();
}

/// <summary>Feels the matches made on it.</summary>
public interface IMatchableTileElement : ITileElement
{
    void TileMatched();
}

/// <summary>Gives a gold tile something other than itself.</summary>
public interface ICollectedByGold
{
    Element? GetCollectedElement();

    ElementColor GetColor();
}

/// <summary>Hears of gold also where gold already lies.</summary>
public interface INotifyGoldTileActivationEvenIfAlreadyCreated
{
    bool AlwaysInformAboutGoldTileCreated() => true;
}

/// <summary>Takes gold only from certain sides.</summary>
public interface IActivatedByGoldTileFromDirection
{
    void GoldTileCreatedFromDirection();

    bool CanBeActivatedFromDirection(Position direction);
}

/// <summary>Fires when the board has settled.</summary>
public interface IDelayedActivation
{
    bool IsReadyToActivate();

    void WasActivated(bool status);

    bool CanHaveGoldTileWhenActivated();
}

/// <summary>Lays gold when the board has settled.</summary>
public interface IDelayedGoldTileGenerator : IDelayedActivation
{
    Direction GetDirectionToGenerate();

    List<Direction>? GetAllowedDirections();

    void SetAllowedDirections(List<Direction> directions);
}

/// <summary>Gets gold underneath when a booster hits it.</summary>
public interface IGenerateGoldTileOnBooster
{
    bool GenerateGoldTileOnBooster();
}
