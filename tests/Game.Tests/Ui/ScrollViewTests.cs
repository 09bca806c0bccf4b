/*
 * Drives a scrolling list that reuses a few entries for many ids, by finger and by moving one id
 * to a new place. The constructor builds the whole scene, and the list reports each exchange of
 * neighbours and the final arrival into one shared record. The tests read that record, the order
 * of the children and the entry seen at a point on the stage.
 */
using System.Numerics;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Tests;

/// <summary>A window of 400 onto thirty entries of 100, of which only eight exist.</summary>
public sealed class ScrollViewTests : IDisposable
{
    /// <summary>
    /// Eight entries are 800 high, twice the window, while the full list would be 3000.
    /// </summary>
    private const int Entries = 8, Ids = 30;

    private readonly TestHost host = new();
    private readonly List<string> swaps = [];
    private readonly ScrollArea area;
    private readonly ScrollView view;

    public ScrollViewTests()
    {
        area = Scroll(0).Size(400, 400).At(360, 640);
        view = area.With(new CanvasGroup()).SceneObject.Add<ScrollView>(it => it.ScrollRect = area);
        // The view learns its counts and callbacks before it gets entries. Each entry has its id
        // and its parent before it is added.
        view.Initialize(Entries, Ids, (element, id, _) => element.SetId(id),
            (a, b) => swaps.Add($"{a}-{b}"), () => swaps.Add("arrived"), reverse: true);
        for (int id = 0; id < Entries; id++)
        {
            var entry = Make<Entry>("Entry").FillWidth().Height(100);
            entry.SetId(id);
            entry.Transform.SetParent(view.Content, keepWorldPlace: false);
            view.Add(entry);
        }
        Group("Scene", Events(), Canvas("Screen", area)).Enter();
        host.Step();
    }

    /// <summary>
    /// The ids in the order of the children, which shows whether recycled entries were put at the
    /// right end.
    /// </summary>
    private IEnumerable<int> Ordered => view.Content.Children.Select(child => child.GetComponent<Entry>()!.GetId());

    public void Dispose() => host.Dispose();

    [Fact]
    public void AFewEntriesShowAWholeListUnderOneFinger()
    {
        // The finger moves the list by exactly its own way, however many entries change ends meanwhile.
        int first = SeenAt(500);
        // 300 along the stage are three entries of 100.
        host.Drag(new Vector2(360, 500), new Vector2(360, 800), seconds: 0.5);
        Assert.Equal(first + 3, SeenAt(500));

        // Twelve drags of 330 make 3960, more than the 2600 hidden outside the window, so the list
        // surely reaches its end and shows ids 22 to 29. Fourteen drags lead back to the start.
        for (int i = 0; i < 12; i++) host.Drag(new Vector2(360, 500), new Vector2(360, 830), 0.2);
        host.Wait(1);
        Assert.Equal(Enumerable.Range(Ids - Entries, Entries), Ordered);
        Assert.Equal(0, area.VerticalNormalizedPosition, 1e-3f);
        for (int i = 0; i < 14; i++) host.Drag(new Vector2(360, 800), new Vector2(360, 470), 0.2);
        host.Wait(1);
        Assert.Equal(Enumerable.Range(0, Entries), Ordered);
    }

    [Fact]
    public void AnEntryClimbsPlaceByPlaceWhileTheListKeepsTheFingerOff()
    {
        view.SetPendingIndexUpdate(new IndexUpdate(15, 12));
        host.Wait(0.5);
        // While the entry climbs, nothing in the list takes the pointer. After the arrival it can
        // be hit again.
        Assert.Null(EventSystem.Hit(new Vector2(360, 640)));
        host.WaitUntil(() => swaps.Contains("arrived"));
        Assert.Equal(["15-14", "14-13", "13-12", "arrived"], swaps);
        Assert.NotNull(EventSystem.Hit(new Vector2(360, 640)));
        Assert.Equal(Enumerable.Range(Ordered.First(), Entries), Ordered);
        Assert.Contains(12, Ordered);
    }

    /// <summary>
    /// The targets have no entry at the start: only ids 0 to 7 exist, and the entry for 29 has to
    /// be fetched as well. From 7 to 9 there are two exchanges and the arrival, so three records.
    /// </summary>
    [Theory]
    [InlineData(Entries - 1, Entries + 1)]
    [InlineData(2, 14)]
    [InlineData(Ids - 1, Ids - 12)]
    public void AnEntryArrivesThoughItsNeighboursAreNotThereYet(int from, int to)
    {
        view.SetPendingIndexUpdate(new IndexUpdate(from, to));
        host.WaitUntil(() => swaps.Contains("arrived"), atMostSeconds: 30);
        Assert.Equal(Math.Abs(to - from) + 1, swaps.Count);
        Assert.Contains(to, Ordered);
    }

    /// <summary>
    /// Turns a point on the stage into world coordinates and takes the first entry that holds it.
    /// Where no entry lies, First throws and the test fails.
    /// </summary>
    private int SeenAt(float y) =>
        view.Content.Children.First(child => ((RectTransform)child).Contains(Vector2.Transform(new Vector2(360, y), ToWorld())))
            .GetComponent<Entry>()!.GetId();

    /// <summary>
    /// The way back from stage to world. Without a main camera, one unit of the world counts as 100
    /// on the stage, measured from its centre.
    /// </summary>
    private static Matrix3x2 ToWorld() =>
        Matrix3x2.Invert(Camera.Main?.ToStage ?? Matrix3x2.CreateScale(100) * Matrix3x2.CreateTranslation(Screen.Stage.Center),
            out var inverse) ? inverse : default;

    private sealed class Entry : Component, IScrollListElement
    {
        private int id;

        public int GetId() => id;

        public RectTransform GetTransfrom() => (RectTransform)Transform;

        public void SetId(int value) => id = value;
    }
}
