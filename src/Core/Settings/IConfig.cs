namespace Noxa;

/// <summary>The fixed settings of a build, by dotted key. A missing key is an error: there are no defaults.</summary>
public interface IConfig
{
    int GetInt(string name);

    string GetString(string name);

    IEnumerable<string> GetStringArray(string name);
}
