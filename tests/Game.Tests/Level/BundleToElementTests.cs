/*
 * Checks how a JSON mapping is turned into the bundle of a kind and the bundle of what that kind
 * brings along. The first test feeds in a small mapping by hand; the second reads the shipped one
 * and asks which bundles a preset needs. Queries can depend on earlier ones: what `GetDependency`
 * answers for a kind may change once `GetBundleName` was asked for it.
 */
using Noxa.Switcher;

namespace Noxa.Tests;

/// <summary>In which bundles a level's things, and what they bring along, are found.</summary>
public class BundleToElementTests
{
    [Fact]
    public void KindsNameTheirBundleAndThatOfWhatTheyBring()
    {
        // Pump is listed in two bundles, and two keys differ only in case. Tuple items are
        // evaluated from left to right, so Pump has no dependency before its own bundle, gamefarm,
        // was asked for, and gameair afterwards.
        var map = new BundleToElement
        {
            MappingJson = $$"""
                {
                    "gameFarm": {"entities": [{{(int)ElementType.Pump}}, {{(int)ElementType.DustBall}}]},
                    "GAMEFARM": {"entities": [{{(int)ElementType.BeeNest}}]},
                    "gameAir": {"entities": [{{(int)ElementType.Balloon}}, {{(int)ElementType.Pump}}]},
                    "gameLockers": {"lockers": [{{(int)LockerType.Bee}}, {{(int)LockerType.DustBunnyLocker}}]},
                    "gameTiles": {"tiles": [{{(int)GameBoard.CellState.PaintTile}}], "lockers": [{{(int)LockerType.Frog}}]}
                }
                """,
        };
        // A level asks for a kind's own bundle first.
        Assert.Equal(("", "gamefarm", "gameair"),
            (map.GetDependency(ElementType.Pump), map.GetBundleName(ElementType.Pump), map.GetDependency(ElementType.Pump)));
        Assert.Equal(("gamefarm", "gamelockers"), (map.GetBundleName(ElementType.BeeNest), map.GetDependency(ElementType.BeeNest)));
        Assert.Equal("gamelockers", map.GetIndirectDependency(ElementType.DustBall));
        Assert.Equal("gametiles", map.GetDependency(ElementType.Paint));
        Assert.Equal(("", ""), (map.GetBundleName(LockerType.Frog), map.GetBundleName(ElementType.Totem)));
    }

    [Fact]
    public void ALevelWantsTheBundlesOfWhatItsElementsMakeWithoutARowForThem()
    {
        var map = BundleToElement.ReadShipped();
        var preset = new Preset { Elements = { new PresetElement(new(1, 1), ElementType.Cannon, ElementColor.None, 3) } };
        // The mapping gives the cannon no dependency, so the ball's bundle has to be found by way
        // of what a cannon makes.
        Assert.Equal("", map.GetDependency(ElementType.Cannon));
        Assert.Contains(map.GetBundleName(ElementType.CannonBall), map.FindBundles(preset));
    }
}
