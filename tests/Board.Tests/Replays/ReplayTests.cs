using System.Runtime.CompilerServices;

namespace Noxa.Switcher.Tests;

/// <summary>
/// Recorded games play out as they did. After a wanted change of the rules, record them anew with RECORD_REPLAYS=1 and read the difference.
/// </summary>
public class ReplayTests
{
    private static readonly bool IsRecording = Environment.GetEnvironmentVariable("RECORD_REPLAYS") == "1";

    public static TheoryData<string> Games => [.. Directory.GetFiles(Folder(), "*.txt").Select(file => Path.GetFileName(file)!).Order()];

    [Theory]
    [MemberData(nameof(Games))]
    public void Plays_out_as_recorded(string game)
    {
        string file = Path.Combine(Folder(), game);
        var recorded = Replay.Read(File.ReadAllText(file));
        var played = recorded.Play();
        if (IsRecording) File.WriteAllText(file, played.ToString());
        else recorded.AssertSameAs(played);
    }

    private static string Folder([CallerFilePath] string source = "") => Path.Combine(Path.GetDirectoryName(source)!, "Games");
}
