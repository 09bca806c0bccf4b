namespace Noxa;

/// <summary>The small numbers on something of the team: how many, and which place. A zero is not shown.</summary>
public sealed class OrvioTeamCounterConfigurator : Component
{
    public SceneObject? Counter;
    public Text? CounterText;
    public SceneObject? Position;
    public Text? PositionText;

    public void Configure(int count, int position)
    {
        Show(Counter, CounterText, count);
        Show(Position, PositionText, position);
    }

    private static void Show(SceneObject? badge, Text? text, int number)
    {
        if (!badge.IsAlive()) return;
        badge.Active = number > 0;
        if (text.IsAlive()) text.Value = $"{number}";
    }
}
