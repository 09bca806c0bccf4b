namespace Noxa.Backend.Internal;

/// <summary>A provider that keeps its service told where the player stands, and says each thing only when it has changed.</summary>
public abstract class UserProperties : ITrackingEvents
{
    private readonly Dictionary<string, string> last = [];

    /// <summary>What comes while it can't is not remembered.</summary>
    protected virtual bool CanSetProperties => true;

    public void SetUserPropertyCurrentLevel(Level level) => Change("current_level", level.ToString());

    public void SetUserPropertyPayer(bool payer) => Change("payer", payer.ToString());

    public void SetUserPropertyLast20(bool last20) => Change("last_20_levels", last20.ToString());

    public void SetUserPropertyLast40(bool last40) => Change("last_40_levels", last40.ToString());

    protected abstract void SetProperty(string name, string value);

    protected void Change(string name, string value)
    {
        if (CanSetProperties && last.GetValueOrDefault(name) != value) SetProperty(name, last[name] = value);
    }
}
