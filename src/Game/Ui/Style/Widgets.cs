using System.Numerics;
using Noxa.Assets;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

/// <summary>
/// The things that the game's screens are made of, in its style. Use it with <c>using static</c>, beside <see cref="UiBuilder"/>.
/// </summary>
public static partial class Widgets
{
    /// <summary>A text by its key; it follows the language. Numbered places are filled with the parameters.</summary>
    public static Text Say(string key, TextStyle style, params string[] parameters) =>
        Write(key, style).With(new LocalizedText { Key = new TranslationKey(key), Parameters = parameters });

    /// <summary>A sunken part of a panel that holds things which belong together.</summary>
    public static Image Inset(params ReadOnlySpan<Node> children) => Plate(Pictures.Interface.Inset).Containing(children);

    /// <summary>A stitched card that offers something.</summary>
    public static Image Card(params ReadOnlySpan<Node> children) => Plate(Pictures.Interface.Card).With(Stitches()).Containing(children);

    /// <summary>A card for the best of several offers.</summary>
    public static Image GoldCard(params ReadOnlySpan<Node> children) =>
        Plate(Pictures.Interface.CardGold).With(Stitches(0.85f)).Containing(children);

    /// <summary>A word on a coloured pill, which is as wide as the word.</summary>
    public static Image Tag(Text text, Color color)
    {
        var pill = Make<Stack>("Tag").Padding((16, 0)).Align(Align.Center).Containing(text).Hug().Height(40);
        return pill.SceneObject.Add<Image>(it => (it.Sprite, it.Color) = (Sprite(Pictures.Interface.Rounded), color));
    }

    /// <summary>Draws attention to news or a number, at the corner of something.</summary>
    public static Image Badge(Text text, string picture = Pictures.Interface.BadgeRed) =>
        Plate(picture).Size(44, 47).Containing(text.At(Corner.Middle, 0, -1.5f));

    /// <summary>Shows how far something is: set its value.</summary>
    public static Slider Bar(float height = 36)
    {
        var fill = Plate(Pictures.Interface.ProgressFill);
        var bar = Plate(Pictures.Interface.ProgressBar).Height(height).Containing(Layers(fill).Fill(4)).SceneObject.Add<Slider>();
        (bar.Fill, bar.Interactable) = (fill.RectTransform, false);
        // A click belongs to the button that it may lie on.
        return bar.With(new CanvasGroup { BlocksRaycasts = false });
    }

    /// <summary>A line that the player writes in.</summary>
    public static InputField Field(string hintKey, int characterLimit)
    {
        var (text, hint) = (Write("", Lettering.Label).Left().Fill(), Say(hintKey, Lettering.Caption).Left().Fill());
        var field = Inset(Layers(hint, text).Fill((24, 8)).With(new Mask { Padding = new Padding(-4, 0) })).Named("Field").Height(88)
            .SceneObject.Add<InputField>();
        (field.TextComponent, field.Placeholder, field.CharacterLimit) = (text, hint.SceneObject, characterLimit);
        return field.With(new WebGLInputEnabler());
    }

    /// <summary>How much the player has of something.</summary>
    public static Image Counter(string picture, Text amount, Button? more = null) =>
        Plate(Pictures.Interface.Counter).Size(200, 56).Containing(
            Picture(picture, 76).At(Corner.Left, 10),
            amount.At(Corner.Middle, more is null ? 16 : 0),
            more?.At(Corner.Right, -28));

    /// <summary>Gets the player more of what stands beside it.</summary>
    public static Button Plus() => Touchable(Picture(Pictures.Interface.Plus, 56)).Named("Plus");

    /// <summary>A picture with a border that its place stretches.</summary>
    private static Image Plate(string picture) => Area(Sprite(picture), Color.White);

    private static Sprite Sprite(string picture) => Drawing.Get(picture).Whole();

    public static Shadow SoftShadow() => new()
    {
        Sprite = Sprite(Pictures.Interface.Shadow),
        Spread = 36,
        Offset = new Vector2(0, -8),
        Color = Color.White.WithAlpha(0.36f),
    };

    public static Seam Stitches(float alpha = 0.43f) => new()
    {
        Sprite = Sprite(Pictures.Interface.Dash),
        Inset = new Padding(10, 14, 10, 10),
        Color = Color.White.WithAlpha(alpha),
    };
}
