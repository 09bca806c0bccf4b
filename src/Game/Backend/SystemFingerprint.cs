using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Noxa;

public interface ISystemFingerprint
{
    /// <summary>32 letters and digits that name this installation to the server.</summary>
    string GeneratedLocalId { get; }

    /// <summary>What there is to say about the machine, as JSON.</summary>
    string Client { get; }

    /// <summary>Unix seconds.</summary>
    long FirstLaunchTimestamp { get; }

    /// <summary>The device's id among the programs of one maker.</summary>
    string? Idfv { get; }

    bool IsMediaMuted();
}

/// <summary>Who this installation is. Its id lies in several places, so that it outlasts the loss of any of them.</summary>
public sealed class SystemFingerprint : ISystemFingerprint
{
    public const string CacheName = "Noxa.SystemFingerprint.dat";
    public const string LaunchCacheName = "Noxa.SystemFingerprint.FirstLaunch.dat";
    public const string KeyName = "Noxa.LocalId";
    public const string FirstLaunchPrefsKey = "Noxa.FirstLaunchTimestamp";
    private const string AdoptedCacheName = "Noxa.SystemFingerprint.Adopted.dat";
    private const int IdLength = 32;

    public static SystemFingerprint? instance;

    private readonly IStatePersistence Cache;
    private readonly IBackupPersistence? Backup;
    private readonly IPlayerPrefs Prefs;
    private readonly ITime Time;
    private readonly string deviceIdentifier;
    private string? client;

    public SystemFingerprint(IStatePersistence persistence, IBackupPersistence? backup, IPlayerPrefs prefs, ITime time,
        string deviceIdentifier)
    {
        (Cache, Backup, Prefs, Time, this.deviceIdentifier) = (persistence, backup, prefs, time, deviceIdentifier);
        FirstLaunchTimestamp = FindFirstLaunch();
        GeneratedLocalId = FindLocalId();
    }

    public string GeneratedLocalId { get; private set; }

    public bool IsFirstLaunch { get; private set; }

    public long FirstLaunchTimestamp { get; }

    public string Client => client ??= DeviceInfo.Describe(deviceIdentifier);

    /// <summary>No platform tells it.</summary>
    public string? Idfv => null;

    /// <summary>Tells two ids apart where others may read it: whoever knows the id itself can play as the player.</summary>
    public static string DigestOf(string id) => CryptoHelper.GetSHA256(id)[..8];

    public bool IsMediaMuted() => Machine.Application.IsMediaMuted;

    /// <summary>
    /// An id from elsewhere may have any form. It is noted as such, or the next start would take it for damaged and lose the account.
    /// </summary>
    public void ChangeGuid(string newGuid)
    {
        Cache.Save(AdoptedCacheName, newGuid);
        GeneratedLocalId = Save(newGuid);
    }

    public override string ToString() => $"LocalId: {DigestOf(GeneratedLocalId)}\nClient: {Client}";

    private bool IsValid(string? id) =>
        !string.IsNullOrEmpty(id) && ((id.Length == IdLength && id.All(char.IsLetterOrDigit)) || id == Cache.Load(AdoptedCacheName));

    private long FindFirstLaunch()
    {
        string? text = Prefs.GetString(FirstLaunchPrefsKey, "");
        if (string.IsNullOrEmpty(text)) text = Cache.Load(LaunchCacheName);
        IsFirstLaunch = string.IsNullOrEmpty(text);
        if (IsFirstLaunch)
        {
            text = Time.UnixTimestamp.ToString(CultureInfo.InvariantCulture);
            Prefs.SetString(FirstLaunchPrefsKey, text);
            Cache.Save(LaunchCacheName, text);
        }
        if (long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out long timestamp)) return timestamp;
        Logger.LogError($"Can't parse first launch timestamp! Error: '{text}' is no number.");
        return 0;
    }

    private string FindLocalId()
    {
        if (!Cache.Exists(CacheName) && Backup?.HasBackup(CacheName) == true) Backup.Restore(CacheName);
        string? kept = Cache.Load(CacheName);
        string? preferred = Prefs.GetString(KeyName, "");
        if (!IsValid(preferred)) return Save(IsValid(kept) ? kept! : MakeId());
        if (kept == preferred) return kept!;
        if (IsValid(kept))
            Logger.LogWarning($"Two valid conflicting local IDs found ({DigestOf(kept!)} and {DigestOf(preferred!)})! Using second one.");
        return Save(preferred!);
    }

    private string Save(string id)
    {
        Cache.Save(CacheName, id);
        Backup?.Backup(CacheName);
        Prefs.SetString(KeyName, id);
        return id;
    }

    private string MakeId()
    {
        if (DeviceInfo.GetUID() is { Length: > 0 } known) return known.Replace("-", "");
        string chance = deviceIdentifier + Guid.NewGuid() + Machine.Clock.UtcNow.ToString(CultureInfo.InvariantCulture);
        return Base64.EncodeStripped(SHA256.HashData(Encoding.UTF8.GetBytes(chance)))[..IdLength];
    }
}
