namespace Noxa;

public interface IUniverseState : IUniverse
{
    void SetLevel(Level level, int type, int timeLock, int[] scoresForStars, bool saveImmediately);

    void Save();

    /// <summary>Announces a whole new list. A longer one than before starts from nothing.</summary>
    void SetCount(int count);
}
