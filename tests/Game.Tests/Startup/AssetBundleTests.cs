/*
 * Tests loading asset bundles from disk through a cache of copies, and downloading them from a
 * server that never answers. The constructor writes five small bundles, their checksums and a
 * manifest into the content folder, then loads checksums and manifest as the game would. Tests
 * that need a loader without loaded bundles create another over the same folders. Fatal errors
 * come back to the test class, which collects them for comparison.
 */
using System.Collections;
using Noxa.Tests.Backend;

namespace Noxa.Tests.Startup;

public sealed class AssetBundleTests : ContentRun, IFatalError
{
    private readonly List<string> fatal = [];
    private readonly IAssetBundles bundles;

    public AssetBundleTests()
    {
        var crcs = JsonNode.NewObject();
        var manifest = new List<(string, string)>();
        foreach (string name in (string[])["base-a", "basement", "base-b", "broken", "map-root"])
        {
            // Each bundle holds one asset under a name common to all and one under a name of its
            // own. Both contain the bundle's name, so a loaded asset tells where it came from.
            byte[] data = new AssetBundle([new BundleEntry("Shared", "text", name), new BundleEntry("Of" + name, "text", name)]).ToBytes();
            crcs[name] = (long)Crc32.Of(data);
            manifest.Add((name, "1"));
            // The checksum was taken before this byte is flipped, so the file no longer matches
            // its entry.
            if (name == "broken") data[^1] ^= 1;
            Write("AssetBundles/" + name, data);
        }
        Write("AssetBundles/AssetBundles",
            new AssetBundle([new BundleEntry("assetbundlemanifest", "manifest", new BundleManifest(manifest).ToString())]).ToBytes());
        Write("AssetBundles/AssetBundles.json", crcs.ToString());
        bundles = Create();
        Run(bundles.LoadCrcs());
        Run(bundles.LoadManifest());
    }

    private string CopyOfBaseA => Machine.Folders.TemporaryCache + "/AssetBundles/base-a";

    void IFatalError.ShowFatalError(string errorMessage) => fatal.Add(errorMessage);

    [Fact]
    public void BundlesLoadInTheOrderOfTheirCallsAndOneThatIsBrokenHoldsUpNobody()
    {
        // All four loads are begun before any is waited for, so they queue up. The spread runs the
        // query once, which begins each load once.
        Routine[] loads = [.. new[] { "map-root", "broken", "base-a", "map-root" }.Select(name => Begin(bundles.Load(name)))];
        Assert.True(bundles.IsLoading("base-a"));
        Host.WaitUntil(() => loads[0].IsDone);
        Assert.Equal(["map-root"], bundles.BundlesLoaded);
        Host.WaitUntil(() => loads.All(load => load.IsDone));
        Assert.Equal(["map-root", "base-a"], bundles.BundlesLoaded);
        Assert.Equal(["Failed to load Asset Bundle 'broken'."], fatal);
        Assert.False(bundles.IsLoading("broken"));
        // With two bundles holding "Shared", the one loaded first answers. An asset whose bundle
        // isn't loaded is null.
        Assert.Equal(("map-root", "base-a", null),
            (bundles.LoadAsset<string>("Shared"), bundles.LoadAsset<string>("Ofbase-a"), bundles.LoadAsset<string>("Ofbase-b")));
    }

    [Fact]
    public void APrefixNamesItsBundlesAndPersistentOnesStay()
    {
        // The prefix is matched with its dash: "base" finds base-a and base-b but not basement.
        Run(bundles.LoadBundlesWithPrefix("base"));
        Assert.Equal(["base-a", "base-b"], bundles.BundlesLoaded);
        Assert.True(bundles.BaseLoaded);
        // The bundle is already loaded; loading it as persistent is what makes the Unload below
        // pass it by.
        Run(bundles.LoadPersistent("base-a"));
        foreach (string name in bundles.BundlesLoaded) bundles.Unload(name);
        Assert.Equal(["base-a"], bundles.BundlesLoaded);
        Assert.True(bundles.GetLoadedBundlesSize() == bundles.GetSize("base-a") && bundles.GetSize("base-b") == 0);
    }

