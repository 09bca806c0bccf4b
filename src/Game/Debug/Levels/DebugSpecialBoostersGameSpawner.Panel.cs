/*
 * Keeps a list of boosters that the tester puts together and then spawns on the board in one go.
 * Add and Remove change the list from Load and finish with Changed, which redraws the dropdown and
 * saves.
 */
using static Noxa.DebugWidgets;

namespace Noxa;

public sealed partial class DebugSpecialBoostersGameSpawner : IDebugSection
{
    /// <summary>The empty slot comes last.</summary>
    private static readonly SpecialBoosterType[] Kinds =
        [.. Enum.GetValues<SpecialBoosterType>().Where(kind => kind != SpecialBoosterType.Unknown).OrderBy(kind => (uint)kind)];

    /// <summary>
    /// A dropdown gives back a position, so the available options must match Kinds one for one, and
    /// the selected ones the loaded list.
    /// </summary>
    private readonly Dropdown SelectedBoosters = Pick(), AvailableBoosters = Pick(Kinds.Select(kind => $"{kind}"));
    private readonly InputField Amount = Entry("1");

    public Node[] Furnish() =>
    [
        AvailableBoosters, Labelled("Amount", Amount), Deed("Add to the list", Add),
        SelectedBoosters, Deeds(Deed("Bring all onto the board", AddInGame), Deed("Remove from the list", Remove)),
    ];

    public void Add()
    {
        Load().Add(new SpecialBoosterDefinition(Kinds[AvailableBoosters.Value], Number(Amount)));
        Changed();
    }

    public void Remove()
    {
        // With nothing listed there is no valid position, and RemoveAt would throw a less helpful
        // error.
        if (Load().Count == 0) throw new DebugRefusal("The list is empty.");
        Load().RemoveAt(SelectedBoosters.Value);
        Changed();
    }

    public void AddInGame()
    {
        CheatRootController.Board.SpawnBoosterMachineBoosters(Load());
        this.ClosePanel();
    }

    /// <summary>
    /// Options keep the order of the list, because Remove uses the chosen position as the index
    /// into it.
    /// </summary>
    protected override void OnEnable() => SelectedBoosters.SetOptions(Load().Select(booster => $"{booster.Type}:{booster.Amount}"));

    private void Changed()
    {
        OnEnable();
        Save();
    }
}
