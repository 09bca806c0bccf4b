/*
 * Types the four identity strings that TrackingLogic picks from avatar type and Facebook login;
 * records with equal strings are equal.
 */
namespace Noxa.Backend;

public sealed record OTIdentityType(string Type)
{
    public static readonly OTIdentityType UNAVAILABLE = new("unavailable");
    public static readonly OTIdentityType FB = new("fb");
    public static readonly OTIdentityType CUSTOM = new("custom");
    public static readonly OTIdentityType FB_CUSTOM = new("fb_custom");
}
