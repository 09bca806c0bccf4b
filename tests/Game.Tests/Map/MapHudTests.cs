/*
 * The counters, rewards, plates and play beacon that lie over the map are tested by what they
 * show. What the player owns changes at once, while the counters follow over time and subtract
 * what is held back for a reward still on its way. A test therefore adds something, holds back the
 * same amount, lets the reward fly and waits until the counters agree with the player again. The
 * holding back must come before the next frame, or the counter would already begin to count.
 */
using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Tests.Map;

public sealed class MapHudTests : MapRun
{
    /// <summary>
    /// The third one is the life, which is why the test of the chest watches icons[2].
    /// </summary>
    private static readonly ProductId[] Rewards = [ProductId.GoldBar, ProductId.GoldBar, ProductId.FullLives];

    /// <summary>
    /// The property hides the class of the same name, so the class has to be written as Noxa.Player
    /// here.
    /// </summary>
    private static IPlayerState Player => (IPlayerState)Noxa.Player.instance!;

    private static MapUiController Hud => MapUiController.instance!;

    /// <summary>
    /// Looked up at each reading, so the text is never that of a counter that is gone. This is what
    /// the player sees, which may lag behind what the player has.
    /// </summary>
    private string Gold => Host.Find<GoldCounter>().GetComponent<Text>()!.Value;

    private string Lives => Host.Find<LifeCounter>().GetComponent<Text>()!.Value;

    private string Clock => Host.Find<LifeCounter>().LocalizedText.GetComponent<Text>()!.Value;

    [Theory]
    [InlineData(12, "1 / 12", false)]
    [InlineData(23, "12 / 12", true)]
    public void ThePlateOfAClosedFeatureTellsHowFarItIs(int level, string tally, bool isOpen)
    {
        Game.WaitForRest();
        // The tally fits the level less the offset less one: 12 - 10 - 1 = 1 and 23 - 10 - 1 = 12.
        // The state has to be in place before the map is opened.
        var way = new ProgressContainer
        {
            UnlockLevelConfigKey = "special_boosters.min_level", OffsetLevel = 10,
            CompleteTutorial = "featureOpen"
        };
        MapProgressState.Instance = new([new(MapProgressState.ProgressType.Chest, way)]);
        ComeTo(level);
        Game.Click("Progress/Plate");
        Assert.Equal((tally, isOpen),
            (Host.Find<ProgressInfoPopupConfigurator>().Counter.Numbers.Value, Tutorials.instance!.IsDone("featureOpen")));
    }

    [Fact]
    public void GoldCountsUpAndRewardsOnTheirWayAreHeldBack()
    {
        ComeTo(12);
        Player.AddGold(1250);
        Host.Wait(0.5);
        // Half a second into the counting the number must be on its way, neither still at 0 nor
        // already at its end.
        Assert.InRange(int.Parse(Gold.Replace(" ", "")), 300, 900);
        Host.Wait(0.6);
        Assert.Equal("1,250", Gold);

        // Two rewards wait, and the earlier one counts first.
        Player.AddGold(60);
        // The player has 1,310, and 50 + 10 held back leave 1,250. The first release frees the 50,
        // the second the 10. In the other order 1,260 would be seen in between.
        Hud.AddModifierRemoveGold(50);
        Hud.AddModifierRemoveGold(10);
        Host.Wait(1.5);
        Assert.Equal("1,250", Gold);
        Hud.RemoveModifierRemoveGold();
        Host.Wait(1.5);
        Assert.Equal("1,300", Gold);
        Hud.RemoveModifierRemoveGold();
        Host.Wait(1.5);
        Assert.Equal("1,310", Gold);
    }

