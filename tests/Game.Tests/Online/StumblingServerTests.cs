/*
 * Starts the game while chosen calls fail, then ends the trouble and checks that the missed call
 * is answered without the player leaving the map.
 */
using Noxa.Backend.Events;
using Noxa.Server;

namespace Noxa.Tests.Online;

/// <summary>A server that is there, but can't answer for a while.</summary>
public class StumblingServerTests
{
    /// <param name="trouble">Which calls go wrong.</param>
    /// <param name="missed">What the map lacks then.</param>
    [Theory]
    [InlineData("", "api/sync")]
    [InlineData("api/sync", "api/sync")]
    [InlineData("api/goldMine", "api/goldMine")]
    [InlineData("api/requestCenter", "api/requestCenter")]
    public void WhatAStartHasMissedComesWhileThePlayerStaysOnTheMap(string trouble, string missed)
    {
        using var sandbox = new SandboxGame(Scenario.Shipped.Only("goldMine", "requests", "sale"), level: 32);
        sandbox.Server.Control("trouble", $"path={trouble}&seconds=9999");
        sandbox.Open();
        sandbox.Game.Click("Play");
        sandbox.Host.Wait(45);
        // Counted before the trouble ends, so an answer from the start can't pass for the late
        // one, and none that comes afterwards is skipped. The wait also asks that the map no
        // longer shows itself connecting.
        int before = sandbox.Calls.Length;
        sandbox.Server.Control("trouble", "seconds=0");
        sandbox.Host.WaitUntil(
            () => sandbox.Calls.Skip(before).Contains($"200 POST /{missed}") && !MapMobileConnectionIndicator.StillConnecting(), 100);
        sandbox.Host.Wait(2);
        sandbox.Host.Find($"RightEvents/{EventId.SpecialSaleEvent}");
    }
}
