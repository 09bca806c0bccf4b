/*
 * Shows two notifications of the same kind and follows their callbacks to see that the second
 * waits until the first has slid out.
 */
using Noxa.InGameNotification;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Tests;

public class NotificationTests : GameTest
{
    [Fact]
    public void MessagesSlideInOneAfterTheOther()
    {
        Canvas("Screen", Widgets.Notifications()).SceneObject.Enter();
        var seen = new List<string>();
        var messages = GameNotificationController.Instance!;
        var first = messages.ShowAndHide(GameNotification.Reward, 0.5f, () => seen.Add("first in"), () => seen.Add("first out"));
        // Both requests share one view, so the second can only be queued.
        Assert.Same(first, messages.Show(GameNotification.Reward, () => seen.Add("second in")));

        Frames(20);
        Assert.Equal(["first in"], seen);
        Assert.Equal(-first!.GetHeight(), first.GetRootTransform().LocalPosition.Y, 0.1f);
        Frames(60);
        Assert.Equal(["first in", "first out", "second in"], seen);
        // Show has no duration, so the message stays until HideCurrent. The repeated call must do
        // no harm.
        Frames(200);
        Assert.True(first.GetRootObject().Active);
        messages.HideCurrent();
        messages.HideCurrent();
        Frames(20);
        Assert.False(first.GetRootObject().Active);
        Assert.Empty(Errors);
    }
}
