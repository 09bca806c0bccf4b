/*
 * Holds named values, with or without an end of life, in a dictionary in memory and mirrors them
 * in a state document. The constructor loads the document once; later reads come from memory, and
 * changes write the whole set again through Save. Expiry is looked at only in GetCookie, so
 * GetAll, IsPermanent and Rename still see a cookie that has run out but has not been asked for
 * since.
 */
namespace Noxa;

/// <summary>Keeps the game's own small flags, which have nothing to do with the server's cookies.</summary>
public sealed class CookiePlayerPrefsStorage : ICookieStorage
{
    public const string CacheName = "Noxa.CookiePlayerPrefsStorage.dat";
    private const string ListKey = "Cookies";

    private readonly ITime Time;
    private readonly StateDocument Document;
    private readonly OrderedDictionary<string, StorageCookie> StorageCookies = [];

    public CookiePlayerPrefsStorage(IStatePersistence persistence, ITime time)
    {
        Time = time;
        Document = new StateDocument(CacheName, persistence);
        foreach (var (name, cookie) in Document.Load("Failed to load Cookies cache.")[ListKey].Members)
        {
            // These member names must stay the same as those in Save, or cookies stored earlier
            // lose their values.
            StorageCookies[name] = new StorageCookie(name, cookie["Value"].AsText, cookie["Expire"].AsLong, cookie["Permanent"].AsBool)
            {
                CreationTime = cookie["Created"].AsLong,
            };
        }
    }

    public Cookie? GetCookie(string name)
    {
        if (!StorageCookies.TryGetValue(name, out var cookie)) return null;
        // The last second still counts: set at 1000 for 60 seconds, a cookie is given out at 1060
        // and dropped at 1061. Dropping it saves, so a read can write the document.
        if (cookie.IsPermanent || cookie.ExpireTime >= Time.UnixTimestamp) return cookie;
        RemoveCookie(cookie);
        return null;
    }

    public void RemoveCookie(Cookie cookie)
    {
        if (StorageCookies.Remove(cookie.Key)) Save();
    }

    public void SetCookie(Cookie cookie, int expireSeconds)
    {
        // Zero and negative times mean for good, not expired at once; to get rid of a cookie, call
        // RemoveCookie.
        bool isPermanent = expireSeconds < 1;
        long now = Time.UnixTimestamp;
        StorageCookies[cookie.Key] =
            new StorageCookie(cookie.Key, cookie.Value, isPermanent ? 0 : now + expireSeconds, isPermanent) { CreationTime = now };
        Save();
    }

    public bool IsPermanent(string name) => StorageCookies.TryGetValue(name, out var cookie) && cookie.IsPermanent;

    public Cookie[] GetAll() =>
        [.. StorageCookies.Values.Select(cookie => new Cookie(cookie.Key, cookie.Value, unchecked((int)cookie.ExpireTime)))];

    public void Rename(string beginning, string otherwise)
    {
        // The copy is needed because the loop changes the dictionary. With "a." and "b.", "a.x"
        // becomes "b.x" and replaces a cookie that already has that name.
        foreach (var cookie in StorageCookies.Values.Where(cookie => cookie.Key.StartsWith(beginning, StringComparison.Ordinal)).ToArray())
        {
            StorageCookies.Remove(cookie.Key);
            cookie.Key = otherwise + cookie.Key[beginning.Length..];
            StorageCookies[cookie.Key] = cookie;
        }
        Save();
    }

    private void Save()
    {
        var cookies = JsonNode.NewObject();
        foreach (var (name, cookie) in StorageCookies)
        {
            cookies.Add(name, JsonNode.NewObject(
                ("Value", cookie.Value), ("Expire", cookie.ExpireTime), ("Created", cookie.CreationTime),
                ("Permanent", cookie.IsPermanent)));
        }
        Document.Save(JsonNode.NewObject((ListKey, cookies)));
    }

    private sealed class StorageCookie(string name, string? value, long expireTime, bool isPermanent) : Cookie(name, value)
    {
        public long ExpireTime => expireTime;

        public bool IsPermanent => isPermanent;
    }
}
