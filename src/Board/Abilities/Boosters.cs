namespace Noxa.Switcher;

/// <summary>Fires the effect of a player's booster.</summary>
public interface IOnBoardBooster
{
    void BoosterMatched();

    BoosterType GetBoosterType();

    bool IsReady();

    void BoosterActivated();

    int GetAmount();

    void SpawnedOnStart();

    bool DefaultActivationMechanicIsDisabled();
}

/// <summary>A bonus that is also won as a booster.</summary>
public interface IOnBoardBonusBooster
{
    BoosterType GetBoosterType();
}

/// <summary>Plays its effect at once.</summary>
public interface IOnBoardImmediateBooster;

/// <summary>Goes off when another booster hits it.</summary>
public interface IBoosterActivableBooster
{
    bool CanBeActivatedByBoosters();
}
