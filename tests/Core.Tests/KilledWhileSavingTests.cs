/*
 * Runs a second process that keeps saving numbered documents, kills it after a random delay and
 * loads what it left behind. Four savers do this side by side, each in its own folder, and each
 * round goes on from the number found last. The process prints the saves it has finished, so what
 * is loaded may be ahead of the last printed number but not behind it.
 */
using System.Diagnostics;
using System.Globalization;

namespace Noxa.Tests;

public class KilledWhileSavingTests : TestRun
{
    private const int Savers = 4;
    private const int KillsEach = 12;

    [Fact]
    public async Task NoDocumentIsEverLostOrTorn()
    {
        Logger.SetEnabled(false);
        int[] saved = await Task.WhenAll(Enumerable.Range(0, Savers).Select(saver => Task.Run(() => SaveAndKill(saver))));
        // Each of the 12 rounds brings at least one save, so a count above 12 also shows that some
        // round got further than its first.
        Assert.All(saved, count => Assert.True(count > KillsEach, $"only {count} saves"));
    }

    private int SaveAndKill(int saver)
    {
        string folder = Path.Combine(PersistentData, $"saver{saver}");
        var moment = new Random(saver);
        int last = 0;
        int lastLarge = 0;
        for (int kill = 0; kill < KillsEach; kill++)
        {
            int start = last + 1;
            int told = RunUntilKilled(folder, start, moment.Next(30));
            string? small = Load(folder, EndlessSaver.Small);
            Assert.NotNull(small);
            // Both documents must come from the same save, even if the kill fell between them.
            Assert.Equal(small, Load(folder, EndlessSaver.Twin));
            last = int.Parse(small.Split(' ')[0], CultureInfo.InvariantCulture);
            Assert.Equal(EndlessSaver.TextOf(last, 20), small);
            Assert.True(last >= told, $"Save {told} was reported done, but {last} came back.");

            // Rounds down to a multiple: if LargeEvery were 10, told 37 would give 30. That raises
            // the bound when this round started at 25, but not when it started at 31.
            int toldLarge = told / EndlessSaver.LargeEvery * EndlessSaver.LargeEvery;
            if (toldLarge >= start) lastLarge = toldLarge;
            if (lastLarge == 0) continue;
            string? large = Load(folder, EndlessSaver.Large);
            Assert.NotNull(large);
            int number = int.Parse(large.Split(' ')[0], CultureInfo.InvariantCulture);
            Assert.InRange(number, lastLarge, last);
            Assert.True(EndlessSaver.TextOf(number, 100_000) == large, "The large document is torn.");
            lastLarge = number;
        }
        return last;
    }

    private static string? Load(string folder, string name)
    {
        // Machine.Folders is shared by the savers running in parallel, so the lock keeps one from
        // changing the folder before another has loaded.
        lock (typeof(Machine))
        {
            Machine.Folders = new EndlessSaver.OneFolder(folder);
            return new ProtectedApplicationDataCache().Load(name);
        }
    }

    private static int RunUntilKilled(string folder, int start, int milliseconds)
    {
        string[] arguments = [typeof(EndlessSaver).Assembly.Location, folder, $"{start}"];
        using var program = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        // Waiting for the first number keeps the start of the process out of the delay and
        // guarantees a number to return.
        string? line = program.StandardOutput.ReadLine();
        Thread.Sleep(milliseconds);
        program.Kill();
        // With "8\n9\n1" left in the pipe, the result is 9, because the 1 may be the start of 10.
        string rest = program.StandardOutput.ReadToEnd();
        program.WaitForExit();
        // The last line may have been cut off by the kill.
        string[] told = (line + "\n" + rest[..(rest.LastIndexOf('\n') + 1)]).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        return int.Parse(told[^1], CultureInfo.InvariantCulture);
    }
}
