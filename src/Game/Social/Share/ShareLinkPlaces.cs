namespace Noxa;

public interface IShareLinkPlaces
{
    /// <exception cref="KeyNotFoundException">The place has no link.</exception>
    string Get(string key);
}

/// <summary>The links that players pass on, by the place in the game from which they do it.</summary>
public sealed class ShareLinkPlaces(IConfig configuration) : IShareLinkPlaces
{
    private const string CONFIG_KEY = "facebook.places";

    /// <summary>A button whose place has no link is not shown.</summary>
    public static bool IsSet(string key) =>
        Config.instance is Config config && config.Has(KeyOf(key)) && config.GetString(KeyOf(key)) != "";

    public string Get(string key) => configuration.GetString(KeyOf(key));

    private static string KeyOf(string place) => $"{CONFIG_KEY}.{place}";
}
