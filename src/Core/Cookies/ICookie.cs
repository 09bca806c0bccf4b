namespace Noxa;

public interface ICookie
{
    string Key { get; set; }

    string? Value { get; set; }

    /// <summary>Seconds; below 1 the cookie never expires.</summary>
    int DefaultExpireTime { get; set; }
}
