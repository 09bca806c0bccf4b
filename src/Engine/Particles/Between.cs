namespace Noxa.Engine;

/// <summary>A value drawn anew each time, evenly between two ends.</summary>
public readonly record struct Between(float From, float To)
{
    public static implicit operator Between(float fixedValue) => new(fixedValue, fixedValue);

    public float Pick(System.Random random) => From == To ? From : From + (To - From) * random.NextSingle();
}
