/*
 * Draws one row of the toplist: place, crown, name and score on a plate. Build lays out the parts
 * and attaches the component to the plate, and Configure can then fill the same row repeatedly, as
 * it overwrites all that differs between players.
 */
using Noxa.Assets;
using Noxa.Ui;
using static Noxa.DebugWidgets;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

public sealed class DevToplistAnimationEntryConfigurator : Component, IScrollListElement
{
    private readonly Sprite[] crowns = Widgets.Crowns();
    private readonly Text PlayerName = Heading(""), PlayerScore = Heading("").Right().Width(80), Ordinal = Heading("").Width(56);
    private readonly Image crown = Picture(Pictures.Interface.Crown, 56), Background = Plate(Color.White).Height(96);
    private int Index;

    public static DevToplistAnimationEntryConfigurator Build()
    {
        var it = new DevToplistAnimationEntryConfigurator();
        it.Background.Containing(Row(12, it.Ordinal, it.crown, it.PlayerName, it.PlayerScore).Fill((20, 0))).With(it);
        return it;
    }

    public int GetId() => Index;

    public RectTransform GetTransfrom() => Background.RectTransform;

    /// <summary>
    /// Changes the index alone; the place and the crown on the screen stay until Configure runs.
    /// </summary>
    public void SetId(int id) => Index = id;

    /// <summary>
    /// The index counts from 0 and the place from 1. Beyond the last crown sprite the crown is
    /// switched off.
    /// </summary>
    public void Configure(bool isPlayerItself, string name, int score, int index)
    {
        (PlayerName.Value, PlayerScore.Value, Ordinal.Value, Index) = (name, $"{score}", $"{index + 1}", index);
        (crown.Sprite, crown.Enabled) = (crowns.ElementAtOrDefault(index), index < crowns.Length);
        Background.Color = isPlayerItself ? Palette.Gold : Color.White;
    }
}
