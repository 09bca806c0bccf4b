namespace Noxa.Switcher;

/// <summary>What a generator has to remember: what it makes, how often it was hit since, and how often it has generated.</summary>
/// <param name="hits">How many hits make it ready.</param>
/// <param name="limit">How many generations use it up.</param>
public sealed class GenerationState(
    ElementType type,
    int amount = 1,
    ElementColor color = ElementColor.None,
    float hits = 1,
    float limit = float.PositiveInfinity)
{
    private bool isRetired;

    public ElementType Type = type;
    public ElementColor Color = color;
    public int Amount = amount;
    public bool Ready;

    /// <summary>The hits since the last generation. One that is used up keeps them.</summary>
    public ElementTriggerCount Hits { get; } = new(hits);

    /// <summary>Completed generations.</summary>
    public ElementTriggerCount Made { get; } = new(limit);

    public bool IsUsedUp => isRetired || Made.IsCompleted();

    public void Hit(float amount = 1)
    {
        Hits.Increment(amount);
        Ready |= Hits.IsCompleted();
    }

    public void Completed()
    {
        Ready = false;
        Made.Increment(1);
        if (!IsUsedUp) Hits.ResetCurrent(true);
    }

    /// <summary>Nobody needs its products any more.</summary>
    public void Retire() => isRetired = true;
}

/// <summary>
/// Answers the generation rules from a <see cref="GenerationState"/>, whatever the class of the element. Kinds that differ implement the
/// one operation anew.
/// </summary>
public interface IStateGenerator : IGenerator
{
    GenerationState Generation { get; }

    ElementType IGenerator.GetGeneratedElementType() => Generation.Type;

    ElementColor IGenerator.GetGeneratedElementColor() => Generation.Color;

    int IGenerator.GetGeneratedAmount() => Generation.Amount;

    bool IGenerator.IsReadyToGenerate() => Generation.Ready;

    void IGenerator.Generated() => Generation.Completed();
}

/// <summary>Waits for a new hit when there was no room.</summary>
public interface IResigningGenerator : IStateGenerator, INotifyAboutGenerationBroke
{
    void INotifyAboutGenerationBroke.NotifyGenerationBroke() => Generation.Ready = false;
}

/// <summary>Leaves once the products on the board are all that the level needs.</summary>
public interface IRetiringGenerator : IStateGenerator, IDestroyableGenerator
{
    void IDestroyableGenerator.NotifyDestroy() => Generation.Retire();

    bool IDestroyableGenerator.CountElementsOnBoard() => true;
}
