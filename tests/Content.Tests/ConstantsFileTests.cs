/*
 * Checks how ConstantsFile.Compose turns pairs of class and file path into nested classes of
 * string constants.
 */
namespace Noxa.Content.Tests;

public sealed class ConstantsFileTests
{
    [Fact]
    public void Files_become_constants_by_folder()
    {
        var text =
            ConstantsFile.Compose([("Pictures", "interface/button-primary"), ("Pictures", "elements/Hamster"), ("Sounds", "3-stars")]);
        Assert.Contains("public const string ButtonPrimary = \"interface/button-primary\";", text);
        // An identifier can't begin with a digit, so the name gets an N in front.
        Assert.Contains("public const string N3Stars = \"3-stars\";", text);
        Assert.Matches(@"class Pictures\s*\{\s*public static class Elements", text);
    }

    /// <summary>
    /// Both names would become TreePine.
    /// </summary>
    [Fact]
    public void Two_files_never_share_a_constant() =>
        Assert.Throws<ContentFault>(() => ConstantsFile.Compose([("Pictures", "map/tree-pine"), ("Pictures", "map/tree_pine")]));
}
