using Noxa.Assets;
using Noxa.Design;
using Noxa.Engine;
using Noxa.InGameNotification;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Gallery;

/// <summary>Widgets with a life of their own, as they stand on their screens.</summary>
public static class WidgetSheet
{
    [Template("BoosterDrawer")]
    public static Component Boosters() => Layers(BoosterDrawer.Build(board: null)).SceneObject.Add<Awakener>();

    [Template("Tooltips")]
    public static Component Tips()
    {
        Component Widget(string text, TooltipConfigurator.Orientation side, float along, float x, float y)
        {
            var button = PlainButton("button.ok").Size(200, 96).At(x, y);
            var tip = Tip(side, Write(text, Lettering.Plain with { Size = 26 }));
            tip.ArrowPosition = along;
            tip.SceneObject.Active = true;
            return button.Containing(tip);
        }

        return Area(Palette.Panel).Containing(
            Widget("Above, in the middle", TooltipConfigurator.Orientation.Top, 0, 360, 200),
            Widget("Near the edge it stays on the screen", TooltipConfigurator.Orientation.Top, 0, 120, 400),
            Widget("Left of it", TooltipConfigurator.Orientation.Left, 0, 580, 560),
            Widget("Right of it", TooltipConfigurator.Orientation.Right, 0, 140, 700),
            Widget("A longer explanation finds room by breaking into several lines of its own", TooltipConfigurator.Orientation.Bottom, 0, 360, 860),
            Widget("No room below: it changes sides", TooltipConfigurator.Orientation.Bottom, 0.6f, 560, 1210));
    }

    [Template("GoldOffers")]
    public static Component Offers() => Area(Palette.Panel).Containing(
        Column(16, [.. new[] { 31, 32, 33 }.Select(id => (Node)GoldOffer(new GoldProductId(id), purchase: null))]).Padding(72).Fill()).SceneObject.Add<Shopkeeper>();

    /// <summary>The reward's chest, with what it has counted.</summary>
    [Template("Notifications")]
    public static Component Messages()
    {
        var messages = Notifications();
        return Layers(messages).SceneObject.Add<Messenger>();
    }

    [Template("Avatars")]
    public static Component Faces()
    {
        var (first, free, large) = (Avatar(ring: Pictures.Interface.AvatarGold, face: Pictures.Elements.Fox), Avatar(face: Pictures.Interface.Team), Avatar(160));
        free.SetAddSign(true);
        large.EditProfileImage!.Active = true;
        return Area(Palette.Panel).Containing(Row(32, first, Avatar(ring: Pictures.Interface.AvatarBlue, face: Pictures.Elements.Frog), Avatar(), free, large).Align(Align.Center));
    }

    /// <summary>A tutorial's veil over the drawer, with one booster uncovered and a round window beside it.</summary>
    [Template("VeilWithWindows")]
    public static Component Windows()
    {
        var veil = Veil();
        veil.SceneObject.Add<Cutter>();
        return Layers(BoosterDrawer.Build(board: null), veil.Transform.Parent!).SceneObject.Add<Awakener>();
    }

    private sealed class Cutter : Component
    {
        protected override void Start()
        {
            var masks = GetComponent<PopupMasks>()!;
            masks.GenerateFromWorld(new(0, -5.25f, 0), new(1.5f, 1.5f));
            masks.GenerateFromWorld(new(0, 2, 0), new(5, 3));
            masks.GenerateFromWorld(new(1.5f, 0.5f, 0), new(3, 2));
        }
    }

    private sealed class Shopkeeper : Component
    {
        protected override void Start()
        {
            foreach (var offer in GetComponentsInChildren<GoldProductConfigurator>()) offer.Configure();
        }
    }

    private sealed class Messenger : Component
    {
        protected override void Start()
        {
            var toast = GameNotificationController.Instance!.Show(GameNotification.Reward, null) as RewardGameNotification;
            toast?.IncreaseCounter();
            if (toast is not null) StartRoutine(toast.OpenChest());
        }
    }

    private sealed class Awakener : Component
    {
        protected override void Start()
        {
            foreach (var button in GetComponentsInChildren<InGameBoosterButton>(includeInactive: true)) button.Configure(Level.Editor);
        }
    }
}
