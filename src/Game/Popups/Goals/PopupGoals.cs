using Noxa.Assets;
using Noxa.Design;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>The goals of a level in a popup: each with its number beside it, or a check mark.</summary>
public static class PopupGoals
{
    private const float PlaceWidth = 192, IconSize = 96;

    private static readonly Template Wanted = new("Wanted", () => MakeGoal(Lettering.Label with { Size = 44 }));
    private static readonly Template Missing = new("Missing", () => MakeGoal(Lettering.Label with { Size = 52, Color = Palette.Alarm }));

    /// <param name="areMissing">The goals were not reached.</param>
    /// <param name="height">Of the sunken part that holds them.</param>
    /// <param name="view">What to configure.</param>
    public static Image Build(bool areMissing, float height, out LevelRequirementsConfigurator view)
    {
        var goals = Row().Named("Goals").Align(Align.Start)
            .With(view = new LevelRequirementsConfigurator { UsedOnPopup = true, Template = areMissing ? Missing : Wanted });
        return Inset(goals.Hug().At(Corner.Middle)).Named("GoalPlace").Height(height);
    }

    private static SceneObject MakeGoal(TextStyle style)
    {
        var icon = Picture((Sprite?)null, IconSize).Named("Icon");
        var amount = Write("0", style).Named("Amount");
        var check = Picture(Pictures.Interface.Check, 52).Named("Met");
        return Make<RectTransform>("Goal").Size(PlaceWidth, IconSize)
            .Containing(Row(10, icon, amount, check).Hug().At(Corner.Middle))
            .With(new LevelRequirementCounter { Icon = icon, Amount = amount, CheckMark = check.SceneObject })
            .With(new PopupFrameCustomizer { Customs = [new(amount.SceneObject, true, false), new(check.SceneObject, false, true)] })
            .SceneObject;
    }
}
