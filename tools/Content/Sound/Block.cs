/*
 * Splits a text file into blocks: an unindented line opens one, and each indented line after it
 * joins the newest, keeping its path and line number for error messages.
 */
namespace Noxa.Content.Sound;

/// <summary>A named block: <c>name: description</c>, then indented lines.</summary>
internal sealed record Block(string Name, string Description, List<Line> Lines)
{
    public static List<Block> ReadAll(string path)
    {
        var blocks = new List<Block>();
        int number = 0;
        foreach (var raw in File.ReadLines(path))
        {
            number++;
            var where = $"{path}:{number}";
            // Skipped lines are still counted, so the numbers in errors match the file. Skipping
            // empty ones here also ensures that raw[0] exists below.
            if (raw.Trim() is "" || raw.TrimStart().StartsWith('#')) continue;
            if (char.IsWhiteSpace(raw[0]))
            {
                var block = blocks.LastOrDefault() ?? throw new ContentFault(where, "a line before the first name");
                block.Lines.Add(new Line(raw.Trim(), where));
            }
            else if (raw.Split(':', 2) is [var name, var description])
                blocks.Add(new Block(name.Trim(), description.Trim(), []));
            else
                throw new ContentFault(where, "expected 'name: description'");
        }
        return blocks;
    }
}
