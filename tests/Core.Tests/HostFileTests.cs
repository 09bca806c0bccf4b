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
        JsonNode[] layers = [JsonNode.Parse("""{"life":{"max":6},"name":"first"}"""), JsonNode.Parse("""{"life.max":7,"new.key":1}""")];
        var config = new Config(new OverlaidSettings(new TextFolder(folder.FullName), layers).Read(Config.ResourceName)!);
        Assert.Equal((7, 99), (config.GetInt("life.max"), config.GetInt("life.total")));
        Assert.Equal(("first", 1), (config.GetString("name"), config.GetInt("new.key")));
    }

    [Fact]
    public void TheLogKeepsItsNewestLinesAndItsSize()
    {
        using (var log = new LogFile(folder.FullName, mostBytes: 1000))
            for (int line = 0; line <= 500; line++) log.Write(Logger.Level.Info, $"line {line}", null);
        Assert.InRange(folder.GetFiles().Sum(file => file.Length), 1000, 2200);
        Assert.Contains(folder.GetFiles(), file => File.ReadAllText(file.FullName).Contains("line 500"));
    }
}
