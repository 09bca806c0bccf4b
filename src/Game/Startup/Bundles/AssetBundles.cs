namespace Noxa;

public static partial class AssetBundles
{
    public static IAssetBundles? instance;
}
