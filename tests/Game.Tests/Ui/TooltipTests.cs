/*
 * Follows one tooltip through a pointer's visit: it stays shut under a resting pointer, opens a
 * while after a movement, closes on leaving and stays shut for a disabled button. The steps build
 * on each other, so their order and waiting times matter.
 */
using System.Numerics;
using Noxa.Design;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Tests;

public sealed class TooltipTests : IDisposable
{
    private readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void ExplainsWhatThePointerHasComeToAsLongAsItWorks()
    {
        var button = PlainButton("button.ok").Named("Button").Size(200, 96).At(60, 600).Explained("item.description.magicwand").Asleep();
        Group("Scene", Events(), Canvas("Screen", button)).Enter();
        var middle = UiSpace.OnStage(button.RectTransform).Center;
        // The pointer must be in place before the button wakes; otherwise its arrival would count
        // as a movement.
        host.MoveTo(middle);
        host.Step();
        button.SceneObject.Active = true;
        host.Wait(1);
        var tip = button.GetComponent<TooltipController>()!.TooltipObject!;
        Assert.False(tip.Active, "it has opened under a resting hand");

        // The button is 200 wide, so 30 to the right is still on it. The tip is shut after 0.1
        // seconds and open after 0.5.
        host.MoveTo(middle + new Vector2(30, 0));
        host.Wait(0.1);
        Assert.False(tip.Active, "the hand may be on its way");
        host.Wait(0.4);
        var balloon = UiSpace.OnStage(tip.GetComponent<TooltipConfigurator>()!.Balloon);
        Assert.True(tip.Active);
        Assert.Equal(10, balloon.X, 0.5f);
        Assert.True(balloon.Y >= UiSpace.OnStage(button.RectTransform).Top);

        host.MoveTo(new(500, 100));
        host.Step();
        Assert.False(tip.Active);
        button.Interactable = false;
        host.MoveTo(middle);
        // This is as long as it took to open before, so only the disabled button can keep it shut.
        host.Wait(0.5);
        Assert.False(tip.Active);
    }
}
