/*
 * Covers four stored collections: level definitions, products, inventory and profiles. Most tests
 * change one of them through its public methods, then call Restart so that the assertions read
 * what was stored. The limits differ from one to the next, such as a list that only grows, a lock
 * that admits no new entries and a cap on boosters.
 */
namespace Noxa.Tests;

/// <summary>The lists of levels, products and belongings.</summary>
public class CatalogueTests : PlayerRun
{
    private static readonly Product Booster = new(new ProductId(2), ProductCategory.GameBooster, "magicTornado", 9, 1, new Level(8));
    private static readonly Product Amulet = new(new ProductId(4), ProductCategory.OneTimeGameItem, "amulet", 0, 2, Level.Invalid);

    [Fact]
    public void StarsFollowTheScoresOfALevel()
    {
        var level = new LevelDefinition(0, 0, [100, 200, 300]);
        // The thresholds are inclusive: 99 gives no star, 100 gives one, 250 two, and anything
        // from 300 three.
        Assert.Equal([0, 0, 1, 2, 3, 3], new[] { 0, 99, 100, 250, 300, 10000 }.Select(level.GetStarsForScore));
        Assert.Equal([0, 100, 300, 0], new[] { 0, 1, 3, 4 }.Select(level.GetScoreForStars));
        Assert.Equal(0, new LevelDefinition(JsonNode.Parse("""{"Type":1}""")).GetStarsForScore(500));
    }

    [Fact]
    public void ALongerListOfLevelsReplacesTheOldOneAndAShorterOneDoesNot()
    {
        FillUniverse(45);
        // A count below the 45 already held changes nothing, so the last level is still 45, the
        // fifth of the third episode after two of twenty.
        Universe.SetCount(40);
        Restart();
        Assert.Equal(new Level(5, 3, 1), Universe.GetLastSupportedLevel());
        Universe.Trim(new Level(40));
        Assert.Null(Universe.GetLevel(new Level(41)));
        // Sixty is more than the forty left by the trim, so the list is replaced and no level
        // counts as supported until it is set again.
        Universe.SetCount(60);
        Assert.Equal(Level.Invalid, Universe.GetLastSupportedLevel());
    }

    [Fact]
    public void ALockedCatalogueChangesButDoesNotGrow()
    {
        Products.Set(Booster.Id, Booster.Category, Booster.Name, 9, 1, Booster.Level, true);
        Products.Lock();
        Products.Set(Booster.Id, Booster.Category, Booster.Name, 12, 1, Booster.Level, true);
        // The amulet is new and is refused after the lock, while the booster's price above still
        // goes from 9 to 12.
        Products.Set(Amulet.Id, Amulet.Category, Amulet.Name, 0, 1, Amulet.Level, true);
        Restart();
        Assert.Equal((1, 12, 8), (Products.Count, Products.Get(Booster.Id)!.Price, Products.Get(Booster.Id)!.Level.ToInt()));
    }

    [Fact]
    public void BoostersStopAtNinetyNineAndOneTimeItemsDoNot()
    {
        Inventory.AddItem(Booster, 97);
        Inventory.AddItem(Booster, 5);
        Inventory.AddItem(Amulet, 150);
        // An amount of 0 stands for the product's own amount, here 2, which makes 150 into 152.
        // The booster's 97 and 5 stop at 99.
        Inventory.AddItem(Amulet, 0);
        Inventory.AddItem(new Product(ProductId.FullLives, ProductCategory.LifeItem, "fullLives", 12, 1, Level.Invalid), 1);
        Restart();
        Assert.Equal([(2, 99), (4, 152)], Inventory.AllItems.Select(item => (item.Product.Id, item.Amount)));
        // Taking more than there is leaves 0, whereas setting a negative amount outright throws.
        Inventory.AddItem(Amulet, -200);
        Assert.Equal(0, Inventory.GetItemAmount(Amulet.Id));
        Assert.Throws<ArgumentOutOfRangeException>(() => Inventory.SetItemAmount(Booster.Id, -1));
    }

    [Fact]
    public void FriendsLeaveWithTheSocialNetworkAndThePlayerStays()
    {
        Profiles.CreatePlayerProfile(PlayerId.Invalid, 2);
        Restart();
        Profiles.UpdatePlayerProfile(PlayerId.Invalid, new PlayerId(5));
        Profiles.MergeProfile(new PlayerId(8), new FacebookId("80"), "🦊 Ann Lee Day", null, "fb", null, [new Level(4)], false, false);
        Profiles.MergeProfile(new PlayerId(9), new FacebookId("90"), "Bob", null, "https://a.example/1.png", 3, null, true, false);
        Assert.Equal(("Ann", 4, AvatarType.EXTERNAL),
            (Profiles.GetFirstNameForId(new PlayerId(8)), Profiles.GetProgressForId(new PlayerId(8)).ToInt(),
                Profiles.GetAvatarType(new PlayerId(8))));
        Assert.Equal(new PlayerId(8), Profiles.GetIdForFacebookId(new FacebookId("80")));
        // Without the network 8 goes, while 9, merged with the first of its two flags true, stays
        // beside the player.
        Profiles.RemoveInvalidProfiles(new PlayerId(5), fbConnected: false);
        Assert.Equal([5, 9], Profiles.AllProfiles.Select(id => id.Id));
        Profiles.AddHats(new PlayerId(5), 2);
        Assert.Equal(4, Profiles.GetHatCountForId(new PlayerId(5)));
    }
}
