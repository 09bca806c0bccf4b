/*
 * Describes a cookie jar that takes flags, numbers and texts with a lifetime and gives back
 * cookies, whose conversions read the value as the type the caller wants.
 */
namespace Noxa;

public interface ICookieManager
{
    ICookieStorage Storage { get; set; }

    void Set(Cookie cookie);

    /// <param name="timeout">Seconds to live; below 1 the cookie never expires.</param>
    void Set(string name, bool value, int timeout);

    void Set(string name, int value, int timeout);

    void Set(string name, string value, int timeout);

    Cookie? Get(string name);

    Cookie[] GetAll();

    string? GetValue(string name);

    bool IsPermanent(string name);

    void Remove(string name);

    void Remove(Cookie cookie);
}
