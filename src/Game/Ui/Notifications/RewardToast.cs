using Noxa.Assets;
using Noxa.InGameNotification;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

public static partial class Widgets
{
    private static readonly Template RewardToast = new("RewardToast", MakeRewardToast);

    /// <summary>Lets messages slide in at the upper edge of a screen, above what stands there.</summary>
    public static RectTransform Notifications()
    {
        // In the corner, since the titles of tall popups reach up to the edge.
        var root = Make<RectTransform>("Notifications").Size(0, 0).At(Corner.TopLeft, 76, 0);
        return root.With(
            new GameNotificationController { NotificationRoot = root, Notifications = { [GameNotification.Reward] = RewardToast } });
    }

    private static SceneObject MakeRewardToast()
    {
        var chest = Figure(Pictures.Interface.Chest, 92).At(Corner.Middle, 0, 4);
        var count = Write("0", Lettering.Plain with { Size = 26 });
        var toast = Plate(Pictures.Interface.Panel).Named("RewardToast").Size(140, 128).Pivot(Corner.Bottom)
            .With(SoftShadow())
            .Containing(chest, Badge(count).At(Corner.Middle, 38, 30));
        toast.SceneObject.Add<RewardGameNotification>(it => (it.Chest, it.Counter_TX) = (chest.Puppet, count));
        return toast.SceneObject;
    }
}