    [Fact]
    public void RewardsFlyOutOfTheChestIntoTheirCountersAndTheFlowGoesOn()
    {
        ComeTo(12);
        Player.AddLives(-2, asExtraLives: false);
        Host.Wait(0.5);
        Assert.Equal("3", Lives);
        // The hold comes in the same frame as the life, so the counter stays at 3 and does not
        // show 4 before the reward lands.
        Hud.AddModifierFromProduct(ProductId.FullLives, -1);
        Player.AddLives(1, asExtraLives: false);
        Player.AddGold(30);
        // One hold for each of the two gold bars, together the 30 that were added, so nothing is
        // seen of them yet.
        Hud.AddModifierFromProduct(ProductId.GoldBar, -20);
        Hud.AddModifierFromProduct(ProductId.GoldBar, -10);

        var sheet = Host.Find("Screen").Transform;
        var icons = Rewards.Select(id => MapHudGatherHelper.CreateMapReward(
            Products.instance!.Get(id)!, 1, Picture(Pictures.Interface.Gift, 100).At(360, 640).SceneObject.Enter(), sheet, 1)).ToArray();
        bool isOver = false;
        MapHudGatherHelper.GetRewards(icons, Host.Find("Screen"), _ => isOver = true, 0.1f);
        Host.WaitUntil(() => isOver);
        // The callback comes when the rewards have been collected, not when they have landed, so
        // the counters still show the old numbers.
        Assert.Equal(("3", "0"), (Lives, Gold));
        // An icon is destroyed as it lands, and its hold must be gone in the same moment.
        Host.WaitUntil(() => !icons[2].SceneObject.IsAlive());
        Assert.Equal("4", Lives);
        Host.WaitUntil(() => !Flow.instance!.IsBusy);
        Host.Wait(1.5);
        Assert.Equal(("4", "30"), (Lives, Gold));
        Assert.All(icons, icon => Assert.False(icon.SceneObject.IsAlive()));
    }

    [Fact]
    public void ARewardThatLandsCountsWhatItIsWorthWhileAnEarlierGiftStillWaitsForItsPopup()
    {
        ComeTo(12);
        Player.AddGold(35);
        // Three holds of 0, 30 and 5 cover all 35. The reward that lands must lift the one of 5:
        // 35 - 30 = 5. Lifting the oldest would leave 0 on the counter, and lifting the 30 would
        // show 30.
        foreach (int amount in (int[])[0, 30, 5]) Hud.HoldBack(new RewardItem(ProductId.GoldBar, amount));
        var bar = Picture(Pictures.Interface.Gift, 100).At(360, 640).SceneObject.Enter();
        MapHudGatherHelper.GetRewardByProductId(ProductId.GoldBar, 5, bar, Host.Find("Screen").Transform, null);
        Host.WaitUntil(() => Host.Find<MapHudRewardContainer>().IsEmpty());
        Host.Wait(1.5);
        Assert.Equal("5", Gold);
    }

    /// <summary>They could be spent there, and no two counters may say different things.</summary>
    [Fact]
    public void WhereSomethingIsSoldRewardsInTheChestCountOnAllCounters()
    {
        ComeTo(12);
        Player.AddLives(-3, asExtraLives: false);
        Player.AddGold(100);
        // The counters have to settle at 2 and 100 first, as the holds below are measured against
        // these.
        Host.Wait(1.5);
        Player.AddLives(1, asExtraLives: false);
        Player.AddGold(30);
        var screen = Host.Find("Screen").Transform;
        foreach (var (product, amount) in (RewardItem[])[new(ProductId.GoldBar, 30), new(ProductId.ExtraEnergy, 1)])
        {
            Hud.HoldBack(new RewardItem(product, amount));
            var source = Picture(Pictures.Interface.Gift, 100).At(360, 640).SceneObject.Enter();
            MapHudGatherHelper.GetRewardByProductId(product, amount, source, screen, null);
        }
        Assert.Equal(("2", "100"), (Lives, Gold));

        Flow.instance!.QueueAction(DataAsset.Copy(ActionTemplates.ShowNoLives));
        // The popup brings a gold counter of its own. Two of them must exist before they can be
        // compared.
        Host.WaitUntil(() => Host.World.Track<GoldCounter>().Count > 1);
        for (int frame = 0; frame < 90; frame++, Host.Step())
        {
            // Checked in each of the 90 frames, because the counters could also differ for a
            // moment while they count.
            foreach (var counter in Host.World.Track<GoldCounter>()) Assert.Equal(Gold, counter.GetComponent<Text>()!.Value);
            Assert.Equal(Lives, $"{Host.Find<HeartRow>().Hearts.Count(heart => heart.Sprite == Ui.Art.Find(Pictures.Interface.Heart))}");
        }
        // The rewards are already counted while they still lie in the container.
        Assert.Equal(("3", "130", false), (Lives, Gold, Host.Find<MapHudRewardContainer>().IsEmpty()));
        Game.Click("Panel/Close");
        Host.WaitUntil(() => !Flow.instance.IsBusy);
        // Once the popup is closed the rewards go on to land, and must not be counted a second
        // time.
        Assert.Equal(("3", "130", true), (Lives, Gold, Host.Find<MapHudRewardContainer>().IsEmpty()));
    }