    [Fact]
    public void ADamagedCopyIsReplacedByTheSource()
    {
        Run(bundles.Load("base-a"));
        byte[] copy = File.ReadAllBytes(CopyOfBaseA);
        File.WriteAllBytes(CopyOfBaseA, [1, 2, 3]);
        // The first round meets the damaged copy and must replace it, the second reads the
        // replacement. Each needs a new loader, because one that holds the bundle already wouldn't
        // show what is on disk.
        foreach (string _ in (string[])["with the damaged copy", "with a fresh one"])
        {
            var later = Create();
            Run(later.LoadCrcs());
            Run(later.Load("base-a"));
            Assert.Equal("base-a", later.LoadAsset<string>("Shared"));
        }
        Assert.Equal(copy, File.ReadAllBytes(CopyOfBaseA));
        Assert.Empty(fatal);
    }

    [Fact]
    public void CopiesCountOnlyForTheBuildThatHasMadeThem()
    {
        new SceneObject("Build").With<BuildInfo>().Enter();
        var shipped = AssetBundles.CreateForPlatform(this, "");
        Run(shipped.LoadCrcs());
        Run(shipped.Load("base-a"));
        uint crc = Crc32.Of(File.ReadAllBytes(CopyOfBaseA));
        // The same file with the same checksum is valid for the revision that copied it and
        // invalid for another.
        Assert.True(new AndroidAssetBundleCache(BuildInfo.instance!.BuildRevision).IsCacheValid(CopyOfBaseA, crc));
        Assert.False(new AndroidAssetBundleCache("").IsCacheValid(CopyOfBaseA, crc));
    }

    [Fact]
    public void WithoutAManifestThePlayerIsToldAndNoBundleExists()
    {
        Write("AssetBundles/AssetBundles", "damaged");
        var later = Create();
        Run(later.LoadManifest());
        // Without a manifest the prefix matches nothing, and the load still has to end without a
        // fault.
        Run(later.LoadBundlesWithPrefix("base"));
        Assert.Equal(["Failed to load Asset Bundle Manifest."], fatal);
        Assert.Equal((false, false), (later.Exists("base-a"), later.BaseLoaded));
    }

    [Fact]
    public void ADownloadThatStandsStillIsBegunAnewAndThenGivenUp()
    {
        // The task never completes, so the server takes the call and stays silent.
        using var server = new TestServer { Answer = _ => new Reply("") { After = new TaskCompletionSource().Task } };
        double began = Time.UnscaledNow;
        bool hasFailed = false;
        var download = Begin(new AssetBundleDownloader().Download(server.Url + "map-root", (_, _) => { }, () => hasFailed = true));
        Host.WaitUntil(() => download.IsDone, atMostSeconds: 20);
        Assert.Equal((true, 3), (hasFailed, Log.Count(line => line.StartsWith("Asset Bundle download failed"))));
        // Three failed tries in nine to ten seconds make about three seconds of patience for each.
        Assert.InRange(Time.UnscaledNow - began, 9, 10);
    }

    private IAssetBundles Create() =>
        new RealAssetBundles("AssetBundles/", new AssetBundleDownloader(), this, new SlowCache(), RoutineHost.instance!);

    /// <summary>Takes its time, so that loads overlap.</summary>
    private sealed class SlowCache : IAssetBundleCache
    {
        /// <summary>
        /// The revision is the same for every loader of these tests, so a copy made through one
        /// counts for the next.
        /// </summary>
        private readonly AndroidAssetBundleCache real = new("7");

        public IEnumerator CacheBundle(string url, uint crc)
        {
            yield return Wait.Seconds(0.1f);
            yield return real.CacheBundle(url, crc);
        }

        public string? GetCachedUrl(string url, uint crc) => real.GetCachedUrl(url, crc);

        public void Forget(string url) => real.Forget(url);
    }
}
