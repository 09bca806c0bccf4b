namespace Noxa;

/// <summary>Names the day on which the week ends.</summary>
public sealed class EndsOnConfigurator : Component
{
    public LocalizedText? Text;

    public void Configure(DayOfWeek day) => Text.Say($"ends.on.{day.ToString().ToLowerInvariant()}");
}
