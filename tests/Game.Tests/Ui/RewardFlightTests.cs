/*
 * Asks for rewards to fly to a map that isn't there, once singly and once as a list, and checks
 * that both calls report back before any frame passes and leave no flying pictures on the screen.
 */
using static Noxa.Engine.UiBuilder;

namespace Noxa.Tests;

public class RewardFlightTests : GameTest
{
    [Fact]
    public void WithoutAMapThePopupGoesOnAtOnceAndNothingIsLeftBehind()
    {
        var (icon, screen) = (Make<Image>("Reward").Size(80, 80), Make<RectTransform>("Screen").Size(720, 1280));
        Canvas("Canvas", icon, screen).SceneObject.Enter();
        var closed = new List<SceneObject?>();
        MapHudGatherHelper.GetRewardByProductId(ProductId.GoldBar, 3, icon.SceneObject, screen, closed.Add);
        MapHudGatherHelper.GetRewards([MapHudGatherHelper.CreateMapReward(new Product(), 1, icon.SceneObject, screen, 1)],
            icon.SceneObject, closed.Add, 0.1f);
        Assert.Equal([icon.SceneObject, icon.SceneObject], closed);
        Assert.Equal(0, screen.ChildCount);
    }
}
