namespace Noxa;

/// <summary>The key of a text, as screens and data hold it.</summary>
public sealed record TranslationKey(string? Key)
{
    public override string ToString() => Key ?? "";

    public static implicit operator string?(TranslationKey? key) => key?.Key;

    public static implicit operator TranslationKey(string? key) => new(key);

    public static implicit operator bool(TranslationKey? key) => key.IsValid();
}
