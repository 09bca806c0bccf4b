namespace Noxa;

/// <summary>Marks the level from which the booster machine makes another booster.</summary>
public sealed class SpecialBoosterHintConfigurator : MapHintConfigurator
{
    /// <param name="key">A name of <see cref="SpecialBoosterType"/>.</param>
    public override void Configure(string key) => Icon = SpecialBoostersToIconsMap.Shipped.GetSprite(Enum.Parse<SpecialBoosterType>(key));
}
