namespace Noxa;

public static class Cache
{
    /// <summary>A browser build keeps its documents in memory; everywhere else they lie on disk.</summary>
    public static IStatePersistence CreateStatePersistence() =>
        Platform.IsWeb ? new InMemoryStatePersistence() : new ProtectedApplicationDataCache();
}
