/*
 * Takes the way from the map into a level and back through the flow, checking in the level that
 * the asset bundles deliver its drawings, and on the map that they have been let go. Each case
 * gets its own Rehearsal, which clicks and waits.
 */
using Noxa.StateFlow;
using Noxa.Switcher;

namespace Noxa.Tests;

public sealed class LevelBundleTests : IDisposable
{
    private readonly Rehearsal game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(13)]
    [InlineData(30)]
    [InlineData(57)]
    public void ALevelLoadsTheBundlesOfAllItsKindsAndTheMapLetsThemGo(int level)
    {
        game.Click("Play");
        var (session, bundles) = (Game.instance!, AssetBundles.instance!);
        session.CurrentLevel = new Level(level);
        session.Start(_ => Flow.instance!.QueueAction(DataAsset.Copy(ActionTemplates.ToGame)));
        // The action is queued only in the callback given to Start, so waiting for rest at once
        // could end before anything has begun.
        game.Host.WaitUntil(() => Flow.instance!.IsBusy);
        game.WaitForRest();

        var preset = PresetParser.Parse(session.LevelData, session.RandomSeed, session.RandomizeColors);
        string[] drawings =
        [
            .. preset.Elements.Select(it => it.Type).Concat(preset.Collectors.Select(it => it.Type))
                .Concat(preset.Cages.Select(it => LevelNumbers.LockerTypeToElementType[it.LockerType]))
                .Select(type => $"elements/{type}").Where(Drawing.Exists),
        ];
        // Assert.All passes on an empty list, so there must be drawings left after Drawing.Exists
        // has filtered them.
        Assert.NotEmpty(drawings);
        Assert.All(drawings, name => Assert.NotNull(bundles.LoadAsset<Drawing>(name)));
        // Loading everything would satisfy the check above as well.
        Assert.Contains(bundles.All.Except(bundles.BundlesLoaded), name => name.StartsWith("game-elements-"));

        Flow.instance!.QueueAction(DataAsset.Copy(ActionTemplates.ToMap));
        game.WaitForRest();
        Assert.Equal(["game-essentials", "game-scene"], bundles.BundlesLoaded.Where(name => name.StartsWith("game-")).Order());
        Assert.Empty(game.Errors);
    }
}
