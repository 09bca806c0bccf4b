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
        var root = Make<RectTransform>("Notifications").FillWidth().Height(0).At(Corner.Top);
        return root.With(
            new GameNotificationController { NotificationRoot = root, Notifications = { [GameNotification.Reward] = RewardToast } });
    }

    private static SceneObject MakeRewardToast()
    {
        var chest = Figure(Pictures.Interface.Chest, 112).At(Corner.Middle, 0, 4);
        var count = Write("0", Lettering.Plain with { Size = 26 });
        var toast = Plate(Pictures.Interface.Panel).Named("RewardToast").Size(200, 152).Pivot(Corner.Bottom)
            .With(SoftShadow())
            .Containing(chest, Badge(count).At(Corner.Middle, 52, 36));
        toast.SceneObject.Add<RewardGameNotification>(it => (it.Chest, it.Counter_TX) = (chest.Puppet, count));
        return toast.SceneObject;
    }
}
