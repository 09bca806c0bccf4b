using System.Collections;
using Noxa.Assets;
using Noxa.Ui;

namespace Noxa;

/// <summary>The running booster machine: a window for each slot, with its booster or with a lock. A timed one is golden.</summary>
public sealed class SpecialBoostersMachineConfigurator : Component
{
    /// <summary>How many windows the player has seen open.</summary>
    private const string PrefsDrawnKey = "Noxa.SpecialBoosters.Drawn";

    public Window[] Windows = [];
    public Image Casing = null!;

    /// <summary>On the machine's sign, unless its time stands there.</summary>
    public SceneObject Title = null!;

    public SpecialBoostersMachineCountdown TimeLeft = null!;

    private SpecialBoosterDefinition[] boosters = [];

    /// <summary>The last booster is there already, but the player has yet to see it come.</summary>
    private bool hasNews;

    public static bool IsTimeBM =>
        SpecialBoosters.instance is { } machine && (machine.TimeBoosterMachineActive() || machine.TimeBoosterMachineToRestore);

    public static void ForgetWhatWasSeen() => new PlayerPrefsWrapper().SetInt(PrefsDrawnKey, 0);

    public void SetupMachine()
    {
        Casing.Sprite = Art.Find(IsTimeBM ? Pictures.Events.MachineTimed : Pictures.Interface.Machine);
        TimeLeft.SceneObject.Active = SpecialBoosters.instance is { SecondsToEndOfBM: > 0 } machine && machine.TimeBoosterMachineActive();
        Title.Active = !TimeLeft.SceneObject.Active;
    }

    /// <summary>A window that is new to the player stays shut until <see cref="OpenNewWindow"/>.</summary>
    public void ConfigureBoosters(IEnumerable<SpecialBoosterDefinition> unlocked)
    {
        boosters = [.. unlocked.Take(Windows.Length)];
        ShowAll(boosters);
        hasNews = boosters.Length > 0 && new PlayerPrefsWrapper().GetInt(PrefsDrawnKey, 0) != boosters.Length;
        if (hasNews) Windows[boosters.Length - 1].Show(null);
    }

    public void ShowAll(IEnumerable<SpecialBoosterDefinition> shown)
    {
        SetupMachine();
        foreach (var (slot, window) in Windows.Index()) window.Show(shown.ElementAtOrDefault(slot));
    }

    public IEnumerator OpenNewWindow()
    {
        if (!hasNews) yield break;
        hasNews = false;
        var window = Windows[boosters.Length - 1];
        new PlayerPrefsWrapper().SetInt(PrefsDrawnKey, boosters.Length);
        SoundController.Say(Sounds.RewardAppears);
        window.Show(boosters[^1]);
        yield return new Pace().Pop(window.Icon.Transform);
    }

    /// <param name="Icon">Wears the amount, where there is more than one.</param>
    /// <param name="Dark">Covers a window in which the machine has drawn nothing.</param>
    /// <param name="Lock">Until a level has opened the window.</param>
    public sealed record Window(SpecialBoosterElementSpawner Icon, SceneObject Dark, SceneObject Lock)
    {
        public void Show(SpecialBoosterDefinition? booster)
        {
            (Lock.Active, Dark.Active) = (booster is null, booster?.Type == SpecialBoosterType.EmptySlot);
            Icon.SceneObject.Active = !Lock.Active && !Dark.Active;
            if (Icon.SceneObject.Active) Icon.Configure(booster!);
        }
    }
}
