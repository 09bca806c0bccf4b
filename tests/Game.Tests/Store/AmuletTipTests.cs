/*
 * Checks that the amulet's tip names the number owned, both before a level and in it, by hovering
 * over the amulet and reading the text.
 */
using Noxa.Design.Tooltip;
using Noxa.Server;

namespace Noxa.Tests.Shopping;

public sealed class AmuletTipTests : ShopGame
{
    /// <summary>During a level the amulet is out of the inventory.</summary>
    [Fact]
    public void TheAmuletSaysWhatItGivesBeforeTheLevelAndInIt()
    {
        Begin(Scenario.Quiet);
        EnterMap();
        // Gives 7 amulets, the number that both tips must name.
        AmuletBoosterManager.Instance!.AddItem(ProductId.Amulet, 7);
        Host.PressKey(KeyCode.Return);
        Sandbox.Game.WaitForRest();
        Assert.Contains(": 7.", ReadTip());
        CloseAll();
        EnterLevel();
        Host.Wait(3);
        Assert.Contains(": 7.", ReadTip());
        AssertNoErrors();
    }

    private string ReadTip()
    {
        var amulet = Host.Find<AmuletTooltipController>();
        Host.MoveTo(UiSpace.OnStage((RectTransform)amulet.Transform).Center);
        Host.Wait(1);
        var text = amulet.TooltipObject!.GetComponentInChildren<Text>()!;
        var place = UiSpace.OnStage(text.RectTransform);
        // The text must lie within the visible width, or the player could not read it whole.
        Assert.True(amulet.TooltipObject.Active && place.X >= Screen.Visible.X && place.Right <= Screen.Visible.Right);
        return text.Value;
    }
}
