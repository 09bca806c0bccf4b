/*
 * Checks the take-over of the earlier edition's data into the current state objects. Each test
 * writes the old files first and then calls Begin, which restarts the game and runs the migration
 * over the new objects. Calling Begin again shows what a later start does with files that are
 * still there. The errors logged on the way tell which sections failed.
 */
using AmfData;
using Noxa.Backend;
using Noxa.Tests.Backend;
using static Noxa.Tests.EarlierEdition;

namespace Noxa.Tests;

public class MigrationTests : SessionRun
{
    private readonly List<string> reports = [];
    private SystemFingerprint fingerprint = null!;

    private string[] Errors => [.. Logged.Where(line => line.Level >= Logger.Level.Error).Select(line => line.Text)];

    [Fact]
    public void EverythingIsTakenOverAndOnlyOnce()
    {
        Write(PersistentData, CAmf3Helper.GetBytes(User(Time.UnixTimestamp)));
        Assert.True(Begin().FBConnected);
        // The extra coin would be lost if the next start took the old data over again: 42 and 1
        // must remain 43.
        Player.AddGold(1);
        Assert.Equal(MigrationStatus.DONE, Begin().GetStatus());

        Assert.Empty(Errors);
        Assert.Equal(EarlierEdition.Guid, fingerprint.GeneratedLocalId);
        // Players show their logs around.
        Assert.DoesNotContain(Logged, line => line.Text.Contains(EarlierEdition.Guid));
        Assert.Equal((77, 43, 2, 6, true), (Player.Id.Id, Player.Gold, Player.Lives, Player.MaxLives, Player.IsPaying));
        Assert.Equal((100, false), (Player.NextLifeRegenerationInSeconds, Player.IsImmortal));
        var gate = new Level(20);
        // The last level is the 40 given to the targets, not the 3000 of the old file, and the
        // gate still has its 500 seconds.
        Assert.Equal((gate, 40, 500), (Progress.CurrentLevel, Progress.LastLevel.ToInt(), Progress.GetSecondsToUnlockNextLevel(gate)));
        Assert.Equal((new Level(19), 1900), Assert.Single(Progress.GetPendingWins().Select(win => (win.Key, win.Value))));
        Assert.True(Progress.IsLevelWonOnNightmare(new Level(3)));
        // The old data also lists a friend, who is not taken over.
        Assert.Equal("Ada Quill", Profiles.GetNameForId(Assert.Single(Profiles.AllProfiles)));
        Assert.Equal((7, 9), (Inventory.GetItemAmount(ProductId.Shuffle), Services.Coins.LocalAmount));
        // The old data has this tutorial as false, yet it must be listed.
        Assert.Contains("terms", Tutorials.AllTutorials);
        Assert.Contains("MigrationProgress(success, , 20)", reports);
    }

    [Fact]
    public void WhoHasHadEverythingRemovedIsNotBroughtBack()
    {
        Write(PersistentData, CAmf3Helper.GetBytes(User(Time.UnixTimestamp)));
        DataMigration.instance = Begin();
        // The old files stay on the disk, so only the remembered status keeps the next start from
        // reading them again.
        Session.ClearAllData();

        Assert.Equal((MigrationStatus.DONE, 0, false), (Begin().GetStatus(), Player.Gold, Player.Id.IsValid));
        Assert.NotEqual(EarlierEdition.Guid, fingerprint.GeneratedLocalId);
    }

    [Fact]
    public void ABadSectionCostsOnlyItself()
    {
        var user = User(Time.UnixTimestamp);
        // Gold and a broken id now stand at the top of the document instead. The gold of 8 is
        // found there, and the broken id leaves the player without one although the section still
        // holds 77.
        user.Obj("user")!.Remove("gold");
        (user["id"], user["gold"]) = ("no number", 8);
        (user["userUniverse"], user["inventory"]) = (List(List(List("no level"))), List(Item(1, 4), Item(2, -1), Item(3, 5)));
        Write(PersistentData, CAmf3Helper.GetBytes(user));
        Assert.False(Begin().MigrationNeeded());

        Assert.Equal(["Progress migration error", "Inventory migration error"], Errors.Select(error => error.Split(':')[0]));
        Assert.Equal((false, 8, 9), (Player.Id.IsValid, Player.Gold, Services.Coins.LocalAmount));
        // Items are taken in order up to the first bad one: the 4 before the negative amount stay,
        // the 5 behind it never arrive.
        Assert.Equal((4, 0), (Inventory.GetItemAmount(ProductId.GrabberHand), Inventory.GetItemAmount(ProductId.GoldTiles)));
    }

    [Theory]
    [InlineData("*")]
    [InlineData("a\",\"guid\":\"b")]
    [InlineData(" " + EarlierEdition.Guid)]
    public void WithoutAnIdNothingIsTakenOver(string deviceId)
    {
        // The user file is whole and lies under the right id, so only the unusable device id stops
        // the take-over. A leading space is enough for that, and no status is stored.
        Write(PersistentData, CAmf3Helper.GetBytes(User(Time.UnixTimestamp)), deviceId);
        Assert.Equal((MigrationStatus.NO, 0, false), (Begin().GetStatus(), Player.Gold, Store.Exists(DataMigration.CacheName)));
    }

    [Fact]
    public void NoCutOffFileKeepsTheGameFromStarting()
    {
        byte[] whole = CAmf3Helper.GetBytes(User(Time.UnixTimestamp));
        // Starts with an empty file and stays below the full length, so each file written is cut
        // off.
        for (int length = 0; length < whole.Length; length += 37)
        {
            Write(PersistentData, whole[..length]);
            Logged.Clear();
            // With the status of the last round still stored, Begin would not try the new file.
            Store.Remove(DataMigration.CacheName);
            Machine.Preferences.DeleteAll();
            // A failed attempt counts as done as well, so it is not repeated at each start, and no
            // gold is taken from a partial file.
            Assert.Equal((MigrationStatus.DONE, 0), (Begin().GetStatus(), Player.Gold));
            Assert.NotEmpty(Errors);
        }
    }

    /// <summary>Starts the game as far as the migration.</summary>
    private DataMigration Begin()
    {
        // Must come first: it replaces the player, progress and the other state objects that the
        // targets below refer to.
        Restart();
        var prefs = new PlayerPrefsWrapper();
        fingerprint = new SystemFingerprint(Store, null, prefs, Time, "device");
        var targets =
            new MigrationTargets(fingerprint, Api, Player, Progress, Profiles, Inventory, Tutorials, Services.Coins, new Level(40));
        var migration =
            new DataMigration(Store, Recorder.Of<ITrackingEvents>(reports), Time, prefs, new FlashData(FlashData.Folder), targets);
        migration.Run();
        return migration;
    }
}
