/*
 * Serves the calls with which a browser build loads its data and begins a level, and turns first
 * wins into gifts and unlocking events. StartGame has Belongings stake a life before it hands out
 * the level; without one it queues NoLives instead. OnWon leaves its events in the account's
 * queue.
 */
namespace Noxa.Server;

/// <summary>A browser build decides nothing: the server starts its levels and says what a win opens.</summary>
public sealed class HostedGame : Feature
{
    public override void Map(Routes routes)
    {
        routes.Api("api/initialData", call =>
        {
            Realm.Feature<Greeting>().AddInitialData(call);
            call.Answer["texts"] = Catalogue.Read("texts", "Texts_en.json");
        });
        routes.Api("api/init", call => Realm.Feature<Progress>().AddAccount(call, Occasion.Everything));
        routes.Api("api/startGame", StartGame);
    }

    public override void OnWon(Account account, Win win)
    {
        if (!account.IsInBrowser || win is not { IsFirst: true, IsNightmare: false }) return;
        var level = new Level(win.Level);
        Item[] gifts = [.. Catalogue.GiftsOf(win.Level)];
        Realm.Give(account, gifts);
        if (gifts.Length > 0) account.Queue(Events.ItemUnlocked, new { ids = gifts.Select(gift => gift.Id).ToArray() });
        // No level follows the last one, so the nightmares open instead, and the method ends
        // before it asks for the next.
        if (win.Level == Catalogue.LastLevel)
        {
            int fromLevel = Catalogue.Setting("nightmare_mode", "min_level");
            account.Queue(Events.NightmaresUnlocked, new { fromLevel, toLevel = win.Level, show = "all" });
            return;
        }
        var next = level.Next();
        account.Queue(Events.LevelUnlocked, new { next.LevelId, next.EpisodeId, next.WorldId });
        if (level.IsLastInEpisode()) account.Queue(Events.EpisodeCompleted, new { level.EpisodeId });
    }

    private void StartGame(PlayerCall call)
    {
        int level = call.Level();
        // Levels below the current one pass, so a won level can be played again.
        if (level > LevelOf(call.Account)) throw Refusal.Unacceptable($"Level {level} is not open yet.");
        if (Realm.Feature<Belongings>().StakeLife(call.Account))
        {
            var file = Catalogue.Read("Levels", $"Level{level}.json");
            (call.Answer["moves"], call.Answer["data"]) = (file.GetProperty("moves"), file.GetProperty("data"));
        }
        else
        {
            call.Account.Queue(Events.NoLives);
        }
        // Comes after the queueing, so that NoLives can go out with this same answer.
        call.AddNews(Occasion.Other);
    }
}
