/*
 * Checks the shipped texts, and the faults that TranslationTable finds in a translation when it is
 * held against the English table. Write puts small tables into a temporary folder, from which
 * LoadAll reads them by language.
 */
using Noxa.Content;

namespace Noxa.Tests;

public sealed class TextCheckTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("quillmere-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void ShippedTextsAndSettingsHaveNoFaults() => Assert.Empty(new TextStep().Check());

    [Fact]
    public void TheVersionThatPlayersSeeIsTheProgramsOwn() =>
        Assert.EndsWith(" " + Machine.Application.Version, new TextFolder(Path.Combine(Place.Sources, "texts")).Read("version")!.Trim());

    [Fact]
    public void NamesWhatATranslatorForgot()
    {
        Write("Texts_en", """
            "play": "Play",
            "left": "{0} of {1}",
            "again": "{play} again"
            """);
        // Holds one slip of each sort: a key in the wrong case, wrong parameters, a repeated key
        // and a reference to no key.
        Write("Texts_de", """
            "Play": "Spielen",
            "left": "{0} von {2}",
            "left": "{0} von {1}",
            "again": "Noch einmal {plai}"
            """);
        Write("Languages", "\"en\": \"English\", \"fr\": \"Français\"");
        var tables = TranslationTable.LoadAll(folder);
        Assert.Empty(tables["en"].FindFaults(tables["en"]));
        string[] faults = [.. tables["de"].FindFaults(tables["en"])];
        string[] expected =
        [
            "'Play' can never", "'left' has other parameters", "'left' stands here twice", "{plai}, which is no key", "'play' is missing",
        ];
        // Only these faults are required; others may stand beside them.
        Assert.All(expected, words => Assert.Contains(faults, fault => fault.Contains(words)));
        // French is listed without a table, and German has a table without being listed.
        Assert.Equal(2, TranslationTable.CompareWithLanguages(folder, tables.Keys).Count());
    }

    /// <summary>
    /// Takes raw lines rather than a dictionary, which couldn't hold the same key twice.
    /// </summary>
    private void Write(string name, string lines) => File.WriteAllText(Path.Combine(folder, name + ".json"), "{\n" + lines + "\n}");
}
