using System.Globalization;

namespace Noxa;

/// <summary>Names a package that is sold for money. 0 names none.</summary>
public readonly record struct GoldProductId(int Id)
{
    public int Id { get; } = Math.Max(0, Id);

    public static GoldProductId Invalid => default;

    public override string ToString() => Id.ToString(CultureInfo.InvariantCulture);

    public static explicit operator int(GoldProductId id) => id.Id;

    public static explicit operator GoldProductId(int id) => new(id);
}
