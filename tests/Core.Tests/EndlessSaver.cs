using System.Globalization;

namespace Noxa.Tests;

/// <summary>A program that does nothing but save, until it is killed. It tells each number once its documents are saved.</summary>
internal static class EndlessSaver
{
    public const string Small = "Noxa.Small.dat";

    /// <summary>Always saved together with the small one, and always the same.</summary>
    public const string Twin = "Noxa.Twin.dat";
    public const string Large = "Noxa.Large.dat";
    public const int LargeEvery = 8;

    public static int Main(string[] args)
    {
        if (args is not [var folder, var start]) return 1;
        Machine.Folders = new OneFolder(folder);
        Logger.SetLevel(Logger.Level.Warning);
        var documents = new ProtectedApplicationDataCache();
        var output = Console.Out;
        for (int number = int.Parse(start, CultureInfo.InvariantCulture); ; number++)
        {
            documents.Together(() =>
            {
                documents.Save(Small, TextOf(number, 20));
                documents.Save(Twin, TextOf(number, 20));
            });
            if (number % LargeEvery == 0) documents.Save(Large, TextOf(number, 100_000));
            output.WriteLine(number);
        }
    }

    public static string TextOf(int number, int repeats) => string.Join(' ', Enumerable.Repeat(number, repeats));

    public sealed record OneFolder(string PersistentData) : IFolders
    {
        public string TemporaryCache => PersistentData;

        public string StreamingAssets => PersistentData;
    }
}
