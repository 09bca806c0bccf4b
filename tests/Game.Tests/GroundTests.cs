/*
 * Tests the ground under the game: the pool of views, localized texts, the download cache and the
 * measuring of time, frames and memory. The test class itself serves as folders, texts and clock:
 * its constructor hands it to Machine, so a test moves time by setting UtcNow or
 * RealtimeSinceStartup. Downloads land in a temporary folder that belongs to one test and is
 * deleted after it.
 */
using System.Buffers.Binary;
using Noxa.Performance;
using Noxa.Switcher;

namespace Noxa.Tests;

public class GroundTests : GameTest, IFolders, ITextResources, IClock, IDisposable
{
    public GroundTests()
    {
        Machine.Folders = this;
        Machine.Texts = this;
        Machine.Clock = this;
    }

    public string PersistentData { get; } = Directory.CreateTempSubdirectory("quillmere-").FullName;

    public string TemporaryCache => PersistentData;

    public string StreamingAssets => PersistentData;

    public double RealtimeSinceStartup { get; set; }

    public DateTime UtcNow { get; set; } = DateTime.UtcNow;

    public string? Read(string name) => name switch
    {
        "Languages" => """{"en":"English","de":"Deutsch"}""",
        "Texts_en" => """{"left":"{0} of {1}","long":"one two three"}""",
        "Texts_de" => """{"left":"{0} von {1}"}""",
        _ => null,
    };

    /// <summary>
    /// The inherited Dispose comes first, and the folder goes last. The call doesn't lead back
    /// here, because an explicit implementation is reached only through the interface.
    /// </summary>
    void IDisposable.Dispose()
    {
        Dispose();
        Directory.Delete(PersistentData, recursive: true);
    }

    [Fact]
    public void AViewIsUsedAgainButNeverTwiceAtOnce()
    {
        var pool = new Views();
        var red = new ElementKey(ElementType.Pillow, ElementColor.Red);
        var first = pool.Get(red)!;
        var second = pool.Get(red)!;
        pool.Retrive(red, first);
        pool.Retrive(red, second);
        // This view is in the pool already. Taking it again would hand it out to two users at
        // once, so it is refused with an error.
        pool.Retrive(red, first);
        Assert.Contains("twice", Assert.Single(Errors));
        Assert.False(first.SceneObject.Active);
        Assert.Same(first, pool.Get(red));
        // A view may be destroyed while it lies in the pool; Get has to pass over it and make a
        // new one.
        second.SceneObject.DestroyImmediate();
        var third = pool.Get(red)!;
        Assert.NotSame(second, third);
        // One reset for two returns: the refused one didn't touch the view.
        Assert.Equal("spawned reset spawned", first.Life);
        Assert.Null(pool.Get(new ElementKey(ElementType.None, ElementColor.Red)));
        Assert.Null(pool.Get(new ElementKey(ElementType.Moon, ElementColor.None)));
    }

    [Fact]
    public void TextsInTheWorldFollowTheLanguage()
    {
        Language.instance = new Language(new PlayerPrefsWrapper());
        Texts.instance = new Texts();
        var sign = new SceneObject("Sign").With<TextRenderer>().With<LocalizedTextMesh>(it =>
        {
            it.Key = "left";
            it.Parameters = ["3", "5"];
        }).Enter();
        var text = sign.GetComponent<TextRenderer>()!;
        Assert.Equal("3 of 5", text.Text);
        // The name is the number of the placeholder: "0" replaces the 3 in {0} and leaves the 5 in
        // {1}.
        sign.GetComponent<LocalizedTextMesh>()!.SetParameter("0", "4");
        Language.instance.CurrentLang = "de";
        Assert.Equal("4 von 5", text.Text);
        // A sign that is switched off keeps its old text and catches up with the language when it
        // is switched on.
        sign.Active = false;
        Language.instance.CurrentLang = "en";
        Assert.Equal("4 von 5", text.Text);
        sign.Active = true;
        Assert.Equal("4 of 5", text.Text);
    }

