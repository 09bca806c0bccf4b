namespace Noxa;

/// <summary>A component that is used again instead of being destroyed.</summary>
public interface IPooled
{
    /// <summary>Called each time the pool hands it out, on the active object.</summary>
    void PoolSpawn();

    /// <summary>Called each time it comes back, on the sleeping object.</summary>
    void PoolReset();
}
