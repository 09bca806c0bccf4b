/*
 * Builds sheets of widgets that need more than their construction to show something. Each template
 * assembles its widgets and then, mostly in Then, brings them into the wanted state by calling
 * what a running game would call: configuring offers and boosters, raising a notification, cutting
 * windows into a veil. Boosters and Windows share Drawer, and Offers takes its goods from
 * Visitor.Packages.
 */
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
    public static Component Boosters() => Layers(Drawer());

    [Template("Tooltips")]
    public static Component Tips()
    {
        // The tip is a child of its button and is switched on here, so it shows without a press.
        // "along" goes to ArrowPosition, and x and y place the button, not the tip.
        Component Widget(string text, TooltipConfigurator.Orientation side, float along, float x, float y)
        {
            var button = PlainButton("button.ok").Size(200, 96).At(x, y);
            var tip = Tip(side, Write(text, Lettering.Plain with { Size = 26 }));
            tip.ArrowPosition = along;
            tip.SceneObject.Active = true;
            return button.Containing(tip);
        }

        return Area(Palette.Panel).Containing(
            Widget("Above, in the middle", TooltipConfigurator.Orientation.Top, 0, 360, 150),
            Widget("Near the edge it stays on the screen", TooltipConfigurator.Orientation.Top, 0, 120, 400),
            Widget("Left of it", TooltipConfigurator.Orientation.Left, 0, 580, 530),
            Widget("Right of it", TooltipConfigurator.Orientation.Right, 0, 140, 660),
            Widget("A longer explanation finds room by breaking into several lines of its own",
                TooltipConfigurator.Orientation.Bottom, 0, 360, 800),
            Widget("No room below: it changes sides", TooltipConfigurator.Orientation.Bottom, 0.6f, 560, 1210));
    }

    /// <summary>
    /// Only the id of a package is handed over, not the package; Visitor.Enter puts the same
    /// packages into GoldProducts.instance. Configure is called by hand on the
    /// GoldProductConfigurator, which each offer must therefore have.
    /// </summary>
    [Template("GoldOffers")]
    public static Component Offers() => Area(Palette.Panel).Containing(
        Column(16, [.. Visitor.Packages.Select(package => (Node)GoldOffer(package.Id, purchase: null)
            .Then(offer => offer.GetComponent<GoldProductConfigurator>()!.Configure()))]).Padding(72).Fill());

    /// <summary>The reward's chest, with what it has counted.</summary>
    [Template("Notifications")]
    public static Component Messages() => Layers(Notifications()).Then(screen =>
    {
        // Show is called through the controller's Instance, so this has to wait until
        // Notifications() has been built, which Then sees to. The counter is raised before the
        // chest opens, so that there is something to show, and OpenChest is a routine that the
        // screen has to run.
        var toast = (RewardGameNotification)GameNotificationController.Instance!.Show(GameNotification.Reward, null)!;
        toast.IncreaseCounter();
        screen.StartRoutine(toast.OpenChest());
    });

    [Template("Avatars")]
    public static Component Faces()
    {
        // Named are the ones that need a change afterwards, the add sign and the edit image, and
        // the one that leads the row; the other two are made in place.
        var (first, free, large) =
            (Avatar(ring: Pictures.Interface.AvatarGold, face: Pictures.Elements.Fox), Avatar(face: Pictures.Interface.Team), Avatar(160));
        free.SetAddSign(true);
        large.Then(it => it.EditProfileImage!.Active = true);
        return Area(Palette.Panel)
            .Containing(Row(32, first, Avatar(ring: Pictures.Interface.AvatarLilac, face: Pictures.Elements.Frog), Avatar(), free, large)
                .Align(Align.Center));
    }

    /// <summary>A tutorial's veil over the drawer, with one booster uncovered and a round window beside it.</summary>
    [Template("VeilWithWindows")]
    public static Component Windows()
    {
        // The windows are given in world coordinates, so the first has to be moved by hand if the
        // drawer's layout changes. Taken as centres and sizes, the second reaches down to y = 0.5
        // and the third up to 1.5, so those two overlap.
        var veil = Veil().Then(masks =>
        {
            masks.GenerateFromWorld(new(0, -5.25f, 0), new(1.5f, 1.5f));
            masks.GenerateFromWorld(new(0, 2, 0), new(5, 3));
            masks.GenerateFromWorld(new(1.5f, 0.5f, 0), new(3, 2));
        });
        // The parent of the veil is passed on, not the veil itself, so that all that was built
        // around it comes along. It follows the drawer in order to lie above it.
        return Layers(Drawer(), veil.Transform.Parent!);
    }

    /// <summary>The drawer as in a level, with all its boosters.</summary>
    private static Image Drawer() => BoosterDrawer.Build(board: null).Then(drawer =>
    {
        // Inactive buttons are included, as otherwise boosters that are hidden at first would stay
        // without configuration.
        foreach (var button in drawer.GetComponentsInChildren<InGameBoosterButton>(includeInactive: true))
        {
            // There is no board to set the buttons up, so it is done here. Interactable comes
            // after Configure, so that it holds whatever Configure has decided.
            button.Configure(Level.Editor);
            button.GetComponent<Button>()!.Interactable = true;
        }
    });
}
