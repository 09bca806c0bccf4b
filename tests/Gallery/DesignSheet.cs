/*
 * Lays out sheets on which widgets can be checked that take their look from data or their size
 * from something else. Configurators puts them side by side in captioned cells, List shows a
 * scroll list that reuses its rows, and Waiting turns on the loading cover. The private helpers
 * build the cells that take several steps: they make the parts first and then configure the
 * component that drives them.
 */
using Noxa.Assets;
using Noxa.Design;
using Noxa.Engine;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Gallery;

/// <summary>What fills itself from data, or fits itself to its place.</summary>
public static class DesignSheet
{
    private static TextStyle Small => Lettering.Label with { Size = 26 };

    /// <summary>
    /// In a caption, the words after the colon tell which case the cell shows, or what to do to see
    /// it work.
    /// </summary>
    [Template("Configurators")]
    public static Component Configurators() => Sheet.Of(3, 190,
    [
        ("FrameSwitcher: click", Trophies()),
        ("ThemeSelector: default", Themed("Default")),
        ("ThemeSelector: night", Themed("night")),
        ("ColorSetter", Grid(4, 4, [.. ColorContainer.Shipped.GetAll().Select(entry =>
            Area(Color.White).Size(36, 36).With(new ColorSetter { Key = entry.Key }))]).Width(160)),
        ("ItemSpawner", Make<ItemSpawner>("Item").Size(96, 96).Then(it => it.SpawnIconByProductId(ProductId.Amulet, 8))),
        ("CustomItemIcon", Picture(null, 96).SceneObject.Add<CustomItemIcon>().Then(it => it.SetIcon(new CustomItemId(3)))),
        ("Team: trophy", TeamIcon(OrvioTeamIconToTemplateMap.IconType.GoldTrophy, 0)),
        ("Team: medal", TeamIcon(OrvioTeamIconToTemplateMap.IconType.Medal, 7)),
        ("StarsConfigurator", Stars()),
        ("AdButton: offering", Advertisement(loads: false)),
        ("AdButton: loading", Advertisement(loads: true)),
        ("Option buttons", Row(8, SoundOption(), MusicOption(), FullScreenOption())),
        ("Hover effects", Picture(Pictures.Interface.Gift, 96).With(new Button()).With(new UIButtonScaler())
            .With(new UIButtonHighlighter())),
        ("TextUIScaler", UiBuilder.Layers(Write("Aa", Small).Size(60, 40).With(new TextUIScaler { UseWidthAlso = true }))),
        ("TextShortener", Write("A name that is far too long", Small).Size(180, 40).With(new TextShortener())),
        ("ObjectSizeCopy", Follower()),
    ]);

    /// <summary>A toplist of a hundred in nine entries, in which one climbs.</summary>
    [Template("RecyclingList")]
    public static Component List()
    {
        // Nine rows serve a hundred places. They start with the ids 0 to 8 and the words "Player
        // 1" to "Player 9".
        const int entries = 9, length = 100;
        var rows = Enumerable.Range(0, entries)
            .Select(id => Card(Write($"Player {id + 1}", Lettering.OnViolet with { Size = 44 })).Height(150)
            .SceneObject.Add<Entry>(it => it.SetId(id))).ToArray();
        var list = Scroll(12, [.. rows]).Fill(new Padding(40, 160, 40, 160)).With(new CanvasGroup()).SceneObject.Add<ScrollView>();
        return Area(Palette.Panel).Containing(list.Then(it =>
        {
            // The callback is how a row gets new content when the list gives it another place: for
            // id 41 it writes "Player 42". The list is initialized before the rows are added.
            it.Initialize(entries, length, (entry, id, _) => ((Entry)entry).Show(id), null, null, reverse: true);
            foreach (var row in rows) it.Add(row);
            // Given last, when all the rows are in, because it concerns places 4 and 1 among them.
            it.SetPendingIndexUpdate(new IndexUpdate(4, 1));
        }));
    }

