/*
 * Turns the lines of a drawing into a LevelDrawing in two passes. Read first sorts the lines into
 * three stores, words, symbols and rows; only then are the values asked for, so a letter may be
 * explained below the rows that use it. The board's data is either the exported text under the
 * board key or comes from painting the rows. Faults are thrown as FormatException, and At puts the
 * line number in front. The stores keep what they have read, so each drawing needs a reader of its
 * own.
 */
using System.Globalization;
using Noxa.Switcher;

namespace Noxa.Levels;

/// <summary>Reads the text of a drawing: words with a colon, the rows of the board, and what its letters stand for.</summary>
internal sealed class DrawingReader(int number)
{
    public const string MovesKey = "moves";
    public const string StarsKey = "stars";

    private const int Side = 9;
    private const string FirstMoveKey = "first move";
    private const string ColorsKey = "colors";
    private const string GoalsKey = "goals";
    private const string DropsKey = "drops";
    private const string BoardKey = "board";
    private const string Comment = "//";
    private const string Means = "=";

    private static readonly string[] Keys = ["title", "idea", MovesKey, ColorsKey, GoalsKey, DropsKey, FirstMoveKey, StarsKey, BoardKey];

    /// <summary>
    /// The line is kept beside the text because values are read after all lines are sorted, when a
    /// fault must still name its place.
    /// </summary>
    private readonly Dictionary<string, (string Text, int Line)> words = [];
    /// <summary>
    /// Starts with the common letters, so a drawing that tries to give one of them another meaning
    /// is refused by TryAdd. Case counts: 'b' is taken, 'B' is free.
    /// </summary>
    private readonly Dictionary<string, Symbol> symbols = Symbol.Common.ToDictionary(symbol => symbol.Letter);
    private readonly List<(string[] Cells, int Line)> rows = [];

    public LevelDrawing Read(string[] lines)
    {
        for (int i = 0; i < lines.Length; i++)
        {
            // The cut comes before the line is sorted, so no value can hold the comment sign:
            // "title: A // B" gives the title "A". Trim also takes off the carriage return that
            // LevelDrawing.Parse leaves when it splits at line feeds.
            string line = lines[i].Split(Comment)[0].Trim();
            if (line.Length > 0) At(i + 1, () => ReadLine(line, i + 1));
        }
        string data = words.ContainsKey(BoardKey) ? Read(BoardKey, ReadExported) : Paint();
        return new LevelDrawing
        {
            Number = number,
            Title = Read("title", text => text),
            Idea = Read("idea", text => text),
            Moves = Read(MovesKey, ReadNumber),
            Stars = words.ContainsKey(StarsKey) ? Read(StarsKey, text => text.Split(' ').Select(ReadNumber).ToArray()) : [],
            FirstMove = words.ContainsKey(FirstMoveKey) ? Read(FirstMoveKey, ReadMove) : null,
            Data = data,
        };
    }

    private string Paint()
    {
        // Only the number of rows is checked here; ReadLine has already refused rows that don't
        // have nine cells.
        if (rows.Count != Side) throw new FormatException($"the board has {rows.Count} rows; draw {Side}");
        var preset = new Preset { Columns = Side, Rows = Side, Colors = Read(ColorsKey, ReadNumber) };
        new Canvas(preset, [.. rows.Select(row => FindSymbols(row.Cells, row.Line))]).Paint();
        if (words.ContainsKey(DropsKey))
            preset.Drops.AddRange(Read(DropsKey, ReadList).Select(drop => new PresetDrop(drop.Type, drop.Color, drop.Number)));
        // Goals must be read last: one without a number takes its amount from a LevelSupply made
        // of the preset, which needs its painted cells and its drops by then.
        return PresetParser.DumpToJson(preset, Read(GoalsKey, text => ReadGoals(text, new LevelSupply(preset))));
    }

    /// <summary>The editor's text says all that is on the board; a second word on any of it could only disagree.</summary>
    private string ReadExported(string text)
    {
        // Letters are only ever added to the common ones, so a larger count means that the drawing
        // explains a letter of its own.
        if (rows.Count > 0 || symbols.Count > Symbol.Common.Count() || new[] { ColorsKey, GoalsKey, DropsKey }.Any(words.ContainsKey))
            throw new FormatException($"'{BoardKey}:' holds the whole level; drop the rows, letters, colors, goals and drops");
        var preset = PresetParser.Parse(text, 0, false);
        if (preset is not { Columns: Side, Rows: Side })
            throw new FormatException($"no board of {Side} × {Side}; paste all that Export gives");
        // The parsed results serve as checks only; the text itself is returned just as it was
        // pasted.
        return RequirementsParser.Parse(text, 0, false) is { Length: > 0 }
            ? text
            : throw new FormatException("the level has no goal; give it one in the editor and export it again");
    }

    private static void At(int line, Action read)
    {
        try { read(); }
        catch (FormatException fault) { throw new FormatException($"line {line}: {fault.Message}", fault); }
    }

