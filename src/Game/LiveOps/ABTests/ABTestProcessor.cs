using Noxa.Backend;
using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>Applies what the server's tests set in the game, and reports each test.</summary>
public sealed class ABTestProcessor(IGame game, IABTests abTests, ITrackingEvents tracking)
{
    private const string GameKey = "game", AutoBonusKey = "autobonus";

    /// <summary>Names of tests that only testers see.</summary>
    private const string MockMark = "_mock_";

    /// <summary>New tests have come.</summary>
    public void ProcessGeneralABTests() => ProcessAll(test => test.Category != ABTestCategory.Game);

    /// <summary>A level starts.</summary>
    public void ProcessGameABTests() => ProcessAll(test => test.Category == ABTestCategory.Game);

    /// <returns>Whether the test sets anything in the game.</returns>
    public bool ProcessABTest(string name, ABTest test)
    {
        if (test.Data.GetValueOrDefault(GameKey) is not IReadOnlyDictionary<string, object?> settings) return false;
        if (!settings.TryGetValue(AutoBonusKey, out object? isOn)) return true;
        if (isOn is not bool autoBonus)
        {
            Logger.LogError($"Can't process {name} AB test! Error: {AutoBonusKey} is {isOn}.");
            return false;
        }
        game.AutoBonusEnabled = autoBonus;
        return true;
    }

    private void ProcessAll(Func<ABTest, bool> condition)
    {
        foreach (var (name, test) in abTests.GetAll())
        {
            if (!condition(test)) continue;
            ProcessABTest(name, test);
            if (!name.Contains(MockMark, StringComparison.Ordinal)) tracking.ABTest(name, test);
        }
    }
}
