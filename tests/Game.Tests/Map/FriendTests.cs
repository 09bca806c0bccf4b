/*
 * The avatars of the player and the friends are tested on the map: who is shown at a pin, what
 * happens when the account changes, and how a life is sent. Friends are met before the map is
 * opened, as the map then shows them. MeetFriends gives the ids from 101 on, in the order of the
 * levels, so "Avatar101" is the first friend. Reachability and Facebook are replaced where a test
 * needs a network or an answer from it.
 */
using Noxa.StateFlow;

namespace Noxa.Tests.Map;

public sealed class FriendTests : MapRun
{
    private MapAvatarController Avatars => Host.Find<MapAvatarController>();

    [Fact]
    public void FiveShareAPinAndSpreadOutAndThoseFarAwayAreNotSeen()
    {
        Game.WaitForRest();
        // Six friends stand at level 8, one more than a pin shows, and one stands at level 50, out
        // of sight.
        MeetFriends(8, 8, 8, 8, 8, 8, 50);
        ComeTo(12);
        var friends = Avatars.GetComponentsInChildren<MapAvatar>().Where(it => it.FriendId != Player.instance!.Id).ToArray();
        Assert.Equal([8, 8, 8, 8, 8], friends.Select(it => it.Level.ToInt()));
        // Measured anew at each call from the first to the last avatar: 2 when they are spread
        // out, 0.2 when they share the pin.
        float Width() => friends[^1].Transform.Position.X - friends[0].Transform.Position.X;

        friends[0].OnClickAvatar();
        Host.Wait(1.2);
        Assert.Equal(2, Width(), 0.001);
        // A click beside the avatars folds them together again.
        Host.Click(new System.Numerics.Vector2(8, 300));
        Host.Wait(1.2);
        Assert.Equal(0.2, Width(), 0.001);

        Map.GlideToLevel(new Level(50));
        Host.Wait(3);
        // The friends at level 8 are gone now, but the player's own avatar at 12 stays although it
        // is as far behind.
        Assert.Equal([12, 50], Avatars.GetComponentsInChildren<MapAvatar>().Select(it => it.Level.ToInt()));
    }

    /// <summary>The other account has been a friend until now, and has come less far.</summary>
    [Fact]
    public void WhoSignsInWithAnotherAccountGoesToItsLevel()
    {
        Game.WaitForRest();
        MeetFriends(8, 9);
        ComeTo(12);
        var player = (Player)Player.instance!;
        // The player takes over the id 102, which belonged to the friend at level 9 until now.
        player.Merge(new PlayerId(102), player.Lives, player.MaxLives, player.Gold, 0, 0, false, false);
        Progress.DebugResetProgressTo(new Level(9), withRocket: false);
        Game.WaitForRest();
        Host.Wait(3);
        // 102 occurs only once, so the former friend's avatar does not remain beside the player's
        // own.
        Assert.Equal([(101, 8), (102, 9)],
            Avatars.GetComponentsInChildren<MapAvatar>().Select(it => ((int)it.FriendId.Id, it.Level.ToInt())).Order());
        var own = Host.Find("Avatar102").GetComponent<MapAvatar>()!;
        // The expected depth is copied in, so only the place on the pin is compared.
        Assert.Equal(Avatars.GetPinPlace(new Level(9)), own.Transform.LocalPosition with { Z = Avatars.GetPinPlace(new Level(9)).Z });
    }

    [Fact]
    public void ALifeGoesToOneFriendAtATimeAndNowhereWithoutANetwork()
    {
        Game.WaitForRest();
        MeetFriends(8);
        ComeTo(12);
        var friend = Host.Find("Avatar101").GetComponent<MapAvatar>()!;
        (Avatars.OnLifeSend, Avatars.OnLifeSendSuccess) =
            (new FacebookSendRequest { LoadingScene = Ui.LoadingPopupScene.Name }, new FacebookLifeSended());

        Avatars.SendLife(friend);
        Game.WaitForRest();
        // The friend must not stay blocked after a failed try, or the life could never be sent
        // later.
        Assert.Equal((Ui.NoticePopups.NoInternet, false), (((PopupBase)Flow.instance!.CurrentAction!).SceneName, friend.SendingBlocked));
        Game.Click("OK");

        Pretend(out Reachability.instance).Answers["InternetReachable"] = true;
        // The second call comes while the first request is still running and must not start
        // another, which the single active action below proves.
        Avatars.SendLife(friend);
        Avatars.SendLife(friend);
        var request = Assert.IsType<FacebookSendRequest>(Assert.Single(Flow.instance.ActiveActions));
        Assert.Equal([friend.FriendId], request.FriendIds);
        // The success action learns from the request which friend it is for. Nothing in the test
        // sets this id.
        Assert.Equal(friend.FriendId, Assert.IsType<FacebookLifeSended>(request.OnSuccess).PlayerId);
        Game.WaitForRest();
        Assert.False(friend.SendingBlocked);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatCouldNotBeSentIsToldOnTheMapButInterruptsNoLevel(bool plays)
    {
        Game.WaitForRest();
        MeetFriends(8);
        ComeTo(12);
        Pretend(out Reachability.instance).Answers["InternetReachable"] = true;
        var network = Pretend(out Facebook.instance);
        network.Answers["IsValid"] = true;
        var friend = Host.Find("Avatar101").GetComponent<MapAvatar>()!;
        Avatars.SendLife(friend);
        Game.WaitForRest();
        // The level is entered while the request is still open, so the bad news arrives in the
        // middle of a game.
        if (plays) Game.Click("Map/Play", "Panel/Play");
        network.Answer(FacebookResult.Failed);
        Game.WaitForRest();
        // The cast gives null for anything that is no popup, so the row with a level only asks
        // that no popup came.
        Assert.Equal(plays ? null : Ui.InboxPopup.NotSent, (Flow.instance!.CurrentAction as PopupBase)?.SceneName);
    }
}
