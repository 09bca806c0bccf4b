namespace Noxa.Tests;

public class AvatarCacheTests : PlayerRun
{
    private static readonly Picture Face = new(3, 2);

    private static string[] Files => Directory.GetFiles(PlayerAvatarsCache.TextureCachePath);

    [Fact]
    public void PicturesOfAnyAddressLastAWeekHoweverOftenTheyAreUsed()
    {
        string[] urls = ["https://a.invalid/1?access_token=x&size=2", "https://a.invalid/" + new string('a', 600)];
        var cache = new PlayerAvatarsCache(Store);
        foreach (string url in urls) cache.Add(url, "v1", Face);
        Assert.Equal("https://a.invalid/1?size=2", PlayerAvatarsCache.StripURL(urls[0]));

        Pass(TimePeriod.Week);
        cache = new PlayerAvatarsCache(Store);
        Assert.All(urls, url =>
            Assert.Equal((3, true, false), (cache.Get(url)!.Width, cache.IsValid(url, "v1"), cache.IsValid(url, "v2"))));
        cache.Save(clearTextures: true);
        Pass(1);
        Assert.NotNull(cache.Get(urls[0]));
        Assert.Null(new PlayerAvatarsCache(Store).Get(urls[0]));
        Assert.Empty(Files);
    }

    [Fact]
    public void DamageCostsNoMoreThanTheCopyOnTheDisk()
    {
        new PlayerAvatarsCache(Store).Add("a", "v1", Face);
        File.WriteAllText(Files[0], "no picture");
        var cache = new PlayerAvatarsCache(Store);
        Assert.Equal((null, false), (cache.Get("a"), cache.IsValid("a", "v1")));

        Directory.Delete(PlayerAvatarsCache.TextureCachePath);
        File.WriteAllText(PlayerAvatarsCache.TextureCachePath.TrimEnd('/'), "no folder");
        cache.Add("b", "v1", Face);
        Assert.Same(Face, cache.Get("b"));

        Store.Save(PlayerAvatarsCache.CacheName, """{"urls":[{"url":"b","modified":"v1","last_access":"never"}]}""");
        Assert.False(new PlayerAvatarsCache(Store).IsValid("b", "v1"));
    }
}
