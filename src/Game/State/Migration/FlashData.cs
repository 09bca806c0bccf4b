/*
 * Locates the earlier edition's files in the constructor and reads the two data files only when
 * asked. The device id comes first, because the user file's name contains it; the external storage
 * is tried only if the folder gives no id. LoadOrvioData and LoadUserData must be called only
 * after OrvioDataExists or UserDataExists has said yes. A load that fails is logged and gives
 * null.
 */
using AmfData;

namespace Noxa;

/// <summary>The files that the earlier edition has left on this device. They are only ever read.</summary>
public sealed class FlashData
{
    /// <summary>A whole career takes less than a tenth of this.</summary>
    private const int LargestFile = 4 * 1024 * 1024;

    /// <summary>
    /// Links are skipped, so the search cannot run in circles through them. Naming the attributes
    /// also replaces the default, which would pass over hidden and system files.
    /// </summary>
    private static readonly EnumerationOptions Everywhere =
        new() { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };

    private readonly FileInfo? orvioFile, userFile;

    public FlashData(string folder)
    {
        try
        {
            if (Directory.Exists(folder))
            {
                Guid = ReadDeviceId(folder);
                (orvioFile, userFile) = (Find(folder, "quillmere.dat"), Guid is null ? null : Find(folder, $"user-{Guid}.dat"));
            }
        }
        catch (Exception error) when (Attempt.IsDiskFault(error))
        {
            Logger.LogError("Migration path detection error: " + error.Message);
        }
        // An id found only here comes after the search for the user file, so UserDataExists stays
        // false.
        if (Guid is null && ReadExternalGuid() is { } external) (Guid, GuidSource) = (external, GuidSource.ExternalStorage);
    }

    /// <summary>Where the earlier edition has kept its files.</summary>
    public static string Folder => AndroidHelper.Ask(bridge => bridge.Call(AndroidHelper.GetEngineActivity(), "getPackageName")) is { } id
        ? $"/data/data/{id}/{(id.StartsWith("air.", StringComparison.Ordinal) ? id["air.".Length..] : id)}/Local Store/"
        : Machine.Folders.PersistentData + "/Local Store/";

    /// <summary>Under this id the server knows the device.</summary>
    public string? Guid { get; }

    /// <summary>
    /// Has a meaning only when Guid is not null: it starts as DeviceIdFile, the enum's 0, and
    /// changes only for an id from the external storage.
    /// </summary>
    public GuidSource GuidSource { get; }

    public bool OrvioDataExists => orvioFile is not null;

    public bool UserDataExists => userFile is not null;

    /// <summary>What held for all players of the device; nothing when it cannot be read.</summary>
    public CNameObjDict? LoadOrvioData() => Load(orvioFile!, "Error when loading flash orvio data: ");

    public CNameObjDict? LoadUserData() => Load(userFile!, "Error when loading flash user data: ");

    /// <summary>
    /// The name serves as a search pattern. ReadGuid lets only letters, digits and hyphens into an
    /// id, so no wildcard gets in with it.
    /// </summary>
    private static FileInfo? Find(string folder, string name) =>
        new DirectoryInfo(folder).EnumerateFiles(name, Everywhere).FirstOrDefault();

    /// <summary>
    /// The length is checked before anything is read: 4194304 bytes still pass, one more throws.
    /// </summary>
    private static byte[] Read(FileInfo file) =>
        file.Length <= LargestFile ? File.ReadAllBytes(file.FullName) : throw new IOException($"{file.Name} is too large.");

    private static CNameObjDict? Load(FileInfo file, string complaint)
    {
        try
        {
            // A top value of another kind fails the cast and ends as null like a file that cannot
            // be read.
            return (CNameObjDict?)CAmf3Helper.GetObject(Read(file));
        }
        catch (Exception error)
        {
            Logger.LogError(complaint + error.Message);
            return null;
        }
    }

    /// <summary>
    /// Only the text before the first space is the id: "ab12-9f 2" gives "ab12-9f".
    /// </summary>
    private static string? ReadDeviceId(string folder) =>
        ReadGuid(Find(folder, "deviceId.txt"), line => line.Split(' ')[0], "Error when reading device Id: ");

    private static string? ReadExternalGuid()
    {
        if (Machine.Application.Platform != PlatformKind.Android) return null;
        string? folder = AndroidHelper.Ask(bridge =>
            bridge.Call(bridge.Call(AndroidHelper.GetEngineActivity(), "getExternalFilesDir", [null]), "getAbsolutePath"));
        if (folder is not null)
            return ReadGuid(new FileInfo(Path.Combine(folder, "guid")), line => line,
                "Error getting guid from Android external storage dir: ");
        Logger.LogWarning("There is no Android external storage dir to get guid from");
        return null;
    }

    /// <summary>The id goes into the name of a file and into the login, so nothing else passes for one.</summary>
    private static string? ReadGuid(FileInfo? file, Func<string, string> cut, string complaint)
    {
        // Covers both a search without a result and a path where no file exists; neither is logged
        // as an error.
        if (file is not { Exists: true }) return null;
        try
        {
            using var reader = new StreamReader(new MemoryStream(Read(file)));
            string guid = cut(reader.ReadLine() ?? "");
            // All is true for an empty text as well, so that case is told apart here and gives
            // null without an error. "ab/1" fails at the slash and is logged.
            if (guid.All(sign => char.IsAsciiLetterOrDigit(sign) || sign == '-')) return guid == "" ? null : guid;
            Logger.LogError(complaint + "this is no id.");
        }
        catch (Exception error) when (Attempt.IsDiskFault(error))
        {
            Logger.LogError(complaint + error.Message);
        }
        return null;
    }
}
