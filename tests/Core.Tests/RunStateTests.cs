/*
 * Checks that RunState.Clear leaves nothing of one run for the next: fields marked PerRun are
 * reset, marked methods are called, and the program's own static state is gone.
 */
namespace Noxa.Tests;

public class RunStateTests : TestRun
{
    [PerRun] private static readonly List<int> Remembered = [];
    [PerRun] private static int count;
    /// <summary>
    /// It carries no mark, so the call counted during Clear is still there to be checked.
    /// </summary>
    private static int methodCalls;

    [Fact]
    public void ANewRunFindsNothingOfTheOldOne()
    {
        Resources["Texts_en"] = """{"a":"A"}""";
        Language.instance = new Language(new PlayerPrefsWrapper());
        Texts.instance = new Texts();
        int raised = 0;
        Texts.Changed += () => raised++;
        Logger.SetLevel(Logger.Level.Error);
        Remembered.Add(1);
        count = 2;

        RunState.Clear();

        Assert.Null(Texts.instance);
        Assert.Null(Language.instance);
        Texts.TriggerChanged();
        Assert.Equal(0, raised);
        Assert.Empty(Remembered);
        Assert.Equal(0, count);
        Assert.True(methodCalls > 0);
        Assert.Throws<InvalidOperationException>(() => Machine.Folders);
        // The test sets a sink before it logs. That an Info entry arrives shows that the Error
        // level set above no longer holds.
        Logger.Sink = (level, text, _) => Logged.Add((level, text));
        Logger.Log("heard again");
        Assert.Contains((Logger.Level.Info, "heard again"), Logged);
    }

    [PerRun]
    private static void Counted() => methodCalls++;
}
