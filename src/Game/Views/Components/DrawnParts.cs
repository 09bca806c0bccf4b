using System.Globalization;
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>The parts by which a drawing tells how its element is doing: stages, things to count, looks for on and off.</summary>
public sealed class DrawnParts
{
    /// <summary>Those that the drawing hides come one by one; the others go one by one.</summary>
    private static readonly string[] Countable =
    [
        "lamp", "bauble", "balloon", "shrimp", "crack", "dart", "piece", "banana", "orange", "mushroom", "slice", "sweet", "dot", "padlock",
    ];

    private static readonly string[] WhenOn = ["on", "open", "penguin"], WhenOff = ["off", "closed"];
    private static readonly Color Resting = Color.Parse("#9C97C4");

    private readonly Puppet body;
    private readonly List<PuppetPart> stages, things = [];
    private readonly bool doThingsCome;

    public DrawnParts(Puppet body)
    {
        (this.body, Drawing) = (body, body.Drawing);
        stages = Numbered("stage");
        foreach (string name in Countable)
            if (things.Count == 0) things = Numbered(name);
        var drawn = body.Data!.Drawing.Data;
        doThingsCome = things.Count > 0 && drawn.Parts[drawn.FindPart(things[0].Id)].Hidden;
    }

    /// <summary>The drawing that these are the parts of.</summary>
    internal string Drawing { get; }

    /// <summary>Each step can be counted on the drawing itself, so it needs no number.</summary>
    public bool CanCount(int whole) =>
        whole <= things.Count && (!doThingsCome || whole == things.Count) || whole == stages.Count || whole == stages.Count - 1;

    /// <summary>Where a thing will be seen that comes; null where they don't, or where that one has no place.</summary>
    /// <param name="number">Counted from 1.</param>
    public Vector3? PlaceOf(int number) => doThingsCome && number <= things.Count ? things[number - 1].Middle : null;

    /// <param name="left">Steps to come.</param>
    /// <param name="whole">Of so many.</param>
    /// <param name="order">In which things come, counted from 1; those that it doesn't name come after these.</param>
    public void ShowProgress(int left, int whole, List<int>? order = null)
    {
        if (whole == 0) return;
        int done = whole - left;
        // With more hits than stages the first hit is seen, and so is that only one is left.
        int stage = whole <= stages.Count ? done : (int)MathF.Ceiling(done * (stages.Count - 1f) / Math.Max(1, whole - 1));
        ShowStage(stage + 1);
        ShowThings(doThingsCome ? done : left, order);
    }

    /// <summary>Holds a stage, whatever plays from now on.</summary>
    /// <param name="stage">Counted from 1; one that isn't drawn is the last.</param>
    public void ShowStage(int stage)
    {
        for (int i = 0; i < stages.Count; i++) stages[i].IsVisible = i + 1 == Math.Min(stage, stages.Count);
    }

    public void ShowThings(int count, List<int>? order = null)
    {
        for (int i = 0; i < things.Count; i++) things[i < order?.Count ? order[i] - 1 : i].IsVisible = i < count;
    }

    public void ShowPortion(int portion)
    {
        for (int i = 0; i < things.Count; i++) things[i].IsVisible = i == Math.Min(portion, things.Count) - 1;
        if (body.FindPart("plate") is { } plate) plate.IsVisible = false;
    }

    /// <summary>A drawing without a look for it grows pale while it is off.</summary>
    public void Switch(bool isOn)
    {
        if (!(Show(WhenOn, isOn) | Show(WhenOff, !isOn))) body.FindPart("all")!.Tint = isOn ? Color.White : Resting;
    }

    private bool Show(string[] names, bool isShown)
    {
        bool hasAny = false;
        foreach (string name in names)
            if (body.FindPart(name) is { } part) (part.IsVisible, hasAny) = (isShown, true);
        return hasAny;
    }

    private List<PuppetPart> Numbered(string name)
    {
        var found = new List<PuppetPart>();
        while (body.FindPart(string.Create(CultureInfo.InvariantCulture, $"{name}-{found.Count + 1}")) is { } part) found.Add(part);
        return found;
    }
}
