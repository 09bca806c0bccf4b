/*
 * Tests that a bundle survives being written to bytes and read back, and that damaged bytes are
 * refused. Both tests start from the same entries, which include two of one name and one of an
 * unknown kind. Read turns the bytes into a bundle whose Load looks for a name and a type
 * together.
 */
using Noxa.Engine;

namespace Noxa.Tests.Bundles;

public sealed class AssetBundleTests : WorldTest
{
    private readonly AssetBundle bundle = new(
    [
        new BundleEntry("Tutorial3", "text", "first"),
        new BundleEntry("Tutorial3", "text", "second"),
        new BundleEntry("Tip", "text", "tip"),
        new BundleEntry("Flower", "template", "AssetBundleTests.Flower"),
        new BundleEntry("assetbundlemanifest", "manifest", "base-a 01\nmap-root 02"),
        new BundleEntry("Later", "unheard-of", "x"),
    ]);

    [Fact]
    public void AssetsAreFoundByNameAndByKind()
    {
        // The entry holds only the template's key, so a maker must be registered under that key
        // before the template is used.
        Templates.Register("AssetBundleTests.Flower", () => new SceneObject("Flower"));
        var read = AssetBundle.Read("test", bundle.ToBytes());
        Assert.Equal("first", read.Load<string>("Tutorial3"));
        Assert.Equal("Flower", read.Load<Template>("Flower")!.Make().Name);
        Assert.Same(read.Load<Template>("Flower"), read.Load<Template>("Flower"));
        Assert.Null(read.Load<Template>("Tutorial3"));
        Assert.Null(read.Load<string>("Nothing"));
        Assert.Null(read.Load<object>("Later"));
        // Of the two entries named Tutorial3 only the first counts, here as in Load.
        Assert.Equal(["first", "tip"], read.LoadAll<string>());
        Assert.True(read.Contains("Tip"));
        Assert.False(read.HoldsScenes);

        var manifest = read.Load<BundleManifest>("assetbundlemanifest")!;
        Assert.Equal(["base-a", "map-root"], manifest.Names);
        // A name must match as a whole: map-root doesn't answer for map.
        Assert.Equal(("02", null), (manifest.HashOf("map-root"), manifest.HashOf("map")));
        read.Unload();
        Assert.Null(read.Load<string>("Tip"));
    }

    [Fact]
    public void DamagedBundlesAreRefused()
    {
        Assert.Equal(0xCBF43926, Crc32.Of("123456789"u8));
        byte[] data = bundle.ToBytes();
        uint crc = Crc32.Of(data);
        Assert.True(AssetBundle.Read("test", data, crc).Contains("Tip"));
        // One flipped bit must be noticed with the expected checksum and also without it.
        data[^1] ^= 1;
        Assert.Throws<ContentException>(() => AssetBundle.Read("test", data, crc));
        Assert.Throws<ContentException>(() => AssetBundle.Read("test", data));
        Assert.Throws<ContentException>(() => AssetBundle.Read("test", []));
    }
}
