/*
 * Builds the saved data of the earlier edition as an object tree and writes it to the folder where
 * the migration looks for it. User makes the tree from the current time, the caller serialises it,
 * and Write puts the bytes beside a device id file. The tests alter the tree, cut the bytes or
 * replace the id to produce damaged input.
 */
using AmfData;

namespace Noxa.Tests;

/// <summary>What the earlier edition has left of a player who waits at the first gate.</summary>
internal static class EarlierEdition
{
    public const string Guid = "1b4e28ba-2fa1-11d2-883f-0016d3cca427";

    public static CNameObjDict User(long now) => new()
    {
        ["user"] = new CNameObjDict
        {
            ["id"] = "77", ["gold"] = 42, ["lives"] = 2, ["maxLives"] = 6, ["paying"] = true,
            ["nextRegenerationEpochTime"] = now + 100.0, ["immortalityEpochTime"] = -1,
        },
        ["userUniverse"] = List(List(List([.. Enumerable.Range(1, 20).Select(Result)]))),
        ["offlineWins"] = List(new CNameObjDict { ["globalId"] = 19 }),
        ["lockDatas"] = new CNameObjDict { ["lockExpireEpochTime"] = now + 500.0 },
        ["profiles"] = List(Profile("5", "Ben Friend"), Profile("77", "Ada Quill")),
        ["inventory"] = List(Item(1, 4), Item(2, 7)),
        ["tutorials"] = new CNameObjDict { ["terms"] = false },
        ["coins"] = new CNameObjDict { ["temporaryCoins"] = 9 },
        ["dataMigration"] = new CNameObjDict { ["fbConnected"] = true },
    };

    public static CMixArray List(params object[] items)
    {
        var list = new CMixArray(items.Length);
        items.CopyTo(list.Fixed, 0);
        return list;
    }

    public static CNameObjDict Item(int id, int amount) => new() { ["id"] = id, ["amount"] = amount };

    /// <summary>
    /// The id is followed by other text and a second line, so a reader has to take only the start.
    /// That id also names the user file.
    /// </summary>
    public static void Write(string dataFolder, byte[] user, string deviceId = Guid + " saved on Monday\nmore")
    {
        // Creating a folder that exists does no harm, so a test may call this repeatedly and
        // overwrite the files.
        string folder = Directory.CreateDirectory(Path.Combine(dataFolder, "Local Store", "#SharedObjects")).FullName;
        File.WriteAllText(Path.Combine(folder, "deviceId.txt"), deviceId);
        File.WriteAllBytes(Path.Combine(folder, $"user-{Guid}.dat"), user);
        // { universeLimit: 3000 }
        File.WriteAllBytes(Path.Combine(folder, "quillmere.dat"), [0x0A, 0x0B, 0x01, 0x1B, .. "universeLimit"u8, 0x04, 0x97, 0x38, 0x01]);
    }

    private static CNameObjDict Result(int level) =>
        new() { ["score"] = 100 * level, ["stars"] = 2, ["nightmare"] = level == 3 ? true : null };

    private static CNameObjDict Profile(string id, string name) => new()
    {
        ["id"] = id, ["first_name"] = name[..3], ["name"] = name, ["hatCount"] = 1, ["facebookId"] = "9" + id,
        ["currentLevels"] = List(new CNameObjDict { ["levelId"] = 20, ["episodeId"] = 1, ["worldId"] = 1 }),
    };
}
