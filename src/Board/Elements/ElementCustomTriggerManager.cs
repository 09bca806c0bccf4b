namespace Noxa.Switcher;

public enum ElementCustomTrigger
{
    Activated = 0,
    Moved = 1,
    Blocked = 2,
}

/// <summary>Flags that an element raises for its view; each is seen once.</summary>
public class ElementCustomTriggerManager
{
    private readonly Dictionary<ElementCustomTrigger, bool> triggers = [];

    public void SetTrigger(ElementCustomTrigger trigger) => triggers[trigger] = true;

    public bool GetTrigger(ElementCustomTrigger trigger) => triggers.Remove(trigger);
}
