/*
 * Checks that the element catalogue and the enum of types agree, and what Element.Create stamps on
 * its results. NeverMade is the shared list of exceptions: one test demands that the types outside
 * it are known, another that those in it are not, so a new type must go either into the catalogue
 * or into this list.
 */
namespace Noxa.Switcher.Tests;

public class ElementCatalogTests
{
    /// <summary>Types that only name views, particles or what an element turns into.</summary>
    private static readonly ElementType[] NeverMade =
    [
        ElementType.NotCollectableSandwich, ElementType.NotCollectibleFilmReel, ElementType.NotCollectibleOstrich,
        ElementType.NotCollectableWoolenSnake, ElementType.NotCollectableDragon, ElementType.NotCollectable,
        ElementType.GoldTileGeneratorElement, ElementType.PillowCounter, ElementType.PillowFeather, ElementType.ComboParticle,
        ElementType.SpawnParticle, ElementType.StarsParticle, ElementType.PlateOnly, ElementType.MatchableGoldTilesBlockingElement,
        ElementType.StellarCircleParticle,
    ];

    [Fact]
    public void Every_kind_of_the_level_files_can_be_made()
    {
        // The names are joined and compared with an empty text, so that a failure shows which
        // types are missing.
        var missing = Enum.GetValues<ElementType>().Except(NeverMade).Where(type => !ElementCatalog.Knows(type));
        Assert.Equal("", string.Join(' ', missing));
    }

    [Fact]
    public void Names_the_kind_that_cannot_be_made()
    {
        var error = Assert.Throws<NotImplementedException>(() => Element.Create(ElementType.StarsParticle, ElementColor.None));
        Assert.Equal("Creating element StarsParticle is not implemented!", error.Message);
        Assert.DoesNotContain(NeverMade, ElementCatalog.Knows);
    }

    [Fact]
    public void Stamps_what_was_asked_for_unless_the_kind_fixes_it()
    {
        var piece = Element.Create(ElementType.Pillow, ElementColor.Blue);
        var next = Element.Create(ElementType.PassingElement, ElementColor.Red);

        Assert.Equal((ElementType.Pillow, ElementColor.Blue), (piece.Type, piece.Color));
        // Red was asked for, but this kind keeps None for both type and colour; it still takes the
        // next id.
        Assert.Equal((ElementType.None, ElementColor.None), (next.Type, next.Color));
        Assert.Equal(piece.Id + 1, next.Id);
    }
}
