using Noxa.Assets;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

public static partial class Widgets
{
    /// <summary>A player's picture in a ring. Give it an id to show somebody; until then it is a free place.</summary>
    /// <param name="size">Of the ring.</param>
    /// <param name="ring">Gold for the first place, white for the player.</param>
    /// <param name="face">Shown for who has no picture.</param>
    public static AvatarUI Avatar(float size = 92, string ring = Pictures.Interface.AvatarLilac, string face = Pictures.Interface.Person)
    {
        var picture = Picture(face, size * 0.84f).Named("Face").At(Corner.Middle);
        var add = Badge(Write("+", Lettering.Plain with { Size = 34 }), Pictures.Interface.BadgeGreen)
            .Named("Add").At(Corner.BottomRight, -16, -14).Asleep();
        var edit = Badge(Write("", Lettering.Plain), Pictures.Interface.BadgeViolet).Named("Edit")
            .Containing(Picture(Pictures.Interface.Pencil, 24).At(Corner.Middle)).At(Corner.BottomRight, -16, -14).Asleep();
        var name = Write("", Lettering.Plain with { Size = 26 });
        var avatar = Touchable(Picture(ring, size).Named("Avatar").Containing(picture, add, edit)).SceneObject.Add<AvatarUI>();
        avatar.GetComponent<PressMotion>()!.TurnsGrey = false;
        (avatar.AvatarImage, avatar.AddSign, avatar.EditProfileImage, avatar.ToolTipText) =
            (picture, add.SceneObject, edit.SceneObject, name);

        avatar.MyProfilePopup = StateFlow.ActionTemplates.ShowMyProfile.MyProfilePopup;
        avatar.GetComponent<Button>()!.Does(avatar.EditProfile);

        var tip = Tip(Design.TooltipConfigurator.Orientation.Top, name);
        avatar.Tooltip = tip.SceneObject;
        return avatar.Containing(tip).With(new Design.AvatarTooltipController { TooltipObject = tip.SceneObject });
    }
}
