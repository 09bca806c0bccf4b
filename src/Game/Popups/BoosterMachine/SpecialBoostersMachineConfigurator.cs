using System.Collections;
using System.Numerics;
using Noxa.Assets;
using Noxa.Ui;

namespace Noxa;

/// <summary>The running booster machine: a window for each slot, with its booster or with a lock.</summary>
public sealed class SpecialBoostersMachineConfigurator : Component
{
    /// <summary>How many windows the player has seen open.</summary>
    private const string PrefsDrawnKey = "Noxa.SpecialBoosters.Drawn";

    private const float PopTime = 0.35f;

    public Window[] Windows = [];

    /// <summary>Its booster is there already, but the player has yet to see it come.</summary>
    private Window? newest;

    private SpecialBoosterDefinition[] boosters = [];

    public static void ForgetWhatWasSeen() => new PlayerPrefsWrapper().SetInt(PrefsDrawnKey, 0);

    public void ConfigureBoosters(IEnumerable<SpecialBoosterDefinition> unlocked)
    {
        boosters = [.. unlocked.Take(Windows.Length)];
        bool hasNews = boosters.Length > 0 && new PlayerPrefsWrapper().GetInt(PrefsDrawnKey, 0) != boosters.Length;
        newest = hasNews ? Windows[boosters.Length - 1] : null;
        foreach (var (slot, window) in Windows.Index()) window.Show(window == newest ? null : boosters.ElementAtOrDefault(slot));
    }

    /// <summary>Grows out of nothing.</summary>
    public IEnumerator Appear() => Pop(Transform);

    public IEnumerator OpenNewWindow()
    {
        if (newest is not { } window) yield break;
        newest = null;
        new PlayerPrefsWrapper().SetInt(PrefsDrawnKey, boosters.Length);
        SoundController.Say(Sounds.RewardAppears);
        window.Show(boosters[^1]);
        yield return Pop(window.Icon.Transform);
    }

    private static IEnumerator Pop(Transform thing)
    {
        const float Overshoot = 0.25f;
        for (float time = 0; time < PopTime && !PressMotion.IsCalm; time += Time.DeltaTime)
        {
            float way = time / PopTime, scale = TweenHelper.EaseOutCubic(way) + Overshoot * MathF.Sin(way * MathF.PI);
            thing.LocalScale = new Vector3(scale, scale, 1);
            yield return null;
        }
        thing.LocalScale = Vector3.One;
    }

    /// <param name="Icon">Holds the badge.</param>
    /// <param name="Badge">For more than one of a booster.</param>
    /// <param name="Amount">On the badge.</param>
    /// <param name="Lock">Until a level has opened the window.</param>
    public sealed record Window(Image Icon, SceneObject Badge, Text Amount, SceneObject Lock)
    {
        public void Show(SpecialBoosterDefinition? booster)
        {
            Icon.Sprite = booster is null ? null : IconData.SpecialBoosters.GetSprite(booster.Type);
            (Icon.SceneObject.Active, Lock.Active) = (Icon.Sprite is not null, booster is null);
            (Badge.Active, Amount.Value) = (booster?.Amount > 1, $"{booster?.Amount}");
        }
    }
}
