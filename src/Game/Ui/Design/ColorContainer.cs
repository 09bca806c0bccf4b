/*
 * Holds a fixed list of named colours and finds one by its key. Shipped offers the palette under
 * its members' own names, and Get walks the list in order, so the first of two equal keys wins and
 * case matters.
 */
using Noxa.Ui;

namespace Noxa.Design;

/// <summary>Colours by name, for whatever is coloured by data.</summary>
public sealed class ColorContainer(params ColorContainer.ColorEntry[] colors)
{
    public readonly record struct ColorEntry(string Key, Color Value);

    /// <summary>
    /// The keys come from nameof, so renaming a palette member also renames the key that lookups
    /// must use.
    /// </summary>
    public static ColorContainer Shipped { get; } = new(
        new(nameof(Palette.Ink), Palette.Ink), new(nameof(Palette.Caption), Palette.Caption), new(nameof(Palette.Violet), Palette.Violet),
        new(nameof(Palette.Board), Palette.Board), new(nameof(Palette.Cell), Palette.Cell), new(nameof(Palette.Panel), Palette.Panel),
        new(nameof(Palette.Inset), Palette.Inset), new(nameof(Palette.Ribbon), Palette.Ribbon), new(nameof(Palette.Go), Palette.Go),
        new(nameof(Palette.Gold), Palette.Gold), new(nameof(Palette.Score), Palette.Score), new(nameof(Palette.Alarm), Palette.Alarm));

    /// <summary>Nothing is seen of a colour that isn't there.</summary>
    public Color Get(string key)
    {
        foreach (var entry in colors)
            if (entry.Key == key) return entry.Value;
        Logger.LogError($"Color for key {key} not found!");
        return Color.Clear;
    }

    /// <summary>
    /// Hands out a new array, so a caller that changes it leaves the container's list alone.
    /// </summary>
    public ColorEntry[] GetAll() => [.. colors];
}
