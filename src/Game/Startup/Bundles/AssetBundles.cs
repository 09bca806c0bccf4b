namespace Noxa;

public static class AssetBundles
{
    private const string Folder = "AssetBundles/";

    public static IAssetBundles? instance;

    /// <param name="fatalErrorHandler">Tells the player when the game lacks a part of itself.</param>
    /// <param name="assetsUrl">Of no use: all bundles ship with the game.</param>
    public static IAssetBundles CreateForPlatform(IFatalError fatalErrorHandler, string assetsUrl)
    {
        string revision = BuildInfo.instance?.BuildRevision ?? "";
        return new RealAssetBundles(
            GetFolder(revision, Machine.Application.Version, Machine.Application.Platform),
            new AssetBundleDownloader(), fatalErrorHandler, new AndroidAssetBundleCache(revision), RoutineHost.instance!);
    }

    /// <summary>The folder below the shipped content; browsers must not mix up the files of two builds.</summary>
    public static string GetFolder(string buildRevision, string engineVersion, PlatformKind platform) =>
        platform == PlatformKind.Web ? $"{Folder}{StripEngineVersion(engineVersion)}/{buildRevision.TrimEnd('+')}/" : Folder;

    /// <summary>The digits and dots at the beginning.</summary>
    public static string StripEngineVersion(string version) => string.Concat(version.TakeWhile(sign => sign is '.' or (>= '0' and <= '9')));
}
