/*
 * Plays whole levels in a rehearsed game up to the point of leaving or losing them, and checks
 * what is said to be at stake. The tests steer by the current action of the flow and wait for it
 * to rest, since popups take input differently while they are still moving. Dispose ends the game
 * first and then fails the test if errors were collected.
 */
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa.Tests;

/// <summary>What the player brings into a level, and what they are told before they give it up.</summary>
public sealed class StakesTests : IDisposable
{
    private readonly Rehearsal game = new();

    /// <summary>
    /// Looks the popup up anew each time, as it is opened more than once.
    /// </summary>
    private string SeenPrice => game.Host.Find<LeaveLevelPopupConfigurator>().Price.GetComponent<Text>()!.Value;

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void AnAmuletFliesToItsPlaceAndGivingUpRemindsOfIt()
    {
        game.WaitForRest();
        PlayerInventory.instance!.AddItem(Products.instance!.Get(ProductId.Amulet)!, 7);
        Game.instance!.ForceSpecialItemType(nameof(SpecialItems.ItemIcon.Pumpkin));
        game.Click("Play");
        game.SkipTutorial();
        var amulet = game.Host.Find<AmuletBoosterConfigurator>();
        game.Host.WaitUntil(() => amulet.IsDoneAnimating);
        Assert.Equal("interface/amulet-2", amulet.GetComponentInChildren<ItemIcon>()!.LargeIcon!.GetComponent<Image>()!.ShownSprite!.Name);

        game.Host.PressKey(KeyCode.Escape);
        game.WaitForRest();
        Assert.Equal("You will lose a life and your amulet.", SeenPrice);
        game.Click("Stay");
        // Closing the window asks once, and then ends the game without a detour to the map.
        var guard = game.Host.Find<CloseGuard>();
        // Asked from left to right: the first call refuses and brings up the question, the second
        // agrees although the question is still open.
        Assert.Equal((false, true), (guard.MayClose(), guard.MayClose()));
        game.WaitForRest();
        Assert.Equal("You will lose a life and your amulet.", SeenPrice);
        game.Click("Stay");

        // Queued by hand, so the level needn't be lost to reach the popup with its reminders.
        Flow.instance!.QueueAction(new LevelOutOfMoves
        {
            Popup = "PopupOutOfMoves", CanShowReminder = true, EndSwipeProductIds = [ProductId.EndSwipePackageExtra],
        });
        game.WaitForRest();
        var reminders = game.Host.Find<OutOfMovesReminders>();
        reminders.SpecialItems = 4;
        // Names the item in each cloud, or "nothing" for a cloud that sleeps.
        string Seen() =>
            string.Join(", ",
                reminders.Reminders.Select(cloud => cloud.SceneObject.Active ? cloud.GetComponentInChildren<ItemIcon>()!.Name : "nothing"));
        reminders.SetupReminders(visible: false);
        Assert.Equal("nothing, nothing", Seen());

        // The first half of a double click brings the reminder, which its second half must not wave away.
        game.Host.Click("GiveUp");
        game.Host.Step(10);
        // Comes ten frames after the first click and must be ignored. The click after another 0.4
        // seconds counts and gives the level up.
        game.Host.Click("GiveUp");
        game.Host.Wait(0.4);
        Assert.Equal("amulet-1, pumpkin", Seen());
        Assert.Equal("You would lose\npumpkins", reminders.Reminders[1].CloudText!.GetComponent<Text>()!.Value);
        game.Host.Click("GiveUp");
        game.Host.WaitUntil(() => !Flow.instance.IsBusy);
    }

    /// <summary>First through the sad show, and then out of the shop that lies above.</summary>
    [Fact]
    public void WhoHammersOnEscapeGivesNothingUpButWhoRestsDoes()
    {
        game.WaitForRest();
        game.Click("Play");
        game.SkipTutorial();
        game.Host.Find<GameBoardController>().DebugLoseGame(LevelEndReason.OutOfMoves);
        while (Flow.instance!.CurrentAction is not LevelOutOfMoves { Stands: true }) game.Host.HammerOnEscape(1);
        // The popup stands by now, and hammering on must not close it, or the shop couldn't be
        // opened from it.
        game.Host.HammerOnEscape();
        game.Click("Gold/Plus");
        Assert.Equal(GoldShopPopups.Closed, (Flow.instance.CurrentAction as InteractivePopup)?.SceneName);
        // Closes the shop, but must stop at the popup beneath it.
        game.Host.HammerOnEscape();
        Assert.IsType<LevelOutOfMoves>(Flow.instance.CurrentAction);

        // After a rest, a single press counts as meant and gives up.
        game.WaitForRest();
        game.Host.PressKey(KeyCode.Escape);
        game.WaitForRest();
        Assert.IsNotType<LevelOutOfMoves>(Flow.instance.CurrentAction);
    }

    [Fact]
    public void WhatIsLostAlreadyKeepsNobodyFromClosingTheWindow()
    {
        game.WaitForRest();
        Game.instance!.ForceSpecialItemType(nameof(SpecialItems.ItemIcon.Pumpkin));
        game.Click("Play");
        game.SkipTutorial();
        GameBoardController.GameState!.DebugAddSpecialItems(4);
        game.Host.Find<GameBoardController>().DebugLoseGame(LevelEndReason.OutOfMoves);
        game.Host.WaitUntil(() => Flow.instance!.CurrentAction is LevelOutOfMoves { IsOpen: true });
        // The first click brings the reminder of the four items, the second gives up.
        game.Click("GiveUp");
        game.Click("GiveUp");
        game.Host.WaitUntil(() => Flow.instance!.CurrentAction is LevelPopup { IsOpen: true });
        // Here the very first call agrees, unlike during a level: the loss has already happened,
        // so there is nothing left to ask.
        Assert.True(game.Host.Find<CloseGuard>().MayClose());
    }
}
