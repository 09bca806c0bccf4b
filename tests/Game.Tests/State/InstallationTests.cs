/*
 * Checks that an installation's id is held in two places, the store and the preferences, and that
 * either restores the other. Each call of Open builds a new fingerprint over the same two places,
 * as a new start would. The last test covers flags with a lifetime, kept in the same store.
 */
namespace Noxa.Tests;

/// <summary>What names this installation, and the small flags it keeps.</summary>
public class InstallationTests : TestRun
{
    private static readonly string First = new('a', 32);
    private static readonly string Second = new('b', 32);

    private readonly InMemoryStatePersistence store = new();
    private readonly PlayerPrefsWrapper prefs = new();
    private readonly TimeProvider time = new();

    [Fact]
    public void AnInstallationKeepsItsIdWhicheverPlaceIsLost()
    {
        var fresh = Open();
        Assert.True(fresh.IsFirstLaunch);
        Assert.True(fresh.GeneratedLocalId.Length == 32 && fresh.GeneratedLocalId.All(char.IsLetterOrDigit));
        // A day passes so that a first launch time made anew would differ from the one kept.
        UtcNow = UtcNow.AddDays(1);
        Machine.Preferences.DeleteAll();
        Assert.Equal((fresh.GeneratedLocalId, false, fresh.FirstLaunchTimestamp),
            (Open().GeneratedLocalId, Open().IsFirstLaunch, Open().FirstLaunchTimestamp));
        // The preferences were emptied above, so the id can come only from what the calls of Open
        // wrote back there.
        store.ClearAll();
        Assert.Equal(fresh.GeneratedLocalId, Open().GeneratedLocalId);
        Assert.Equal(fresh.GeneratedLocalId, store.Load(SystemFingerprint.CacheName));
    }

    [Theory]
    [InlineData("a", "b", "b")]
    [InlineData("a", "-", "a")]
    [InlineData("-", "b", "b")]
    public void OfTwoIdsTheValidOrTheLaterOneHolds(string kept, string preferred, string expected)
    {
        // The first letter goes to the store and the second to the preferences, which win when
        // both are valid. Afterwards both places hold the same id.
        store.Save(SystemFingerprint.CacheName, Id(kept));
        prefs.SetString(SystemFingerprint.KeyName, Id(preferred));
        Assert.Equal(Id(expected), Open().GeneratedLocalId);
        Assert.Equal((Id(expected), Id(expected)),
            (store.Load(SystemFingerprint.CacheName), prefs.GetString(SystemFingerprint.KeyName, "")));
    }

    [Fact]
    public void FlagsExpire()
    {
        var jar = new CookieManager(new CookiePlayerPrefsStorage(store, time));
        jar.Set("day", true, 60);
        jar.Set("ever", "x", -1);
        jar = new CookieManager(new CookiePlayerPrefsStorage(store, time));
        // A lifetime of 60 seconds includes the sixtieth; the flag is gone at 61. A lifetime of -1
        // has no end.
        UtcNow = UtcNow.AddSeconds(60);
        Assert.True(jar.Get("day"));
        UtcNow = UtcNow.AddSeconds(1);
        Assert.Null(jar.Get("day"));
        Assert.Equal(("x", true, 1), (jar.GetValue("ever"), jar.IsPermanent("ever"), jar.GetAll().Length));
    }

    /// <summary>
    /// Any other letter gives a text too short to pass as an id.
    /// </summary>
    private static string Id(string letter) => letter switch { "a" => First, "b" => Second, _ => "no-id" };

    private SystemFingerprint Open() => new(store, null, prefs, time, "machine");
}
