using System.Globalization;

namespace Noxa;

/// <summary>What a counter of the map shows: a number of the player's, less what is still on its way.</summary>
public abstract class ModifiedIntValue
{
    protected List<HudModifier>? Modifiers { get; set; }

    /// <summary>The player's own number.</summary>
    public abstract int GetBaseValue();

    public virtual int GetTargetValue() => GetBaseValue() + GetModifiersValue();

    public virtual void UpdateModifiers(MapUiController.HudElementType elementType) =>
        Modifiers = MapUiController.instance?.GetModifiers(elementType);

    public virtual string StringFromValue(int value) => value.ToString(CultureInfo.InvariantCulture);

    public int GetModifiersValue()
    {
        int sum = 0;
        if (Modifiers is not null)
            foreach (var modifier in Modifiers) sum += modifier.Value;
        return sum;
    }
}
