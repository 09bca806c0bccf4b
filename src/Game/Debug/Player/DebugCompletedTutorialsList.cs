/*
 * Lists the tutorials by name, each with a key that marks it as not done. Remove and ResetAll
 * change the store first and then rebuild the rows, since otherwise only enabling the component
 * refills them.
 */
using static Noxa.DebugWidgets;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

public sealed class DebugCompletedTutorialsList : Component, IDebugSection
{
    private readonly Stack rows = Column(10);

    public Node[] Furnish() => [rows, Deed("Forget all tutorials", ResetAll)];

    public void UpdateList() => rows.Refill((Tutorials.instance?.AllTutorials ?? []).Order()
        .Select(name => Row(10, Note(name), Deed("Not done", () => Remove(name)).Width(170)).Named(name)));

    public void ResetAll()
    {
        Need(Tutorials.instance).Reset();
        UpdateList();
    }

    protected override void OnEnable() => UpdateList();

    private void Remove(string name)
    {
        Need(Tutorials.instance).SetNotDone(name);
        UpdateList();
    }
}
