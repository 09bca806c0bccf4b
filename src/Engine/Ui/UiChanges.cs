namespace Noxa.Engine;

/// <summary>Counts changes, so that a frame in which nothing changed costs no layout and no search through the tree.</summary>
internal static class UiChanges
{
    /// <summary>Grows with everything that may move or resize what is laid out.</summary>
    public static int Layout { get; private set; }

    /// <summary>Grows when objects come, go, wake, sleep or change places.</summary>
    public static int Tree { get; private set; }

    public static void NoteLayout() => Layout++;

    public static void NoteTree()
    {
        Tree++;
        Layout++;
    }
}
