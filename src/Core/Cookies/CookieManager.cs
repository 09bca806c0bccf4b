/*
 * Offers typed access to cookies and leaves keeping them to Storage. The Set overloads for plain
 * values wrap them in a Cookie and end in Set(Cookie), which hands the cookie's own
 * DefaultExpireTime to the storage.
 */
namespace Noxa;

/// <summary>The game's cookie jar.</summary>
public sealed class CookieManager(ICookieStorage cookieStorage) : ICookieManager
{
    public static ICookieManager? instance;

    public ICookieStorage Storage { get; set; } = cookieStorage;

    public void Set(Cookie cookie) => Storage.SetCookie(cookie, cookie.DefaultExpireTime);

    public void Set(string name, bool value, int timeout) => Set(new Cookie(name, value, timeout));

    public void Set(string name, int value, int timeout) => Set(new Cookie(name, value, timeout));

    public void Set(string name, string value, int timeout) => Set(new Cookie(name, value, timeout));

    public Cookie? Get(string name) => Storage.GetCookie(name);

    public Cookie[] GetAll() => Storage.GetAll();

    /// <summary>
    /// The conversion of Cookie to string takes out the value; a null cookie gives null.
    /// </summary>
    public string? GetValue(string name) => Get(name);

    public bool IsPermanent(string name) => Storage.IsPermanent(name);

    public void Remove(string name) => Remove(new Cookie(name, ""));

    public void Remove(Cookie cookie) => Storage.RemoveCookie(cookie);
}
