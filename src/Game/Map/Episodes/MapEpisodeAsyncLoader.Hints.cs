using System.Numerics;
using Noxa.Backend.Events;
using Noxa.GoldMineFeature;

namespace Noxa;

/// <summary>The signs beside an episode's pins.</summary>
public sealed partial class MapEpisodeAsyncLoader
{
    /// <summary>Its arrow has always pointed right: a tutorial covers the other side.</summary>
    private const int LevelWithSignOnRight = 4;

    private const float SignWidth = 0.66f;

    private const string DynamiteSign = "Dynamite1";

    private static readonly Vector2 HINT_OFFSET = new(0.84f, 0.27f);

    private void SpawnMapHints(SceneObject episode)
    {
        if (HintManager.Instance is not { } hints || PartOf(episode, "LevelPins").GetComponent<LevelPinSpawner>() is not { } pins) return;
        if (Controller.ShowTipsForSpecialBoosters) UpdateSpecialBoostersHints(hints);
        UpdateDynamiteHints(hints);
        var root = PartOf(episode, "Hints").Transform;
        foreach (var hint in hints.GetTips())
        {
            if (hint.UnlockedAt.EpisodeId != FirstEpisodeLevel.EpisodeId || hint.UnlockedAt.LevelId > pins.Positions.Length) continue;
            if (hint.UnlockedAt > PlayerProgress.instance!.LastLevel) continue;
            if (hint.Type == DynamicHintsEvent.Type.Element && hint.UnlockedAt.EpisodeId == 1) continue;
            if (hint.Type == DynamicHintsEvent.Type.Dynamite && GoldMine.instance?.HasDynamiteOnLevel(hint.UnlockedAt) != true) continue;
            if (Controller.GetTipTemplate(hint.Type)?.Make() is not { } made) continue;
            AddHint(made, hint, pins.Positions, root);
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
        foreach (var (index, number) in mine.LevelsWithDynamite.Index())
            if (mine.HasDynamiteOnLevel(new Level(number)))
                hints.AddHint(new DynamicHintsEvent.Hint(new Level(number), DynamicHintsEvent.Type.Dynamite, DynamiteSign)
                {
                    Ordinal = index + 1,
                    MaxCount = mine.LevelsWithDynamite.Count,
                });
    }

    private void AddHint(SceneObject made, DynamicHintsEvent.Hint hint, Vector3[] pins, Transform root)
    {
        int index = hint.UnlockedAt.LevelId - 1;
        var pin = pins[index];
        var side = hint.UnlockedAt.ToInt() == LevelWithSignOnRight || (index + 1 < pins.Length ? pins[index + 1].X >= pin.X : pin.X < 0)
            ? Side.Right : Side.Left;
        var view = made.GetComponent<MapHintConfigurator>()!;
        (view.Level, view.ArrowPosition) = (hint.UnlockedAt, side);
        if (view is DynamiteMapHintConfigurator dynamite) (dynamite.Ordinal, dynamite.MaxCount) = (hint.Ordinal, hint.MaxCount);
        view.Configure(hint.Name ?? "");
        made.Name = $"Tip{hint.UnlockedAt}";
        float sign = pin.X + (side == Side.Left ? HINT_OFFSET.X : -HINT_OFFSET.X);
        float inwards = MapCameraProjectionController.KeepInView(sign, SignWidth) - sign;
        made.Transform.LocalPosition = pin + new Vector3((side == Side.Left ? HINT_OFFSET.X : 0) + inwards, HINT_OFFSET.Y, 0);
        made.Transform.SetParent(root, keepWorldPlace: false);
        view.Refresh();
        Controller.SetHintSide(hint.UnlockedAt, side);
    }
}