    [Fact]
    public void DownloadsAreKeptForTwoWeeks()
    {
        const string url = "https://example.com/a.png";
        Assert.Null(DownloadCache.LoadData(url));
        Assert.False(DownloadCache.IsValid(url));
        DownloadCache.Save(url, new Picture(8, 6).ToPng());
        Assert.True(DownloadCache.IsValid(url));
        Assert.False(DownloadCache.IsValid(url.ToUpperInvariant()));
        // One minute beyond the 14 days.
        UtcNow = UtcNow.AddDays(14).AddMinutes(1);
        Assert.False(DownloadCache.IsValid(url));

        Assert.Null(DownloadCache.LoadTexture(url));
        Assert.Null(DownloadCache.LoadData(url));
        // The new picture is 9 wide and the old one 8, so the width tells which of them was read.
        DownloadCache.Save(url, new Picture(9, 9).ToPng());
        Assert.Equal(9, DownloadCache.LoadTexture(url)!.Width);
        DownloadCache.ClearAll();
        Assert.Null(DownloadCache.LoadData(url));
        Assert.Empty(Errors);
    }

    [Fact]
    public void ASmallFileThatClaimsToBeAHugePictureIsNone()
    {
        const string url = "https://example.com/huge.png";
        byte[] file = new Picture(1, 1).ToPng();
        // A PNG begins with its size, guarded by a checksum.
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(16), 32768);
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(20), 32769);
        // The checksum covers the 17 bytes from 12 on, four of the chunk's name and 13 of its
        // data, and stands right behind them at 29. Without a new one the file would be refused
        // for its checksum and the size never be tried.
        BinaryPrimitives.WriteUInt32BigEndian(file.AsSpan(29), Crc32.Of(file.AsSpan(12, 17)));
        DownloadCache.Save(url, file);
        Assert.Null(DownloadCache.LoadTexture(url));
        // 32768 × 32769 is 1,073,774,592, which still fits an int; four bytes for each pixel would
        // not.
        Assert.Throws<OverflowException>(() => new Picture(32768, 32769));
    }

    [Fact]
    public void MeasurementsTellHowLongTheGameSlept()
    {
        new SceneObject("Pauses").With<ApplicationPauseNotifier>().Enter();
        // A second notifier tells of the same pause, which must still count once.
        new SceneObject("Second").With<ApplicationPauseNotifier>().Enter();
        var monitoring = new PerformanceMonitoring();
        var section = new Profiler();
        section.Start(10);
        monitoring.Track("map", 500);
        RealtimeSinceStartup = 1;
        World.Pause(true);
        var begunAsleep = new Profiler();
        begunAsleep.Start();
        RealtimeSinceStartup = 2;
        World.Pause(false);
        // The name is being tracked already, so this start must not replace the first: 500 ms
        // given at the start and 3 s on the clock make 3500, of which 1000 were slept.
        monitoring.Track("map", 9000);
        RealtimeSinceStartup = 3;
        Assert.Equal(new MeasuredTime(3500, 1000), monitoring.EndTrack("map", 0));
        section.End();
        // 10 s given at the start plus 3 on the clock.
        Assert.Equal((13, 1), (section.TotalSeconds, section.SleepSeconds));
        begunAsleep.End();
        // Begun at 1 in the middle of the pause and ended at 3: two seconds, of which the one
        // until the wakening at 2 was sleep.
        Assert.Equal((2, 1), (begunAsleep.TotalSeconds, begunAsleep.SleepSeconds));
        Assert.Equal(default, monitoring.EndTrack("map", 0));
        Assert.Single(Errors);

        PerformanceUtil.AddFrameTime(0.017f);
        PerformanceUtil.AddFrameTime(0.5f);
        PerformanceUtil.AddMemoryUsage(102401);
        var report = JsonNode.Parse(PerformanceUtil.GetStatsAndClear());
        // The short frame falls into the first of six classes and the half second into the last.
        Assert.Equal("[1,0,0,0,0,1]", report["FrameTimes"].ToString());
        Assert.Equal("[0,1,0,0,0,0,0,0,0]", report["MemoryUsageKb"].ToString());
        Assert.Equal(0u, PerformanceUtil.FramesCollected);
    }

    private sealed class View : Component, IPooled
    {
        public string Life = "";

        public void PoolSpawn() => Life = (Life + " spawned").Trim();

        public void PoolReset() => Life += " reset";
    }

    private sealed class Views : Pool<View>
    {
        /// <summary>
        /// The template has no color, yet the test asks for a red pillow: Get falls back from the
        /// colored key to the colorless one.
        /// </summary>
        public Views() =>
            Templates[new ElementKey(ElementType.Pillow, ElementColor.None)] = new Template("Pillow", () => new SceneObject().With<View>());
    }
}
