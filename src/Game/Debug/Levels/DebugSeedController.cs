/*
 * Edits the random seeds kept in the preferences and shows the seed of the game that exists when
 * the panel is built. Each change of the switch or the seed box, and both copy buttons, end in
 * Apply, which stores the settings and then has Seed follow them.
 */
using Noxa.Ui;
using static Noxa.DebugWidgets;

namespace Noxa;

public sealed class DebugSeedController : Component, IDebugSection
{
    private readonly Toggle CustomSeedToggle = Widgets.Switch(Machine.Preferences.GetInt(Seed.SwitchKey) == 1);
    private readonly InputField CustomSeed = Entry(Machine.Preferences.GetString(Seed.SeedsKey, "1") ?? "");
    private readonly InputField CurrentGameSeed = Entry($"{Game.instance?.RandomSeed}");

    public Node[] Furnish()
    {
        (CustomSeed.Interactable, CurrentGameSeed.Interactable) = (CustomSeedToggle.IsOn, false);
        // Apply throws on a bad list. Deed and Flag bring their own Try, but this handler needs
        // one here.
        CustomSeed.OnEndEdit = _ => Try(Apply);
        return
        [
            Flag("Use these seeds", CustomSeedToggle, _ => Apply()), Labelled("One, or 1;2;3", CustomSeed),
            Labelled("Of the last game", CurrentGameSeed), Deed("Copy it", Copy), Deed("Copy all since the start", CopyAll),
        ];
    }

    public void Copy() => Take(CurrentGameSeed.Value);

    /// <summary>In their order, so that the same games can be played once more.</summary>
    public void CopyAll() => Take(string.Join(';', Need(Seed.Instance).GetSeeds()));

    private void Take(string seeds)
    {
        // The copied seeds also replace those in the box, so Apply stores them for replay; the
        // switch stays as it is.
        DebugConsole.CopyToClipboard(CustomSeed.Value = seeds);
        Apply();
    }

    private void Apply()
    {
        CustomSeed.Interactable = CustomSeedToggle.IsOn;
        Machine.Preferences.SetInt(Seed.SwitchKey, CustomSeedToggle.IsOn ? 1 : 0);
        // An empty box keeps the seeds stored earlier. Both preferences must be written before
        // FollowPreferences reads them.
        if (CustomSeed.Value != "") Machine.Preferences.SetString(Seed.SeedsKey, CustomSeed.Value);
        if (!Need(Seed.Instance).FollowPreferences()) throw new FormatException($"'{CustomSeed.Value}' is no list of seeds.");
    }
}
