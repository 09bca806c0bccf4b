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
    public void ExplainsWhatIsUnderThePointerAsLongAsItWorks()
    {
        var button = PlainButton("button.ok").Named("Button").Size(200, 96).At(60, 600).Explained("item.description.magicwand");
        Group("Scene", Events(), Canvas("Screen", button)).Enter();
        host.Step();
        var tip = button.GetComponent<TooltipController>()!.TooltipObject!;
        Assert.False(tip.Active);

        host.MoveTo(UiSpace.OnStage(button.RectTransform).Center);
        host.Wait(0.3);
        var balloon = UiSpace.OnStage(tip.GetComponent<TooltipConfigurator>()!.Balloon);
        Assert.True(tip.Active);
        Assert.Equal(10, balloon.X, 0.5f);
        Assert.True(balloon.Y >= UiSpace.OnStage(button.RectTransform).Top);

        host.MoveTo(new(500, 100));
        host.Step();
        Assert.False(tip.Active);
        button.Interactable = false;
        host.MoveTo(UiSpace.OnStage(button.RectTransform).Center);
        host.Step();
        Assert.False(tip.Active);
    }
}
