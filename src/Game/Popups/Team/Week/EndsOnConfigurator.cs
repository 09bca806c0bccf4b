namespace Noxa;

/// <summary>Names the day on which the week ends.</summary>
public sealed class EndsOnConfigurator : Component
{
    public LocalizedText? Text;

    public void Configure(DayOfWeek day)
    {
        string name = day.ToString().ToLowerInvariant();
        Text.Say($"ends.on.{name}");
    }
}
