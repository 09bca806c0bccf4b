using System.Diagnostics.CodeAnalysis;

namespace Noxa.Switcher;

public static class ElementExtensions
{
    /// <summary>Can it leave its cell?</summary>
    public static bool CanMove([NotNullWhen(true)] this Element? e) =>
        e is not null && e.Type != ElementType.None && !e.IsBlockingPosition();

    /// <summary>Can something fall into its cell?</summary>
    public static bool IsAvailable([NotNullWhen(true)] this Element? e) =>
        e is not null && (e.Type == ElementType.None || (e.PassThru is { } cover && cover.IsPassThru()));

    public static bool SameAs(this Element? lhs, Element? rhs) =>
        lhs is null || rhs is null ? lhs == rhs : lhs.Type == rhs.Type && lhs.Color == rhs.Color;

    /// <summary>It is a real element, not an emptied cell.</summary>
    public static bool IsPresent([NotNullWhen(true)] this Element? e) => e is not null && e.Type != ElementType.None;

    /// <summary>The innermost content of nested cages: the element itself when it is no cage, null when the last cage is empty.</summary>
    public static Element? Innermost(this Element? e)
    {
        while (e?.Cage is { } cage && cage.ElementInCage != cage) e = cage.ElementInCage;
        return e;
    }
}
