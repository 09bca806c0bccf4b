/*
 * Checks the tables of materials and voices and returns each slip as a sentence for DataStep to
 * print with the file's name. Both checks flatten their table into entries of kind, entry and
 * place, and share FindSlips, which looks for unknown kinds and for entries that occur more than
 * once.
 */
using System.Text.RegularExpressions;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa.Content;

/// <summary>What elements are made of and what they say. The game reads each table whole: after one slip in it no level starts.</summary>
internal static partial class KindTables
{
    private const string AllOthers = "*";

    /// <summary>
    /// The kind itself is the entry here, so a kind may belong to one material only. "*" isn't
    /// accepted in this table.
    /// </summary>
    public static IEnumerable<string> CheckMaterials(JsonNode table) =>
        FindSlips(from material in table.Members
                  from kind in material.Value["kinds"].AsText.Split(' ')
                  select (kind, kind, material.Key)).Concat(
            from material in table.Members
            where !Colour().IsMatch(material.Value["colour"].AsText)
            select $"the colour of '{material.Key}' can't be read; write it as #RRGGBB");

    /// <summary>
    /// The entry joins moment and kind: a kind may speak at many moments, but have one sound at
    /// each. Moments are lowered because they are parsed without regard to case, so "Hit" and "hit"
    /// must clash.
    /// </summary>
    public static IEnumerable<string> CheckVoices(JsonNode table)
    {
        var moments = table.Members.SelectMany(block => block.Key.Split(' '));
        var unknown = moments.Distinct().Where(moment => !Enum.TryParse<Moment>(moment, ignoreCase: true, out _));
        return unknown.Select(moment => $"there is no moment '{moment}'; take one that the table's first lines explain").Concat(
            FindSlips(from block in table.Members
                      from sound in block.Value.Members
                      from kind in sound.Value.AsText.Split(' ')
                      from moment in block.Key.ToLowerInvariant().Split(' ')
                      select (kind, $"'{moment}' of {kind}", sound.Key), AllOthers));
    }

    /// <summary>
    /// A key with two moments yields the same kind and place twice; DistinctBy reports an unknown
    /// kind once for them.
    /// </summary>
    private static IEnumerable<string> FindSlips(IEnumerable<(string Kind, string Entry, string Place)> entries, string? allOthers = null)
    {
        foreach (var entry in entries.DistinctBy(entry => (entry.Kind, entry.Place)))
            if (entry.Kind != allOthers && !Enum.TryParse<ElementType>(entry.Kind, out _))
                yield return $"'{entry.Place}' names '{entry.Kind}', which is no kind; mend or remove it";
        foreach (var entry in entries.GroupBy(entry => entry.Entry, entry => entry.Place).Where(entry => entry.Count() > 1))
            yield return $"{entry.Key} stands here twice, in '{string.Join("' and '", entry)}'; keep one";
    }

    [GeneratedRegex("^#[0-9A-Fa-f]{6}([0-9A-Fa-f]{2})?$")]
    private static partial Regex Colour();
}
