/*
 * Cuts the tutorial script file into single scripts and has a TutorialWriter build each. A line
 * without space in front is a title and begins a new writer through Begin; indented lines go to
 * the current writer's Read. ReadAll is lazy and hands out a script when the next title or the end
 * of the file is reached, while Guard adds the line number to format faults.
 */
using Noxa.Levels;
using Noxa.Switcher;

namespace Noxa.Content;

/// <summary>Makes the scripts that the game reads of <c>content/tutorials/scripts.txt</c>, whose own README explains its words.</summary>
internal static class TutorialScripts
{
    private const string LevelWord = "level ";

    public static readonly string File = Path.Combine(Place.Sources, "tutorials", "scripts.txt");

    /// <returns>Each script by the name of its asset.</returns>
    public static IEnumerable<(string Name, string Text)> ReadAll()
    {
        TutorialWriter? script = null;
        string name = "";
        int number = 0;
        foreach (string line in System.IO.File.ReadLines(File))
        {
            number++;
            string text = line.Split('#')[0].TrimEnd();
            if (text == "") continue;
            if (!char.IsWhiteSpace(text[0]))
            {
                // The next title is the only sign that the script before it is complete; the last
                // one is handed out after the loop.
                if (script is not null) yield return (name, script.Finish());
                (name, script) = Guard(number, () => Begin(text));
                continue;
            }
            Guard(number, () => (script ?? throw new FormatException("begin with the name of a script")).Read(text.Trim()));
        }
        if (script is not null) yield return (name, script.Finish());
    }

    /// <summary>Level scripts are kept by their number, the others by their name.</summary>
    private static (string, TutorialWriter) Begin(string title)
    {
        if (!title.StartsWith(LevelWord, StringComparison.Ordinal))
        {
            // "Shop as seen-shop" gives the asset TutorialShop with the identifier "seen-shop";
            // without " as " the identifier is null.
            string[] names = title.Split(" as ", StringSplitOptions.TrimEntries);
            return ($"Tutorial{names[0]}", new TutorialWriter(names.ElementAtOrDefault(1), null));
        }
        string number = title[LevelWord.Length..].Trim();
        // Drawings have at least two digits in their names, so level 7 is sought as "07", yet its
        // script is called Tutorial7.
        string drawing = Path.Combine(LevelsStep.Folder, number.PadLeft(2, '0') + LevelDrawing.Extension);
        if (!System.IO.File.Exists(drawing)) throw new FormatException($"there is no level {number}");
        return ($"Tutorial{number}", new TutorialWriter($"level{number}", LevelsStep.Read(drawing)));
    }

    private static T Guard<T>(int line, Func<T> read)
    {
        try { return read(); }
        catch (FormatException fault) { throw new ContentFault($"{File}:{line}", fault.Message, fault); }
    }

    /// <summary>
    /// Returns a value only to fit the generic form, so that faults are translated in one place.
    /// </summary>
    private static void Guard(int line, Action read) => Guard(line, () =>
    {
        read();
        return true;
    });
}
