/*
 * Puts the saving of documents through refused files, a dying process and power cuts, all played
 * by a MortalDisk. A test saves through the documents that Start returns, causes trouble, and
 * calls Start again to read what a new run would find. Two tests follow one fixed course each. The
 * third lives through a thousand random ones, whose seeds make a failure repeatable.
 */
namespace Noxa.Tests;

/// <summary>Somebody else holds files, the game is killed, the power goes: what counted as kept is there, and as a whole.</summary>
public class TroubledDiskTests : TestRun
{
    private const string Pact = "Together.dat";

    private static readonly string[] Names = ["Noxa.Player.dat", "Noxa.Inventory.dat", "Noxa.Calls.dat"];

    private readonly MortalDisk disk = new();

    /// <summary>A copy that is whole is refused its place, and then the old text is wanted again.</summary>
    [Fact]
    public void ADocumentThatWasHeldForAMomentSaysWhatWasSavedLast()
    {
        var documents = disk.Start();
        documents.Save(Names[0], "no call");
        disk.Held.Add(Names[0]);
        documents.Save(Names[0], "a call");
        // The file in place already says "no call" while "a call" was refused. Skipping this save
        // because nothing seems to differ would let SaveAgain bring "a call" forward.
        documents.Save(Names[0], "no call");
        disk.Held.Clear();
        documents.SaveAgain();
        Assert.False(documents.HasUnsaved);
        Assert.Equal("no call", disk.Start().Load(Names[0]));
    }

    [Fact]
    public void WhatNobodyWaitsForTakesNoSaveAlong()
    {
        var documents = disk.Start();
        documents.Save(Names[0], "saved");
        documents.Jot(Names[0], "jotted");
        // A minute passes between the two jots. A mere restart finds the second one; the power cut
        // loses it here, yet the first must then be there whole, and not the older save.
        RealtimeSinceStartup += 60;
        documents.Jot(Names[0], "later");
        Assert.Equal("later", disk.Start().Load(Names[0]));
        disk.CutPower(new Random(1));
        Assert.Equal("jotted", disk.Start().Load(Names[0]));
    }

    [Fact]
    public void AfterAnyTroubleTheDocumentsAreAsTheyWereTogetherAtOneMoment()
    {
        for (int seed = 0; seed < 1000; seed++) LiveThrough(seed);
    }

    /// <summary>
    /// Plays 100 random steps: seven in ten save a group of documents, the others hold a file, free
    /// all files or let the process die soon. After about one step in ten a new run starts, half of
    /// the time after a power cut, and what it loads is compared with the recorded moments.
    /// </summary>
    private static void LiveThrough(int seed)
    {
        var random = new Random(seed);
        var disk = new MortalDisk();
        var documents = disk.Start();
        // Few texts, so that one that was there before is wanted again.
        string[] texts = ["", "", ""];
        List<string> moments = [string.Join('|', texts)];
        // Index in moments of the newest state reported as kept; a new run may find that state or
        // a later one, but none before it.
        int kept = 0;
        for (int step = 0; step < 100; step++)
        {
            switch (random.Next(10))
            {
                case < 7:
                    documents.Together(() =>
                    {
                        for (int changes = random.Next(1, 4); changes > 0; changes--)
                        {
                            int one = random.Next(texts.Length);
                            documents.Save(Names[one], texts[one] = $"{random.Next(4)}");
                        }
                    });
                    // Taken before the Add, so it is the index of the state added next. Each
                    // callback needs its own copy, because it may run only after further moments
                    // have been added.
                    int moment = moments.Count;
                    moments.Add(string.Join('|', texts));
                    documents.WhenKept(() => kept = moment);
                    break;
                case 7:
                    string file = random.Next(4) == 0 ? Pact : Names[random.Next(Names.Length)];
                    disk.Held.Add(file + (random.Next(2) == 0 ? "" : SafeFile.UnfinishedEnding));
                    break;
                case 8:
                    disk.Held.Clear();
                    documents.SaveAgain();
                    break;
                default:
                    disk.DieAfter(random.Next(6));
                    break;
            }
            if (random.Next(10) > 0) continue;
            if (random.Next(2) == 0) disk.CutPower(random);
            documents = disk.Start();
            texts = [.. Names.Select(name => documents.Load(name) ?? "")];
            string found = string.Join('|', texts);
            // The same texts can occur at several moments, so the last one counts: with "1||" at 1
            // and 3 and kept at 2, finding "1||" is right. A mixture that never existed gives -1
            // and fails even when kept is 0.
            Assert.True(moments.LastIndexOf(found) >= kept, $"Seed {seed}, step {step}: {found}, but kept was {moments[kept]}");
            (moments, kept) = ([found], 0);
        }
    }
}
