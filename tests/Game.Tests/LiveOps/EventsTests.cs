/*
 * The store of pending events is tested for its order, its merging, its saving and its handling of
 * failures. The test class is itself the processor: it notes each event it is given and throws for
 * the kinds listed in faulty. A new Events on the same store plays the next run of the game, so
 * whatever it knows must have been saved. Time passes only where a test moves UtcNow.
 */
using Noxa.Backend.Events;

namespace Noxa.Tests;

public class EventsTests : TestRun, IEventProcessor
{
    /// <summary>
    /// xUnit makes a new instance of the class for each case, so the store starts empty and is
    /// shared only by the Events of one test.
    /// </summary>
    private readonly InMemoryStatePersistence store = new();
    private readonly List<EventId> seen = [];
    private int finished;

    /// <summary>Kinds that make trouble.</summary>
    private EventId[] faulty = [];

    bool IEventProcessor.ProcessEvent(Event e)
    {
        // The event is noted before the throw, so seen also counts those that failed.
        seen.Add(e.Id);
        return faulty.Contains(e.Id) ? throw new InvalidOperationException("No popup for this.") : true;
    }

    void IEventProcessor.Finish()
    {
        // Counted before the throw for the same reason: a Finish that fails has still been called.
        finished++;
        if (faulty.Length > 0) throw new InvalidOperationException("No popup for that either.");
    }

    [Fact]
    public void EventsWaitInTheOrderInWhichThePlayerShallSeeThem()
    {
        var events = new Events(store);
        // The ids are added in a mixed order on purpose, each saved at once, so that the order
        // seen later can't come from the order of adding.
        foreach (int id in new[] { 301, 100, 107, 155, 320, 166 }) events.AddEvent(Event.Create((EventId)id, JsonNode.NewObject()), true);
        events = new Events(store);
        // Of the six ids 107 is the one missing from the expected list: it is skipped and never
        // reaches the processor, yet it does not stay behind either, as both counts end at 0.
        events.SkipNextEventOfType(EventId.EpisodeCompleted);
        events.ProcessAt(Events.When.MapEntered, this, onlyForPlace: false);
        Assert.Equal([166, 155, 100, 301, 320], seen.Select(id => (int)id));
        Assert.Equal((1, 0, 0), (finished, events.Count, new Events(store).Count));
    }

    [Fact]
    public void AnEventThatFailsLocksNobodyOut()
    {
        var events = new Events(store);
        events.AddEvent(new Event(EventId.RatingSuggestion), true);
        events.AddEvent(new LevelEvent(EventId.LevelUnlocked, new Level(2)), true);
        faulty = [EventId.LevelUnlocked, EventId.RatingSuggestion];
        events.ProcessAt(Events.When.MapEntered, this, onlyForPlace: false);
        // Both events were tried although the first one threw, and neither is left in the store,
        // so the next run does not stumble over them again.
        Assert.Equal((2, 1, 0), (seen.Count, finished, new Events(store).Count));
        // Two failed events and one failed Finish make three logged exceptions.
        Assert.Equal(3, Logged.Count(line => line.Level == Logger.Level.Exception));
    }

    [Fact]
    public void AKeptEventThatCannotBeReadCostsNeitherTheStartNorTheOthers()
    {
        // The type in the first entry is a number too large for an int, so that entry can't be
        // read. The second has no "Data" at all and must be kept all the same.
        store.Save(Events.CacheName, """
            {"EventsPending":[{"Id":200,"Data":{"layout":{"layout":[{"type":"99999999999"}]}}},{"Id":666}]}
            """);
        Assert.True(new Events(store).HasEvent(EventId.GameCompleted));
    }

    [Fact]
    public void TheSameNewsIsToldOnceAndItemsAreJoined()
    {
        var events = new Events(store);
        events.AddEvent(new LevelEvent(EventId.LevelUnlocked, new Level(2)), false);
        events.AddEvent(new LevelEvent(EventId.LevelUnlocked, new Level(2)), false);
        events.AddEvent(new LevelEvent(EventId.LevelUnlocked, new Level(3)), false);
        events.MergeEvent(new ItemEvent(EventId.ItemUnlocked, [3, 5, 3]), false);
        var more = new ItemEvent(EventId.ItemUnlocked, [5, 6]);
        events.MergeEvent(more, true);
        // Level 2 is told twice but counts once, level 3 is news of its own, and the two lists of
        // items have become one event: 1 + 1 + 1 = 3.
        Assert.Equal(3, events.Count);
        // [3, 5, 3] and [5, 6] join to 3, 5 and 6. Asking with [6, 5, 3] shows that the order of
        // the ids does not matter.
        Assert.True(events.HasEvent(new ItemEvent(EventId.ItemUnlocked, [6, 5, 3])));
    }

