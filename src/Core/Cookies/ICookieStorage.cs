namespace Noxa;

/// <summary>Keeps cookies across runs and drops them when they expire.</summary>
public interface ICookieStorage
{
    Cookie? GetCookie(string name);

    void RemoveCookie(Cookie cookie);

    void SetCookie(Cookie cookie, int expireSeconds);

    bool IsPermanent(string name);

    Cookie[] GetAll();

    /// <summary>All whose names begin so begin otherwise from now on.</summary>
    void Rename(string beginning, string otherwise);
}
