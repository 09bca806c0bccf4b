/*
 * Gives the status strings open, saved and error a type of their own, compared by value.
 */
namespace Noxa.Backend;

public sealed record MyProfileForcedStatus(string Status)
{
    public static readonly MyProfileForcedStatus OPEN = new("open");
    public static readonly MyProfileForcedStatus SAVED = new("saved");
    public static readonly MyProfileForcedStatus ERROR = new("error");
}
