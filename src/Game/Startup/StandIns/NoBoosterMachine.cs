namespace Noxa;

/// <summary>There is no booster machine.</summary>
internal sealed class NoBoosterMachine : ISpecialBoostersState
{
    public bool IsEnabled => false;

    public int JustBoughtBM { get; set; }

    public bool JustRestored { get; set; }

    public void Collect(int diamonds, bool resetNextRecharge)
    {
    }

    public void SetupTimeBM(int seconds)
    {
    }

    public void StopOnNextLoss()
    {
    }
}