    /// <summary>The next one comes while the last still flies into the chest, waits there, bursts out of it or lands.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(30)]
    [InlineData(75)]
    [InlineData(150)]
    public void RewardsThatFollowEachOtherAllArriveAndTheMapIsFreeAgain(int framesBetween)
    {
        ComeTo(12);
        var source = Picture(Pictures.Interface.Gift, 100).At(360, 640).SceneObject.Enter();
        // The pause comes after each reward, so the number of frames decides what the previous one
        // is doing when the next arrives.
        for (int times = 0; times < 4; times++, Host.Step(framesBetween))
        {
            Player.AddGold(10);
            Hud.AddModifierFromProduct(ProductId.GoldBar, -10);
            MapHudGatherHelper.GetRewardByProductId(ProductId.GoldBar, 10, source, Host.Find("Screen").Transform, null);
        }
        Host.WaitUntil(() => !Flow.instance!.IsBusy, 20);
        Host.Wait(1.5);
        // Four times 10 gold makes 40. A lost hold or a stuck reward would show as a smaller
        // number or a container that is not empty.
        Assert.Equal(("40", true), (Gold, Host.Find<MapHudRewardContainer>().IsEmpty()));
    }

    [Fact]
    public void ARewardThatFilledItsPlaceKeepsItsSizeAllTheWay()
    {
        ComeTo(12);
        // The picture has no size of its own and takes 180 by 180 from its place, so it could lose
        // it when it is moved out from there.
        var picture = Picture(Pictures.Interface.Gift).Fill();
        Make<RectTransform>("Place").Size(180, 180).Containing(picture).SceneObject.Enter();
        var screen = Host.Find("Screen");
        var reward = MapHudGatherHelper.CreateMapReward(
            Products.instance!.Get(ProductId.GoldBar)!, 1, picture.SceneObject, screen.Transform, 1);

        MapHudGatherHelper.GetRewards([reward], screen, null, 0);
        Host.WaitUntil(() =>
        {
            // The condition is asked again and again and checks the size each time. It must first
            // see whether the reward still exists, as its transform can't be used after it has
            // landed.
            if (!reward.SceneObject.IsAlive()) return true;
            Assert.Equal(new System.Numerics.Vector2(180), reward.Transform.Size);
            return false;
        });
    }

    [Fact]
    public void TheHeartTellsWhenTheNextLifeComesAndWhenNoneIsNeeded()
    {
        ComeTo(12);
        Assert.Equal(("5", "Full"), (Lives, Clock));
        Player.AddLives(-1, asExtraLives: false);
        Host.Step(3);
        Assert.Equal("04:00", Clock);
        Host.Wait(1.5);
        Assert.Equal(("4", true), (Lives, Host.Find("Lives/Plus").GetComponent<Button>()!.Interactable));
        // Only the first digit of the seconds is fixed, which leaves room for ten seconds of
        // waiting.
        Assert.StartsWith("03:5", Clock);
        // 7300 seconds are 2 hours, 1 minute and 40 seconds. The 40 seconds to spare keep the
        // clock at 2:01 during the waits that follow.
        Player.AddImmortality(7300);
        Host.Wait(1.5);
        Assert.Equal(("", "2:01"), (Lives, Clock));

        // An hour that is held back goes unseen, and counts up as it lands.
        Player.AddImmortality(3600);
        Host.Wait(1.5);
        // The hour has already been counted here, so the hold has to take it off the clock again.
        Hud.AddModifierFromProduct(ProductId.Immortality, -3600);
        Host.Step(2);
        Assert.Equal("2:01", Clock);
        Hud.RemoveHudModiffier(ProductId.Immortality);
        Host.Wait(1.5);
        Assert.Equal("3:01", Clock);
        // Four hours outlast both the 3:01 of immortality and the four minutes until the missing
        // life is back.
        Host.Clock.UtcNow += TimeSpan.FromHours(4);
        Host.Wait(1.5);
        Assert.Equal(("5", "Full"), (Lives, Clock));
    }

