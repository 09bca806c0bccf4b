/*
 * Checks that names, types and amounts lead to the right pictures, partly against the shipped
 * data, so a new product without an icon fails here. The rest spawns icons through an ItemSpawner
 * and looks at the pictures and sizes that become visible.
 */
using Noxa.Ui;

namespace Noxa.Tests;

public class IconTests : GameTest
{
    [Fact]
    public void EverythingThatIsSoldOrWonHasAPicture()
    {
        // Reads the shipped catalogue; products are looked up by name, gold packages by gpsName.
        var catalogue = JsonNode.Parse(File.ReadAllText(Path.Combine(ContentFolder.Root, "texts", "InitialData.json")));
        var names = catalogue["products"].Select(product => product["name"].AsText)
            .Concat(catalogue["goldProducts"].Select(package => package["gpsName"].AsText));
        Assert.All(names, name => Assert.NotNull(IconData.Products.GetIcon(name)));
        // Values of 0 and below are left out and need no picture.
        Assert.All(Enum.GetValues<SpecialBoosterType>().Where(type => type > 0),
            type => Assert.NotNull(SpecialBoostersToIconsMap.Shipped.GetSprite(type)));
        // As many different icons as enum values means that no two values share one.
        Assert.Equal(Enum.GetValues<SpecialItems.ItemIcon>().Length,
            Enum.GetValues<SpecialItems.ItemIcon>().Select(InGameIcons.Shipped.GetIcon).Distinct().Count());
        Assert.Empty(Errors);
    }

    [Fact]
    public void AnAmuletGrowsWithItsWorth()
    {
        var spawner = Spawner();
        // Spawns into the same spawner again and describes the new icon by its counter and its
        // large picture.
        string Look(int amount)
        {
            spawner.SpawnIconByName("amulet", amount);
            var icon = spawner.GetComponentInChildren<ItemIcon>()!;
            return $"{icon.Counter!.Value} {icon.LargeIcon!.GetComponent<Image>()!.ShownSprite!.Name}";
        }

        // The amounts sit on the borders: 5 still gets the first picture, 6 to 10 the second, 11
        // the third.
        Assert.Equal(
            ["5 interface/amulet-1", "6 interface/amulet-2", "10 interface/amulet-2", "11 interface/amulet-3"],
            new[] { 5, 6, 10, 11 }.Select(Look));
        // After all these spawns a single child is left, so a new icon replaces the one before.
        Assert.Single(spawner.IconHolder!.Transform.Children);
    }

    [Fact]
    public void ShowsWhatItWasToldBeforeItStarted()
    {
        var spawner = Spawner();
        // Both are set before the first frame; the explicit call has to win over StaticName when
        // the spawner starts.
        spawner.StaticName = "GoldBar";
        spawner.SpawnIconByName("FullLives", -1);
        Frames();
        Assert.Equal("interface/heart", spawner.GetComponentInChildren<Image>()!.ShownSprite!.Name);
    }

    [Fact]
    public void TakesTheNearestSizeThatThereIs()
    {
        var (small, medium) = (new SceneObject("Small"), new SceneObject("Medium"));
        var icon = new SceneObject("Icon").Containing(small, medium).Enter()
            .Add<ItemIcon>(it => (it.SmallIcon, it.MediumIcon) = (small, medium));
        // There is no large icon, so medium, the nearest one, is shown and small is hidden.
        icon.IconType = ItemIcon.Type.Large;
        Assert.Equal((false, true), (small.Active, medium.Active));
        icon.IconType = ItemIcon.Type.Small;
        Assert.Equal((true, false), (small.Active, medium.Active));
    }

    private static ItemSpawner Spawner() => new SceneObject("Spawner", new RectTransform()).Enter().Add<ItemSpawner>();
}
