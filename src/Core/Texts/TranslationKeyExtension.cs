/*
 * Tests the key object and its text for null; empty text passes.
 */
using System.Diagnostics.CodeAnalysis;

namespace Noxa;

public static class TranslationKeyExtension
{
    public static bool IsValid([NotNullWhen(true)] this TranslationKey? key) => key?.Key is not null;
}
