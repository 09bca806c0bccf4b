/*
 * Checks when a flying booster offer appears, in which order special boosters fill a column, and
 * that a reshown offer carries one ribbon. The first test puts an Offering proxy in the static
 * Ads.instance and reports moves to the spawner by hand. The other two build small scenes on a
 * ScreenStage and look at the children that appear in them.
 */
using System.Reflection;

namespace Noxa.Tests;

public class OfferTests
{
    /// <summary>
    /// The doubled dollar sign leaves single braces to the JSON; the tiles become 81 zeros, one for
    /// each cell of the 9 by 9 board.
    /// </summary>
    private static readonly string Plain = $$"""
        { "moves": 25, "data": { "colors": 5, "cols": 9, "rows": 9, "tiles": [{{string.Join(',', new int[81])}}],
          "gatherers": [[7, 1, 2, 0, 60]] } }
        """;

    /// <summary>Once, after some moves or when some are left.</summary>
    [Theory]
    [InlineData(5, 5)]
    [InlineData(-3, 22)]
    [InlineData(0, null)]
    public void ABoosterMachineFliesByWhenTheServerSaysSo(int wanted, int? expected)
    {
        using var stage = new LevelStage(Plain);
        Ads.instance = Offering.After(wanted);
        var spawner = stage.Host.Find<FlyingAdSpawner>();
        int? shownAfter = null;
        for (int move = 1; move <= 25; move++)
        {
            // The spawner is told how many moves are left: 24 after the first and 0 after the
            // last. So 5 means after move 5, while -3 means with 3 left, which is move 22 of 25.
            spawner.OnMoveMade(25 - move);
            // Keeps the first move at which the offer is there; the child count at the end shows
            // that no second one followed.
            if (spawner.Transform.ChildCount > 0) shownAfter ??= move;
        }
        Assert.Equal((expected, expected is null ? 0 : 1), (shownAfter, spawner.Transform.ChildCount));
    }

    /// <summary>What the player can't have yet is the news.</summary>
    [Fact]
    public void LockedBoostersComeFirstAndAColumnHoldsFour()
    {
        using var stage = new ScreenStage();
        var column = UiBuilder.Row();
        column.SceneObject.Enter();
        var tutorial = new SceneObject("Slots").Add<SpecialBoosterLevelPopupTutorial>(
            it => (it.Columns, it.SpecialBoosterTemplate) = ([column.RectTransform], new Template("Booster", MakeBooster)));
        SpecialBoosterType[] types =
        [
            SpecialBoosterType.Wand, SpecialBoosterType.Bomb, SpecialBoosterType.StarBall, SpecialBoosterType.Dynamite,
            SpecialBoosterType.GoldMixture
        ];
        tutorial.Configure([[.. types.Select(type => new SpecialBoosterDefinition(type, 1))]], isTimeBM: false,
            type => type is SpecialBoosterType.Wand or SpecialBoosterType.Bomb);
        // The three locked types keep their given order, then Wand takes the fourth and last
        // place, so Bomb is left out.
        Assert.Equal(["StarBall", "Dynamite", "GoldMixture", "Wand"], column.Transform.Children.Select(icon => icon.Name));

        static SceneObject MakeBooster() => UiBuilder.Make<SpecialBoosterElementSpawner>("Booster").SceneObject;
    }

    [Fact]
    public void EachShowingOfAnOfferTiesOneRibbon()
    {
        using var stage = new ScreenStage();
        var offer = UiBuilder.Make<RectTransform>("Offer").With(new EndswipeRibbonSpawner()).SceneObject;
        offer.Enter();
        foreach (bool shown in (bool[])[true, false, true, false])
        {
            // Going through the cycle twice would reveal a ribbon left over from the first
            // showing, as the count would then be 2.
            offer.Active = shown;
            stage.Host.Step();
            Assert.Equal(shown ? 1 : 0, offer.Transform.ChildCount);
        }
    }

    /// <summary>Has an ad for whoever asks.</summary>
    public class Offering : DispatchProxy
    {
        private int moves;

        public static IAds After(int moves)
        {
            var ads = Create<IAds, Offering>();
            ((Offering)(object)ads).moves = moves;
            return ads;
        }

        /// <summary>
        /// Answers by return type instead of by method name: yes to a bool, the flying place with
        /// its moves to an AdPlace, null to the rest.
        /// </summary>
        protected override object? Invoke(MethodInfo? method, object?[]? args) => method!.ReturnType == typeof(bool)
            ? true
            : method.ReturnType == typeof(AdPlace) ? new GameAdPlace(AdPlaces.FLYING_BM, moves) : null;
    }
}
