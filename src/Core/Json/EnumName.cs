namespace Noxa;

/// <summary>Reads names of enumerations in any letter case. Numbers are no names: they could stand for values that do not exist.</summary>
public static class EnumName
{
    public static bool TryParse<T>(string? text, out T value) where T : struct, Enum
    {
        value = default;
        string? name = Array.Find(Enum.GetNames<T>(), known => known.Equals(text, StringComparison.OrdinalIgnoreCase));
        if (name is not null) value = Enum.Parse<T>(name);
        return name is not null;
    }
}
