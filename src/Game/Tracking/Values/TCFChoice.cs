/*
 * Types the consent choices full, rejected and custom as records compared by their string.
 */
namespace Noxa.Backend;

public sealed record TCFChoice(string Choice)
{
    public static readonly TCFChoice FULL = new("full");
    public static readonly TCFChoice REJECTED = new("rejected");
    public static readonly TCFChoice CUSTOM = new("custom");
}
