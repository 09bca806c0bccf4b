/*
 * Checks the cache of player pictures through what it keeps in memory, in the store and as files
 * in the texture folder. Building a second cache on the same store stands for a restart, since
 * only what was stored or written can reach it. The tests cover expiry, the shrinking of large
 * pictures and damaged or unwritable files.
 */
namespace Noxa.Tests;

public class AvatarCacheTests : PlayerRun
{
    private static readonly Picture Face = new(3, 2);

    private static string[] Files => Directory.GetFiles(PlayerAvatarsCache.TextureCachePath);

    [Fact]
    public void PicturesOfAnyAddressLastAWeekHoweverOftenTheyAreUsed()
    {
        // The second address is longer than a file name may be on common file systems, so it
        // cannot serve as one unchanged.
        string[] urls = ["https://a.invalid/1?access_token=x&size=2", "https://a.invalid/" + new string('a', 600)];
        var cache = new PlayerAvatarsCache(Store);
        foreach (string url in urls) cache.Add(url, "v1", Face);
        Assert.Equal("https://a.invalid/1?size=2", PlayerAvatarsCache.StripURL(urls[0]));

        Pass(TimePeriod.Week);
        cache = new PlayerAvatarsCache(Store);
        Assert.All(urls, url =>
            Assert.Equal((3, true, false), (cache.Get(url)!.Width, cache.IsValid(url, "v1"), cache.IsValid(url, "v2"))));
        cache.Save(clearTextures: true);
        // At exactly one week the pictures were still there. One second more and a new cache drops
        // them, although they were read in between.
        Pass(1);
        Assert.NotNull(cache.Get(urls[0]));
        Assert.Null(new PlayerAvatarsCache(Store).Get(urls[0]));
        Assert.Empty(Files);
    }

    /// <summary>A file of a few kilobytes can hold millions of pixels of one colour.</summary>
    [Fact]
    public void HugePicturesAreKeptAsTheyAreShown()
    {
        byte[] file = new Picture(2048, 1024).ToPng();
        var cache = new PlayerAvatarsCache(Store);
        long before = GC.GetTotalMemory(forceFullCollection: true);
        for (int i = 0; i < 20; i++) cache.Add($"{i}", "v1", PlayerAvatarsCache.Decode(file)!);
        // At four bytes a pixel, twenty pictures of 2048 by 1024 would take about 168 MB; at 167
        // by 83 they take about 1.1 MB.
        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true) - before, 0, 5_000_000);
        // Left by an earlier version.
        foreach (string kept in Files) File.WriteAllBytes(kept, file);
        cache = new PlayerAvatarsCache(Store);
        Assert.Equal((167, 83), (cache.Get("7")!.Width, cache.Get("7")!.Height));
    }

    [Fact]
    public void DamageCostsNoMoreThanTheCopyOnTheDisk()
    {
        new PlayerAvatarsCache(Store).Add("a", "v1", Face);
        File.WriteAllText(Files[0], "no picture");
        var cache = new PlayerAvatarsCache(Store);
        Assert.Equal((null, false), (cache.Get("a"), cache.IsValid("a", "v1")));

        // This overload deletes only an empty folder, so the damaged picture must be gone by now.
        Directory.Delete(PlayerAvatarsCache.TextureCachePath);
        File.WriteAllText(PlayerAvatarsCache.TextureCachePath.TrimEnd('/'), "no folder");
        cache.Add("b", "v1", Face);
        Assert.Same(Face, cache.Get("b"));

        Store.Save(PlayerAvatarsCache.CacheName, """{"urls":[{"url":"b","modified":"v1","last_access":"never"}]}""");
        Assert.False(new PlayerAvatarsCache(Store).IsValid("b", "v1"));
    }
}
