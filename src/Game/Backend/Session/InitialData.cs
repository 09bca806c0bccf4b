namespace Noxa;

public interface IInitialData
{
    /// <summary>The program is another version than the one whose data was taken over last.</summary>
    bool VersionChanged();

    void Save();
}

/// <summary>Remembers for which version the data that ships with the game was taken over.</summary>
public sealed class InitialData : IInitialData
{
    public const string CacheName = "Noxa.InitialData.Version.dat";

    private readonly IStatePersistence Persistence;
    private readonly BundleVersion AppVersion;
    private BundleVersion StoredAppVersion = new("0.0.0");

    public InitialData(IStatePersistence persistence, BundleVersion appVersion)
    {
        (Persistence, AppVersion) = (persistence, appVersion);
        if (persistence.Load(CacheName) is { } version) StoredAppVersion = new BundleVersion(version);
    }

    public bool VersionChanged() => StoredAppVersion.ToLong() != AppVersion.ToLong();

    public void Save()
    {
        StoredAppVersion = AppVersion;
        Persistence.Save(CacheName, AppVersion.ToString());
    }
}