    /// <summary>
    /// NumberStyles.None takes digits alone, so a sign, a space, an empty text or a number too
    /// large for an int is refused. The result is never negative, and "07" gives 7.
    /// </summary>
    private static int ReadNumber(string text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int value)
        ? value
        : throw new FormatException($"'{text}' is no number");

    private static Ingredient[] ReadList(string text) => [.. text.Split(',').Select(Ingredient.Parse)];

    /// <summary>A goal without a number asks for all that the level has.</summary>
    private static Requirement[] ReadGoals(string text, LevelSupply supply) => [.. ReadList(text).Select(goal =>
    {
        if (!RequirementsParser.CanBeGoal(goal.Type))
            throw new FormatException($"{goal.Type} can't be a goal; ask for what it holds or feeds");
        // A missing number is 0 in Ingredient, so a written 0 also asks for the whole supply. A
        // supply without end isn't finite and is refused, as the cast to int below would have no
        // meaning for it.
        float amount = goal.Number > 0 ? goal.Number : supply.Of(goal.Type);
        return float.IsFinite(amount)
            ? new Requirement(goal.Type, goal.Color, (int)amount)
            : throw new FormatException($"there is no end of {goal.Type}; say how many");
    })];

    /// <summary>Column and row, counted from 1, and where to: "5 4 right".</summary>
    private static Move ReadMove(string text)
    {
        // Empty parts are not dropped, so a double space makes four parts and is refused.
        if (text.Split(' ') is not [var column, var row, var way])
            throw new FormatException($"'{text}' is no move; write column, row and direction: 5 4 right");
        // Positions count from 0 and y grows downwards: "5 4 right" goes from (4, 3) to (5, 3),
        // and "5 4 up" to (4, 2).
        var from = new Position(ReadNumber(column) - 1, ReadNumber(row) - 1);
        var step = way switch
        {
            "left" => new Position(-1, 0),
            "right" => new Position(1, 0),
            "up" => new Position(0, -1),
            "down" => new Position(0, 1),
            _ => throw new FormatException($"'{way}' is no direction; say up, down, left or right"),
        };
        return new Move(from, from + step);
    }

    private T Read<T>(string key, Func<string, T> read)
    {
        if (!words.TryGetValue(key, out var word)) throw new FormatException($"no line begins with '{key}:'");
        T? result = default;
        // At takes an Action, so the result comes out through the captured local. If read throws,
        // At throws as well and the default is never returned.
        At(word.Line, () => result = read(word.Text));
        return result!;
    }

    private void ReadLine(string line, int at)
    {
        string[] parts = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        int means = Array.IndexOf(parts, Means);
        // The length of the first word decides: longer than one character, and the line must be a
        // key with a colon. Otherwise '=' in second or third place makes it a meaning ("a = …" or
        // "a b = …"), and what is left must be a row of nine cells.
        if (parts[0].Length > 1) ReadWords(line, at);
        else if (means is 1 or 2) ReadMeaning(parts[..means], string.Join(' ', parts[(means + 1)..]));
        else if (parts.Length == Side) rows.Add((parts, at));
        else throw new FormatException($"a row of {parts.Length} cells; draw {Side}");
    }

    private void ReadWords(string line, int at)
    {
        // Only the first colon divides, so exported text keeps its own colons. The key must match
        // exactly; "Title:" and "title :" are both refused.
        int colon = line.IndexOf(':');
        string key = colon < 0 ? line : line[..colon];
        if (colon < 0 || !Keys.Contains(key))
            throw new FormatException($"'{key}' means nothing here; known are: {string.Join(", ", Keys)}");
        if (!words.TryAdd(key, (line[(colon + 1)..].Trim(), at))) throw new FormatException($"'{key}' is said twice");
    }

    /// <summary>A chain has two letters: one for its head, one for the rest.</summary>
    private void ReadMeaning(string[] letters, string text)
    {
        Ingredient[] ingredients = [.. text.Split('+').Select(Ingredient.Parse)];
        for (int i = 0; i < letters.Length; i++)
        {
            // With "a b = …" a becomes the head and b the link, and both share one array of
            // ingredients; a single letter gets None.
            var part = letters.Length == 1 ? ChainPart.None : i == 0 ? ChainPart.Head : ChainPart.Link;
            if (!symbols.TryAdd(letters[i], new Symbol(letters[i], ingredients, part)))
                throw new FormatException($"'{letters[i]}' stands for something already; take another letter");
        }
    }

    /// <summary>
    /// Paint calls this outside At, so the message has to name the line itself.
    /// </summary>
    private Symbol[] FindSymbols(string[] cells, int line)
    {
        var found = new Symbol[cells.Length];
        for (int x = 0; x < cells.Length; x++)
        {
            string letter = cells[x];
            if (!symbols.TryGetValue(letter, out found[x]!))
                throw new FormatException($"line {line}, cell {x + 1}: '{letter}' stands for nothing; say below the board: {letter} = …");
        }
        return found;
    }
}
