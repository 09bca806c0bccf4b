/*
 * Checks the sources of settings: the flat configuration, the preferences kept per player, and the
 * values that can be named from outside. The configuration throws for unknown keys, whereas
 * preferences fall back to a default and the resolver answers null.
 */
namespace Noxa.Tests;

public class SettingsTests : TestRun
{
    [Fact]
    public void ConfigurationIsFlatAndHasNoDefaults()
    {
        var config = new Config("""{"a":{"b":{"c":1},"on":true},"d":[1,"2"],"empty":{}}""");
        Assert.Equal((1, "true"), (config.GetInt("a.b.c"), config.GetString("a.on")));
        Assert.Equal(["1", "2"], config.GetStringArray("d"));
        Assert.Throws<KeyNotFoundException>(() => config.GetInt("A.b.c"));
        // The array is read lazily, so a missing key shows only when the result is enumerated.
        var late = config.GetStringArray("missing");
        Assert.Throws<KeyNotFoundException>(() => late.ToList());
        // Both spellings flatten to a.b, and a duplicate key is refused.
        Assert.Throws<ArgumentException>(() => new Config("""{"a.b":1,"a":{"b":2}}"""));
        Assert.Equal("Config:\n\"a.b.c\": \"1\",\n\"a.on\": \"true\",\n\"d\": \"[1,\"2\"]\",\n", config.ToString());
    }

    [Fact]
    public void SettingsMoveToThePlayersOwnKeysWithTheFirstWrite()
    {
        var prefs = new PlayerPrefsWrapper();
        prefs.SetInt("level", 3);
        prefs.SetPrefsId("123");
        prefs.SetPrefsId("");
        // The empty id did not replace 123. As 123_level does not exist yet, the shared 3 is read;
        // the next write creates 123_level and leaves the shared value alone.
        Assert.Equal(3, prefs.GetInt("level", 0));
        prefs.SetInt("level", 4);
        Assert.Equal((4, 3, 4), (prefs.GetInt("level", 0), Machine.Preferences.GetInt("level"), Machine.Preferences.GetInt("123_level")));

        prefs.SetPrefsId("9");
        Assert.Equal(3, prefs.GetInt("level", 0));
        prefs.SetPrefsId("123");
        // The shared 3 must not show through once the player's own value is deleted.
        prefs.DeleteKey("level");
        Assert.False(prefs.HasKey("level"));
    }

    [Fact]
    public void ABrokenNumberReadsAsTheDefault()
    {
        var prefs = new PlayerPrefsWrapper();
        prefs.SetLong("time", long.MaxValue);
        Assert.Equal(long.MaxValue, prefs.GetLong("time", 0));
        prefs.SetString("time", "soon");
        Assert.Equal(7, prefs.GetLong("time", 7));
        Assert.Equal(Logger.Level.Warning, Assert.Single(Logged).Level);
    }

    [Fact]
    public void OnlyListedValuesCanBeNamedFromOutside()
    {
        int lives = 3;
        var resolver = new DynamicVariableResolver();
        // The resolver is given functions rather than values, so it sees the later 4.
        resolver.RegisterModule("Player", new Dictionary<string, Func<object?>> { ["Lives"] = () => lives });
        lives = 4;
        Assert.Equal(4, resolver.Resolve("PLAYER.Lives"));
        // The module's name ignores case, but the value's name must match exactly.
        Assert.All(["player.lives", "player.Gold", "other.Lives", "Lives", ""], text => Assert.Null(resolver.Resolve(text)));
    }
}
