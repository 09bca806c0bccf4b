/*
 * Sends the news that opens nightmares to a player at level 30, follows the popup's button and
 * restarts. The range in the event decides both results: its first level is where the button
 * leads, and its last is where the mode ends.
 */
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa.Tests.Festivities;

/// <summary>Nightmares for somebody who still has levels to win by day.</summary>
public sealed class NightmareNewsTests : EventGame
{
    [Theory]
    [InlineData(EventId.SpecialModeUnlock)]
    [InlineData(EventId.UnlimitedNightmareUnlock)]
    public void WhatTheServerOpensEarlyStaysOpenAndIsWhereItsNewsLeads(EventId news)
    {
        Join(Scenario.Quiet, 30);
        Tutorials.instance!.SetDone("popupNightmare");
        Sandbox.Send((int)news, """{"fromLevel":3,"toLevel":10,"show":"all"}""");
        Sandbox.Game.WaitForRest();
        Assert.Equal(NightmarePopups.Unlocked, Open);
        Click("Panel/Play");
        // If no level popup is open, the default (0, false) makes the comparison fail.
        Assert.Equal((3, true), Flow.instance!.CurrentAction is LevelPopup popup ? (popup.Level.ToInt(), popup.IsNightmare) : default);

        Restart();
        // After the restart the end is still exact: level 10 is open, 11 is not.
        Assert.Equal((true, false),
            (NightmareMode.instance!.IsEnabledForLevel(new Level(10)), NightmareMode.instance.IsEnabledForLevel(new Level(11))));
        AssertNoErrors();
    }
}
