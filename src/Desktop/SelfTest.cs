using System.Globalization;

namespace Noxa.Desktop;

/// <summary>
/// Plays the game without a display, with a player who is new each time:
/// <c>--offscreen [--level N] [--click NAME]… [--seconds N | --moment N] [--window WxH] [--picture FILE]</c>. The player has come to the
/// level. The picture is taken some seconds after the game has come to rest, or some moment after the last click, whatever is under way
/// then. The exit code tells whether all went well; errors in the log count as faults.
/// </summary>
internal static class SelfTest
{
    private const string Switch = "--offscreen";

    public static bool IsWanted(string[] args) => args.Contains(Switch);

    public static int Run(string[] args)
    {
        double seconds = 0;
        double? moment = null;
        string? picture = null;
        int level = 1;
        (int, int)? window = null;
        var clicks = new List<string>();
        for (int i = 0; i < args.Length; i++)
        {
            string value = i + 1 < args.Length ? args[i + 1] : "";
            switch (args[i])
            {
                case Switch:
                    continue;
                case "--seconds" when double.TryParse(value, CultureInfo.InvariantCulture, out seconds):
                    break;
                case "--moment" when double.TryParse(value, CultureInfo.InvariantCulture, out double later):
                    moment = later;
                    break;
                case "--picture" when value != "":
                    picture = value;
                    break;
                case "--level" when int.TryParse(value, out level):
                    break;
                case "--window" when value.Split('x') is [var width, var height]:
                    window = (int.Parse(width, CultureInfo.InvariantCulture), int.Parse(height, CultureInfo.InvariantCulture));
                    break;
                case "--click" when value != "":
                    clicks.Add(value);
                    break;
                default:
                    Console.Error.WriteLine($"usage: {Switch} [--level N] [--click NAME]... [--seconds N | --moment N] [--window WxH] [--picture FILE]");
                    return 2;
            }
            i++;
        }

        using var game = new Rehearsal(draws: true, window);
        try
        {
            game.WaitForRest();
            PlayerProgress.instance!.DebugResetProgressTo(new Level(level), withRocket: false);
            game.Click([.. clicks[..^(moment is null || clicks.Count == 0 ? 0 : 1)]]);
            if (moment is not null && clicks.Count > 0) game.Host.Click(clicks[^1]);
            game.Host.Wait(moment ?? seconds);
        }
        catch (Exception fault) when (fault is TimeoutException or InvalidOperationException)
        {
            Logger.LogError(fault.Message);
        }
        if (picture is not null) game.Host.TakePicture().SavePng(picture);
        Console.WriteLine($"{game.Screen}: {game.Errors.Count} errors");
        return game.Errors.Count == 0 ? 0 : 1;
    }
}
