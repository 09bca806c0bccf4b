namespace Noxa.Switcher;

/// <summary>Collects pieces of its colour and drives up as it fills.</summary>
public class Cart : Element
{
    public void SetAmount(int amount) => throw new NotImplementedException();
}
