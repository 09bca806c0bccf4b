/*
 * Builds dropdowns in two looks, plain and blue. Each public method makes a face and an empty
 * caption and hands both to MakeChoice, which puts the Dropdown on the face itself. The dropdown
 * gets OpenList as its MakeList; that builds the list and reports the chosen index through the
 * callback, or -1 for a click beside it.
 */
using Noxa.Assets;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

public static partial class Widgets
{
    /// <summary>
    /// ChoiceHeight measures both the closed face and a line of the list, so changing it also
    /// changes how many lines fit into LongestList.
    /// </summary>
    private const float ChoiceHeight = 80, LongestList = 480;

    /// <summary>One of several options, chosen from a list that opens below it.</summary>
    public static Dropdown Choice(params IEnumerable<string> options)
    {
        var caption = Write("", Lettering.Label with { Size = 32 }).Left().FillWidth();
        return MakeChoice(
            Inset(Row(12, caption, Picture(Pictures.Interface.Chevron, 36).Color(Palette.Caption).Turn(-90)).Padding((24, 0)))
                .With(new PressMotion()),
            caption, options);
    }

    /// <summary>The same as a blue button.</summary>
    public static Dropdown BlueChoice(params IEnumerable<string> options)
    {
        var caption = Write("", Lettering.OnBlue with { Size = 34 }).FillWidth();
        return MakeChoice(Raised(ButtonLook.Other, caption, Picture(Pictures.Interface.Chevron, 32)), caption, options);
    }

    private static Dropdown MakeChoice(Image face, Text caption, IEnumerable<string> options)
    {
        var choice = face.Named("Choice").Height(ChoiceHeight).SceneObject.Add<Dropdown>();
        (choice.Caption, choice.MakeList) = (caption, OpenList);
        choice.SetOptions(options);
        return choice;
    }

    /// <summary>Lies over everything else; a click beside it changes nothing.</summary>
    private static SceneObject OpenList(Dropdown choice, Action<int> choose)
    {
        // Each line captures its own index, so options with equal texts still report different
        // places.
        var lines = choice.Options.Select((option, index) => (Node)Line(option, () => choose(index)));
        var place = UiSpace.OnStage(choice.RectTransform);
        // The 32 makes up for the margin of 16 above and below: three options give 272, while six
        // would need 512, so they get 480 and scroll.
        float height = Math.Min(LongestList, choice.Options.Count * ChoiceHeight + 32);
        bool opensUp = place.Y < height;
        var list = Make<Canvas>("List").Fill().Containing(
            Make<Button>("Beside").With(new WindowCover()).Does(() => choose(-1)),
            Inset(Scroll(0, [.. lines]).Fill(16)).With(SoftShadow()).Size(choice.RectTransform.Size.X, height)
                .At(opensUp ? Corner.Top : Corner.Bottom, 0, (opensUp ? -1 : 1) * (height / 2 + 8)));
        list.SortingLayer = SortingLayerManager.GetSortingLayer(SortingLayerManager.SortingLayers.Tips);
        // One above the canvas around the dropdown, and at least 1: order 5 gives 6, while -3 or
        // no canvas gives 1.
        list.SortingOrder = Math.Max(0, choice.GetComponentInParent<Canvas>()?.SortingOrder ?? 0) + 1;
        list.Transform.SetParent(choice.Transform, keepWorldPlace: false);
        list.OverrideSorting = true;
        return list.SceneObject;
    }

    private static Button Line(string text, Action choose) => Make<Button>(text).FillWidth().Height(ChoiceHeight)
        .Containing(Write(text, Lettering.Label with { Size = 32 }).Left().Fill((8, 0)))
        .With(new PressMotion())
        .Does(choose);
}