    [Fact]
    public void EscapeTakesAGiftAndTheGameMayEndWhileItIsInTheChest()
    {
        ComeTo(12);
        // The gift is changed below, so it has to be a copy. Otherwise the shared template would
        // keep the product and amount.
        var gift = DataAsset.Copy(ActionTemplates.ShowGift);
        (gift.Product, gift.Amount) = (ProductId.GoldBar, 5);
        Flow.instance!.QueueAction(gift);
        Game.WaitForRest();
        Host.PressKey(KeyCode.Escape);
        Host.WaitUntil(() => Flow.instance.CurrentAction is AnimateContainerContent);
        // The test ends at this point on purpose, so that the game is taken down while the gift is
        // still in the container.
        Assert.False(Host.Find<MapHudRewardContainer>().IsEmpty());
    }

    [Theory]
    [InlineData(12, 1)]
    [InlineData(8, 0)]
    public void AColumnThatGrowsOverThePlayersPinMovesTheMap(int level, int side)
    {
        ComeTo(level);
        var column = Map.Columns[side];
        // The boxes make the column so high that it would cover the pin if the map stood still.
        column.Containing(Make<RectTransform>("Boxes").Size(116, side == 0 ? 660 : 460));
        Host.Wait(2);
        // The pin must lie at least 100 units below the lower edge of the column and still 200
        // above the bottom of the stage.
        Assert.InRange(OnStage(FindPin(level).Transform).Y, 200, UiSpace.OnStage(column).Y - 100);
    }

    [Fact]
    public void TheBeaconStandsWholeInTheWindowAtEveryPin()
    {
        ComeTo(8);
        var beacon = Host.Find("Map/Play").GetComponent<MapPlayBeacon>()!;
        foreach (int number in Enumerable.Range(1, PlayerProgress.instance!.LastLevel.ToInt()))
        {
            float place = (Map.LevelPinData.GetPinWorldPos(new Level(number)) + beacon.GetOffset(Map.LevelPinData, new Level(number))).X;
            // KeepInView returns a place unchanged only if it is already inside the window, so
            // equality means that the beacon is not cut off at any pin.
            Assert.Equal(MapCameraProjectionController.KeepInView(place, beacon.Size.X), place, 0.001f);
        }
    }

    [Fact]
    public void TheBeaconWaitsBelowThePlatesThatComeAndGo()
    {
        ComeTo(27);
        // The player's pin at 27 is now above the view, so the beacon has to wait at the upper
        // edge.
        Map.ScrollToLevelImmediate(new Level(11));
        var (beacon, column) = (Host.Find("Map/Play"), Map.Columns[0]);
        var plate = column.Parent!.GetChild(0).GetChild(0).SceneObject;
        // The plate is shown and hidden again, as the beacon has to follow the column in both
        // directions.
        foreach (bool isShown in (bool[])[false, true, false])
        {
            plate.Active = isShown;
            Host.Wait(1);
            Assert.InRange(OnStage(beacon.Transform).Y, UiSpace.OnStage(column).Top - 100, UiSpace.OnStage(column).Top - 20);
        }
    }

    /// <summary>Level 33 wants cushions of two colours that are drawn when it starts.</summary>
    [Fact]
    public void GoalsWhoseColoursAreOpenNeverShowTheSameOne()
    {
        ComeTo(33);
        var popup = DataAsset.Copy(ActionTemplates.PlayLevel);
        popup.Level = new Level(33);
        Flow.instance!.QueueAction(popup);
        Game.WaitForRest();
        var goals = Host.Find<LevelGoalsPreview>().GetComponentsInChildren<AnyColour>();
        // With a single goal the comparison below would hold whatever is shown.
        Assert.Equal(2, goals.Count);
        // The colours change while they are open, so the goals are compared twelve times, 0.4
        // seconds apart.
        for (int i = 0; i < 12; i++, Host.Wait(0.4)) Assert.Distinct(goals.Select(goal => goal.GetComponent<Image>()!.Sprite));
    }
}
