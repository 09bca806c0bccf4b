/*
 * Tells what a JsonNode holds; Missing, for an absent member, differs from a written Null.
 */
namespace Noxa;

public enum JsonKind
{
    Missing,
    Null,
    Bool,
    Number,
    Text,
    Array,
    Object,
}
