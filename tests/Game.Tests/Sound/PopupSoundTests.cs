/*
 * Opens a popup in the running game, clicks one of its buttons if the case names one, and compares
 * the sounds, in the order they were first heard, with the expected ones.
 */
using Noxa.Assets;
using Noxa.Gallery;
using Noxa.StateFlow;

namespace Noxa.Tests.Sound;

/// <summary>What is started while popups come and go in the running game.</summary>
public sealed class PopupSoundTests : IDisposable
{
    private readonly Rehearsal game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("Settings", "Panel/Close", Sounds.PopupIn, Sounds.ButtonPress, Sounds.ButtonRelease, Sounds.PopupOut)]
    [InlineData("Won", null, Music.JingleThreeStars)]
    [InlineData("Gold", "Take", Sounds.GiftOpen, Sounds.RewardFly)]
    [InlineData("BuyItem", "Panel/Buy", Sounds.ButtonRelease, Sounds.Purchase)]
    public void EachStepIsHeardInItsTurn(string popup, string? button, params string[] expected)
    {
        Occasions.Prepare(game, "en");
        while (Flow.instance!.CurrentAction is PopupBase) game.Click("Panel/Close");
        game.Host.Wait(2);
        // Only the expected sounds are listened for, so others go unnoticed. The wait before lets
        // earlier ones fade, as whatever is playing counts as heard.
        var heard = game.Host.ListenFor(expected);

        Occasions.Open(game, popup);
        game.Host.Wait(2);
        if (button is not null) game.Host.Click(button);
        game.Host.Wait(4);
        Assert.Equal(expected, heard);
        Assert.Empty(game.Errors);
    }
}
