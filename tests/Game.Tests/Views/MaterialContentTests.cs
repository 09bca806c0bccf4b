using Noxa.Switcher;

namespace Noxa.Tests;

public class MaterialContentTests
{
    /// <summary>Views read the table in the middle of a level: a slip of the pen must not wait until then.</summary>
    [Fact]
    public void MaterialsNameKindsSoundsAndPicturesThatExist()
    {
        var known = new HashSet<ElementType>();
        foreach (var (name, material) in JsonNode.Parse(File.ReadAllText(ContentFolder.Data("materials"))).Members)
        {
            Assert.True(Drawing.Exists(material["pieces"].AsText), name);
            Assert.True(AudioClip.Named(material["hit"].AsText).Length > 0 && AudioClip.Named(material["end"].AsText).Length > 0, name);
            foreach (string kind in material["kinds"].AsText.Split(' '))
                Assert.True(Enum.TryParse<ElementType>(kind, out var type) && ElementCatalog.Knows(type) && known.Add(type),
                    $"{name}: {kind}");
        }
        Assert.NotEmpty(known);
    }
}
