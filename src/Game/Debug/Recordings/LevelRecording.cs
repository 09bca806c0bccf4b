using Noxa.Internal;

namespace Noxa;

/// <summary>
/// Ties the input stream of a level to the attempt at it. It does nothing unless a tester has chosen to record or play back.
/// </summary>
public sealed class LevelRecording(Game game) : IRecordedLevel
{
    private const string Stream = InputHandler.LevelStream;

    /// <summary>What the next board shall be played from.</summary>
    [field: PerRun]
    public static RecordedInputStream? Awaited { get; set; }

    public int Number => game.CurrentLevel.ToInt();

    public string Data => game.LevelData;

    public int Moves => game.Data?.Moves ?? 0;

    public bool HasStellarField =>
        Options.instance is { UseStellarFieldBooster: true } && PlayerInventory.instance?.GetItemAmount(ProductId.StellarField) > 0;

    public int RandomSeed
    {
        get => game.RandomSeed;
        set => game.RandomSeed = value;
    }

    /// <summary>Before the board is built, as a playback decides what it is built of.</summary>
    public static void Begin(Game game)
    {
        var recorded = Awaited;
        Awaited = null;
        // The games after it are dealt as the tester has chosen, or by chance.
        if (recorded is not null && Seed.Instance is { } seeds && !seeds.FollowPreferences()) seeds.UnforceSeed();
        if (InputHandler.instance is not { } input) return;
        if (input.Mode == InputHandler.RecorderMode.Playback && recorded?.Level == game.CurrentLevel.ToInt()) Restage(game, recorded);
        else if (input.Mode != InputHandler.RecorderMode.Record) return;
        RecordedInputStream.PlayedLevel = new LevelRecording(game);
        input.StartStream(Stream);
        input.Wrapper.HoldStreams();
        input.SetSpecialBoosters(Stream, game.UnlockedBoosters.Select(booster => ((int)booster.Type, booster.Amount)));
        input.SetCoinType(Stream, game.HasCoins ? game.CoinTypeName : "");
        input.SetSpecialItemType(Stream, game.HasSpecialItems ? game.SpecialItemsTypeName : "");
        input.SetNightmare(Stream, game.IsNightmare);
    }

    /// <summary>The board takes input. How long it was in the making differs from run to run, so the time counts from here.</summary>
    public static void Run() => InputHandler.instance?.Wrapper.ReleaseStreams();

    public static void End()
    {
        if (InputHandler.instance is not { Mode: InputHandler.RecorderMode.Record } input || !input.IsStreamActive(Stream)) return;
        if (Game.instance is { } game) input.SetTutorials(Stream, Tutorials.instance?.AllTutorials.Except(game.TutorialsDone));
        input.EndStream(Stream);
    }

    /// <summary>The events and boosters of that day take the place of today's.</summary>
    private static void Restage(Game game, RecordedInputStream recorded)
    {
        if (recorded.LevelData != "") game.SetLevel(game.CurrentLevel, new(recorded.LevelMoves, recorded.LevelData), recorded.RandomSeed);
        game.SetupExtras(
            EnumName.TryParse(recorded.CoinType, out Coins.CoinIcon coin) ? coin : null,
            EnumName.TryParse(recorded.SpecialItemType, out SpecialItems.ItemIcon item) ? item : null,
            [.. DebugSpecialBoostersGameSpawner.Load()]);
        Options.instance?.UseStellarFieldBooster = recorded.StellarField;
        // The tester's own stay as many as they are.
        if (recorded.StellarField && Products.instance?.Get(ProductId.StellarField) is { } bonus)
            PlayerInventory.instance?.AddItem(bonus, 1);
    }
}