    /// <summary>Whatever an event says comes back from the document.</summary>
    [Theory]
    [InlineData(100, """{"levelId":3,"episodeId":2,"worldId":1}""", null)]
    [InlineData(100, """{"levelId":3,"episodeId":2}""", """{"levelId":0,"episodeId":0,"worldId":0}""")]
    [InlineData(105, """{"fromLevel":60,"toLevel":120,"show":"popup"}""", null)]
    [InlineData(185, """{"fromLevel":60,"toLevel":120}""", """{"fromLevel":60,"toLevel":120,"show":"map"}""")]
    [InlineData(110, """{"ids":[5,-7,5]}""", """{"ids":[5,0,5]}""")]
    [InlineData(180, "{}", """{"amount":30}""")]
    [InlineData(180, """{"amount":5}""", null)]
    [InlineData(142, """{"ids":[5],"amount":9}""", """{"ids":[110],"amount":1}""")]
    [InlineData(143, """{"ids":[5,7],"amount":2}""", null)]
    [InlineData(313, """{"show":"map","rewards":[{"id":80,"amount":30}]}""", null)]
    [InlineData(200, """{"goldProducts":[3,4]}""",
        """{"goldProducts":[3,4],"layout":{"layout":[],"maxRows":0,"variant":"SHOP_3_4"},"show":false}""")]
    [InlineData(200,
        """{"goldProducts":[3],"layout":{"layout":[{"goldProductId":5,"type":"Normal","layout":"Long"}]"""
            + ""","maxRows":4,"variant":"A","versionAndroid":"1.2"},"show":true}""",
        null)]
    [InlineData(157, """{"target":9,"state":"freeze","drawSetup":[[{"id":301,"amount":1}],7],"restorable":true}""",
        """{"target":9,"amount":0,"time":0,"startPrice":30,"timeBMDuration":0,"state":"Freeze","drawSetup":[[{"id":301,"amount":1}],[]]"""
            + ""","restorable":true,"restorableTimeBM":true}""")]
    [InlineData(148, """{"id":148,"items":[{"id":1,"amount":3}]}""", null)]
    [InlineData(154, """{"timeleft":60,"modifier":2}""", """{"is_infinite":false,"timeleft":60,"show":"none","modifier":2}""")]
    [InlineData(159, """{"places":["init"],"url":null}""", null)]
    [InlineData(190, """{"begin":12}""", null)]
    [InlineData(197, """{"url":"a","url_mobile":"b"}""", """{"url":"b","backgroundName":null}""")]
    [InlineData(201, """{"noLives":110,"nolives":110,"map":5,"all":111}""", """{"noLives":110,"all":111}""")]
    [InlineData(311, """{"places":["a",7,{"name":"b","moves":2}]}""", """{"places":["a",{"name":"b","moves":2}]}""")]
    [InlineData(330, """{"itemId":2,"itemAmount":3}""", null)]
    [InlineData(340, """{"url":"a"}""", """{"show":"Popup","url":"a"}""")]
    [InlineData(99999, """{"a":1}""", "{}")]
    public void EventsKeepWhatTheySay(int id, string data, string? kept)
    {
        var e = Event.Create((EventId)id, JsonNode.Parse(data));
        // Without a third argument the data must come back as it was. The text is compared as a
        // whole, so the order of the fields counts too. Where data is incomplete or wrong, the row
        // shows what replaces it: a missing "worldId" sets all three ids to 0, the id -7 becomes
        // 0, and an unknown kind keeps its id but loses its data.
        Assert.Equal($$"""{"Id":{{id}},"Data":{{kept ?? data}}}""", e.SaveToJson().ToString());
        Assert.True(Event.LoadFromJson(e.SaveToJson()) == e);
    }

    [Theory]
    [InlineData(151, """[[{"id":80,"amount":2},{"id":105,"amount":4}],[]]""", 2)]
    [InlineData(210, """[{"id":80,"amount":2},{"id":105,"amount":4}]""", 1)]
    public void CollectingGoesOnWhileTheGameIsClosedAndStaysOver(int id, string possible, int choices)
    {
        var events = new Events(store);
        // The same data builds another event at the end, which must not be taken for the finished
        // one. Otherwise a new round would be dropped as old news.
        var news = JsonNode.Parse($$"""{"timeleft":100,"possibleRewards":{{possible}} }""");
        events.AddEvent(Event.Create((EventId)id, news), true);
        UtcNow = UtcNow.AddSeconds(40);
        // Each Keep loads and saves once more, so three calls in a row also prove that the 40
        // seconds are taken off only once: 100 - 40 = 60. A list of lists keeps its first choice
        // of two items, while in a flat list each item is a choice of its own.
        Assert.Equal((60f, false, choices), (Keep().TimeLeftInSeconds, Keep().IsDone, Keep().PossibleRewards[0].Count));
        // 40 + 61 = 101 seconds, one more than the event had.
        UtcNow = UtcNow.AddSeconds(61);
        Assert.True(Keep().IsDone);
        UtcNow = UtcNow.AddSeconds(10);
        // Being done must itself survive saving and loading, and not be lost when more time has
        // passed.
        Assert.True(Keep().IsDone);
        // The next round begins just like it.
        Assert.False(new Events(store).HasEvent(Event.Create((EventId)id, news)));

        // A run that never comes to the map.
        CollectingEvent Keep()
        {
            // Loading and saving without any processing is all that happens in such a run. The
            // event is then read from the stored text, so the check sees what was written and not
            // what Events holds in memory.
            new Events(store).Save();
            return (CollectingEvent)Event.LoadFromJson(JsonNode.Parse(store.Load(Events.CacheName)!)["EventsPending"].Items[0]);
        }
    }

    [Fact]
    public void TheTeamsWeekGoesOnWhileItsNewsWaits()
    {
        var week = (OrvioTeamEvent)Event.Create(EventId.OrvioTeam, JsonNode.Parse("""{"weekEndsIn":1000}"""));
        UtcNow = UtcNow.AddSeconds(600);
        // 1000 - 600 = 400, both for the waiting event and for its saved copy. Loading must not
        // take off the 600 seconds a second time.
        Assert.Equal((400, 400), (week.WeekEndsIn, ((OrvioTeamEvent)Event.LoadFromJson(week.SaveToJson())).WeekEndsIn));
    }
}
