/*
 * Exercises the files a host handles around a run: a configuration overlaid with layers of
 * settings, the search for a fault in such a layer, and a log of bounded size. xunit builds a new
 * instance for each test case, so each one works in its own temporary folder, which Dispose
 * deletes with all it holds. No state passes from one test to the next.
 */
namespace Noxa.Tests;

/// <summary>What a host reads and writes around a run.</summary>
public sealed class HostFileTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void LaterSettingsHoldKeyByKey()
    {
        File.WriteAllText(Path.Combine(folder.FullName, "config.json"), """{"life":{"max":5,"total":99},"name":"shipped"}""");
        // Life.max goes from 5 to 6 to 7, while life.total stays 99 because no layer names it. The
        // nested and the dotted spelling reach the same setting.
        JsonNode[] layers = [JsonNode.Parse("""{"life":{"max":6},"name":"first"}"""), JsonNode.Parse("""{"life.max":7,"new.key":1}""")];
        var config = new Config(new OverlaidSettings(new TextFolder(folder.FullName), layers).Read(Config.ResourceName)!);
        Assert.Equal((7, 99), (config.GetInt("life.max"), config.GetInt("life.total")));
        Assert.Equal(("first", 1), (config.GetString("name"), config.GetInt("new.key")));
    }

    [Theory]
    [InlineData("""{"life":{"max":"6"},"name":5,"new":{"key":[1]}}""", null)]
    [InlineData("""{"life":{"max":"many"}}""", "'life.max' must be a number.")]
    [InlineData("""{"life":6}""", "'life' must be a group of settings.")]
    [InlineData("""{"life.max.more":6}""", "'life.max.more' lies in a setting that is no group.")]
    [InlineData("""{"names":"one"}""", "'names' must be a list.")]
    public void SettingsThatTheGameCouldNotReadAreNamed(string layer, string? fault)
    {
        var shipped = JsonNode.Parse("""{"life":{"max":5},"name":"shipped","names":[]}""");
        Assert.Equal(fault, OverlaidSettings.FindFault(shipped, JsonNode.Parse(layer)));
    }

    [Fact]
    public void TheLogKeepsItsNewestLinesAndItsSize()
    {
        // The text of these 501 lines alone has 3898 characters, so the upper bound holds only if
        // older lines were dropped. The log is disposed before its files are measured.
        using (var log = new LogFile(folder.FullName, mostBytes: 1000))
            for (int line = 0; line <= 500; line++) log.Write(Logger.Level.Info, $"line {line}", null);
        Assert.InRange(folder.GetFiles().Sum(file => file.Length), 1000, 2200);
        Assert.Contains(folder.GetFiles(), file => File.ReadAllText(file.FullName).Contains("line 500"));
    }
}
