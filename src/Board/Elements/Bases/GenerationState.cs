namespace Noxa.Switcher;

/// <summary>What most generators have to remember: what they make, and whether they are ready to.</summary>
public sealed class GenerationState(ElementType type, int amount = 1, ElementColor color = ElementColor.None)
{
    public ElementType Type = type;
    public ElementColor Color = color;
    public int Amount = amount;
    public bool Ready;

    /// <summary>Completed generations.</summary>
    public int Made;

    public void Completed()
    {
        Ready = false;
        Made++;
    }
}

/// <summary>Answers the generation rules from a <see cref="GenerationState"/>, whatever the class of the element. Kinds that differ implement the one operation anew.</summary>
public interface IStateGenerator : IGenerator
{
    GenerationState Generation { get; }

    ElementType IGenerator.GetGeneratedElementType() => Generation.Type;

    ElementColor IGenerator.GetGeneratedElementColor() => Generation.Color;

    int IGenerator.GetGeneratedAmount() => Generation.Amount;

    bool IGenerator.IsReadyToGenerate() => Generation.Ready;

    void IGenerator.Generated() => Generation.Completed();
}
