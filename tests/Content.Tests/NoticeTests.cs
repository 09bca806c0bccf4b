/*
 * Checks that NoticeWriter finds a notice for every shipped package, in the package's own folder
 * or among the kept texts. Keep lays out both kinds of file in a temporary folder, Find turns
 * lines of name and version into packages, and the writer joins their notices into one text.
 */
using Noxa.Content;
using Noxa.Content.Notices;

namespace Noxa.Tests;

public sealed class NoticeTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("notices");

    public void Dispose() => folder.Delete(true);

    [Fact]
    public void EveryShippedPackageHasItsNotice()
    {
        Keep("packages/with.its/1.0/LICENSE.TXT", "Keep this line.\r\n");
        Keep("packages/with.its/1.0/README.md", "Not this one.");
        Directory.CreateDirectory(Path.Combine(folder.FullName, "packages/maker.one/2.0"));
        Directory.CreateDirectory(Path.Combine(folder.FullName, "packages/maker.two/2.0"));
        var writer = new NoticeWriter(Path.Combine(folder.FullName, "kept"));

        // Maker.One has a folder but no licence in it, and nothing is kept yet.
        var fault = Assert.Throws<ContentFault>(() => writer.Write(Find("With.Its|1.0", "Maker.One|2.0")));
        Assert.Contains("Maker.One 2.0 is shipped without a notice", fault.Message);

        // One kept text serves both Maker packages, whose names begin with its file name.
        Keep("kept/Maker.txt", "Made by Maker.");
        string text = writer.Write(Find("With.Its|1.0", "Maker.Two|2.0", "Maker.One|2.0"));
        Assert.Contains("Maker.One 2.0\nMaker.Two 2.0\n", text);
        // Splitting gives one piece more than there are occurrences, so a single piece after the
        // first means that the text appears once.
        Assert.Single(text.Split("Made by Maker.")[1..]);
        Assert.Contains("Keep this line.\n", text);
        Assert.DoesNotContain("Not this one.", text);
    }

    /// <summary>
    /// The name's case differs from the folder's: With.Its is found in with.its.
    /// </summary>
    private IEnumerable<ShippedPackage> Find(params string[] lines) =>
        lines.Select(line => ShippedPackage.Find(line, Path.Combine(folder.FullName, "packages")));

    private void Keep(string file, string text)
    {
        string path = Path.Combine(folder.FullName, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
