namespace Noxa.Backend;

/// <summary>What a place for ads still allows, for reports. −1 stands for what nobody knows.</summary>
/// <param name="AmountMax">Ads within an interval.</param>
/// <param name="AmountLeft">Of these.</param>
/// <param name="LimitMax">Seconds of an interval.</param>
/// <param name="LimitLeft">Until the next one begins.</param>
public readonly record struct AdLimits(int AmountMax, int AmountLeft, int LimitMax, long LimitLeft);
