/*
 * SpawnMapHints first adds booster and dynamite hints to the HintManager, then filters its tips
 * for this episode and gives each one that is left to AddHint. A list of occupied circles goes
 * along and grows with each sign, so earlier signs take room from later ones. The pins must be
 * laid out before, since signs are placed from their positions. OnMineChanged repeats the work
 * when the gold mine's state changes, with the inhabitants kept from the time before.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Noxa.Backend.Events;
using Noxa.GoldMineFeature;

namespace Noxa;

/// <summary>The signs beside an episode's pins.</summary>
public sealed partial class MapEpisodeAsyncLoader
{
    /// <summary>Its arrow has always pointed right: a tutorial covers the other side.</summary>
    private const int LevelWithSignOnRight = 4;

    private const float SignWidth = 0.66f;

    /// <summary>For one whose picture isn't scaled.</summary>
    private const float InhabitantRadius = 0.6f;

    private const string DynamiteSign = "Dynamite1";

    private static readonly Vector2 HINT_OFFSET = new(0.84f, 0.27f);

    /// <summary>A pin and its three stars, from its middle.</summary>
    private static readonly PinSurroundings.Thing[] PinForm =
    [
        new(default, 0.42f),
        new(new Vector2(-0.27f, 0.4f), 0.16f), new(new Vector2(0, 0.47f), 0.16f), new(new Vector2(0.27f, 0.4f), 0.16f),
    ];

    /// <summary>Who lives among the signs; null before there are any.</summary>
    private List<CloudData>? neighbours;

    /// <summary>The signs were put up before the server had told of the player's mine.</summary>
    private bool lacksMine;

    /// <summary>Whoever signs in on the map finds their own signs there, and no former player's.</summary>
    private void OnMineChanged()
    {
        // Signs are redone if they were put up while the mine was awaited, or if it is awaited
        // now; other changes leave them standing.
        if (CurrentState != State.Loaded || neighbours is null || !(lacksMine || GoldMine.instance!.IsAwaited)) return;
        // ToArray takes a copy, since destroying a child may change the collection that is being
        // walked.
        foreach (var sign in PartOf(SpawnedEpisode!, "Hints").Transform.Children.ToArray()) sign.SceneObject.Destroy();
        SpawnMapHints(SpawnedEpisode!, neighbours);
    }

    /// <summary>
    /// Both fields are set before the early return, so that a later change of the mine can try
    /// again even if hints or pins were lacking.
    /// </summary>
    private void SpawnMapHints(SceneObject episode, List<CloudData> inhabitants)
    {
        (neighbours, lacksMine) = (inhabitants, GoldMine.instance is { IsAwaited: true });
        if (HintManager.Instance is not { } hints || PartOf(episode, "LevelPins").GetComponent<LevelPinSpawner>() is not { } pins) return;
        if (Controller.ShowTipsForSpecialBoosters) UpdateSpecialBoostersHints(hints);
        UpdateDynamiteHints(hints);
        var root = PartOf(episode, "Hints").Transform;
        List<PinSurroundings.Thing> others =
        [
            .. pins.Positions.SelectMany(pin => PinForm.Select(part => part with { Place = part.Place + pin.AsVector2() })),
            .. inhabitants.Select(it => new PinSurroundings.Thing(it.Position.AsVector2(), InhabitantRadius * it.Scale.X)),
        ];
        foreach (var hint in hints.GetTips())
        {
            // LevelId counts from 1 within the episode; one beyond the pins would run out of the
            // array in AddHint.
            if (hint.UnlockedAt.EpisodeId != FirstEpisodeLevel.EpisodeId || hint.UnlockedAt.LevelId > pins.Positions.Length) continue;
            if (hint.UnlockedAt > PlayerProgress.instance!.LastLevel) continue;
            if (hint.Type == DynamicHintsEvent.Type.Element && hint.UnlockedAt.EpisodeId == 1) continue;
            // Without a mine the result is null, which differs from true, so the sign is left out
            // then too.
            if (hint.Type == DynamicHintsEvent.Type.Dynamite && GoldMine.instance?.HasDynamiteOnLevel(hint.UnlockedAt) != true) continue;
            if (Controller.GetTipTemplate(hint.Type)?.Make() is not { } made) continue;
            AddHint(made, hint, pins.Positions, others, root);
        }
    }

    private void UpdateSpecialBoostersHints(HintManager hints)
    {
        foreach (var booster in SpecialBoosters.instance?.SpecialBoostersUnlockLevels ?? [])
            if (booster.UnlockedAt.IsValid() && booster.UnlockedAt.EpisodeId == EpisodeId)
                hints.AddHint(new DynamicHintsEvent.Hint(booster.UnlockedAt, DynamicHintsEvent.Type.Booster,
                    $"{booster.SpecialBoosterType}"));
    }

    private static void UpdateDynamiteHints(HintManager hints)
    {
        if (GoldMine.instance is not { IsEnabled: true, IsAvailable: true } mine) return;
        // The index also counts levels that are skipped below: of 12, 15 and 20, if 12 has no
        // dynamite, 15 is still number 2 of 3.
        foreach (var (index, number) in mine.LevelsWithDynamite.Index())
            if (mine.HasDynamiteOnLevel(new Level(number)))
                hints.AddHint(new DynamicHintsEvent.Hint(new Level(number), DynamicHintsEvent.Type.Dynamite, DynamiteSign)
                {
                    Ordinal = index + 1,
                    MaxCount = mine.LevelsWithDynamite.Count,
                });
    }

    private void AddHint(
        SceneObject made, DynamicHintsEvent.Hint hint, Vector3[] pins, List<PinSurroundings.Thing> others, Transform root)
    {
        int index = hint.UnlockedAt.LevelId - 1;
        var pin = pins[index];
        // This is the arrow's side; the sign is wanted on the other side of the pin. It is Right
        // if the next pin lies further right or at the same X, and the last pin goes by its own
        // half of the map. A pin at -1 followed by one at 0.5 gives Right and a wanted way of
        // (-0.84, 0.27).
        var side = hint.UnlockedAt.ToInt() == LevelWithSignOnRight || (index + 1 < pins.Length ? pins[index + 1].X >= pin.X : pin.X < 0)
            ? Side.Right : Side.Left;
        var wanted = HINT_OFFSET with { X = side == Side.Left ? HINT_OFFSET.X : -HINT_OFFSET.X };
        var way = PinSurroundings.FindRoom(pin.AsVector2(), wanted, SignWidth, CollectionsMarshal.AsSpan(others));
        // Added only after the search, which works on a span over this list. From now on the next
        // sign has to reckon with this one.
        others.Add(new PinSurroundings.Thing(pin.AsVector2() + way, SignWidth / 2));
        var view = made.GetComponent<MapHintConfigurator>()!;
        (view.Level, view.ArrowPosition, view.WayToPin) = (hint.UnlockedAt, side, -way);
        if (view is DynamiteMapHintConfigurator dynamite) (dynamite.Ordinal, dynamite.MaxCount) = (hint.Ordinal, hint.MaxCount);
        view.Configure(hint.Name ?? "");
        made.Name = $"Tip{hint.UnlockedAt}";
        // With the arrow on the right, HINT_OFFSET.X is added back: a way of -0.84 leaves the
        // object at the pin's own X, while on the left a way of 0.84 moves it that far.
        made.Transform.LocalPosition = pin + new Vector3(way.X + (side == Side.Left ? 0 : HINT_OFFSET.X), way.Y, 0);
        made.Transform.SetParent(root, keepWorldPlace: false);
        view.Refresh();
        Controller.SetHintSide(hint.UnlockedAt, side);
    }
}