    /// <summary>What covers a screen while a popup takes long to load.</summary>
    [Template("Waiting")]
    public static Component Waiting() => UiBuilder.Layers().Then(_ => LoadingIndicator.Instance!.ShowLoadingIndicator());

    private static Node Trophies()
    {
        string[] looks = [Pictures.Interface.TrophyGold, Pictures.Interface.TrophySilver, Pictures.Interface.TrophyBronze];
        var frames = UiBuilder.Layers([.. looks.Select(look => (Node)Picture(look, 96))]).SceneObject.Add<FrameSwitcher>();
        return frames.SceneObject.Add<Button>().Does(() =>
        {
            // Frames count from 1. With three of them, 1 leads to 2, 2 to 3, and 3 % 3 + 1 back to
            // 1. The new number is shown by the call that follows.
            frames.Current = frames.Current % frames.FramesCount + 1;
            frames.UpdateVisibility();
        });
    }

    /// <summary>
    /// The theme is named once, on the outermost node, while each ThemeSelector names only its
    /// category. That is why the same tree serves both theme cells.
    /// </summary>
    private static Node Themed(string theme) => Area(Color.White).With(new ThemeSelector { Category = "Panel" })
        .Containing(Row(4, Picture(null, 48).With(new ThemeSelector { Category = "Ornament" }),
            Write("Sale", Small).With(new ThemeSelector { Category = "Caption" })))
        .With(new PopupThemeSelector { CurrentTheme = theme });

    private static Node TeamIcon(OrvioTeamIconToTemplateMap.IconType type, int place) =>
        Make<OrvioTeamIconSpawner>("Badge").Size(96, 96).Then(it => it.Configure(type, place));

    private static Node Stars()
    {
        var (won, next) = (Three(Pictures.Interface.StarWon), Three(Pictures.Interface.StarEmpty));
        // Zip and SelectMany lay the six pictures out in pairs, a won star and then its empty
        // twin. The configurator gets the same objects as two arrays, so index 1 means the same
        // star in both, and Configure runs only once both are set.
        return Row(4, [.. won.Zip(next).SelectMany(pair => (Node[])[pair.First, pair.Second])]).SceneObject
            .Add<StarsConfigurator>(it => (it.Stars, it.Hints) = (won, next)).Then(it => it.Configure(2, 0));

        static SceneObject[] Three(string look) => [.. Enumerable.Range(0, 3).Select(_ => Picture(look, 56).SceneObject)];
    }

    private static Node Advertisement(bool loads)
    {
        var ad = new AdButton();
        return BlueButton(Picture(Pictures.Interface.Film, 56)).Size(190, 88).Offers(ad).Then(_ =>
        {
            // Runs after Offers has tied the ad to its button, since ButtonAnimator is used here
            // without a check for null. Both cases start from the disabled state.
            ad.Disable();
            if (loads) ad.ButtonAnimator!.PlayLoadingAnimation();
            else ad.SetInteractable(true);
        });
    }

    private static Node Follower()
    {
        // The words are made first, because the gold area needs their rectangle as its SizeSource;
        // its own 10 by 10 is only a start.
        var words = Write("Follows", Small).At(Corner.Middle);
        return UiBuilder.Layers(
            Area(Palette.Gold).Size(10, 10).With(new ObjectSizeCopy { SizeSource = words.RectTransform, Margin = 24 }), words);
    }

    private sealed class Entry : Component, IScrollListElement
    {
        private int id;

        public int GetId() => id;

        public RectTransform GetTransfrom() => (RectTransform)Transform;

        /// <summary>
        /// Changes the id alone; the caption stays as it is until Show.
        /// </summary>
        public void SetId(int id) => this.id = id;

        /// <summary>
        /// Stores the id and writes the caption in one go, so the two agree: Show(8) keeps 8 and
        /// writes "Player 9". It needs a Text among the children.
        /// </summary>
        public void Show(int id) => GetComponentInChildren<Text>()!.Value = $"Player {(this.id = id) + 1}";
    }
}
