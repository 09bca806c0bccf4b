using System.Collections;
using Noxa.Backend.Events;

namespace Noxa;

/// <summary>Many friends want the same; one click helps them all.</summary>
public sealed class OrvioTeamSuperRequestEntryConfigurator : OrvioTeamRequestEntryBase
{
    private const int Named = 3, NameLetters = 10;

    public AvatarUI[] Avatars = [];

    /// <summary>Names three of them, then counts the others.</summary>
    public LocalizedText Description = null!;

    private OrvioTeamFriendRequest[] Data = [];

    public void Configure(OrvioTeamFriendRequest[] data)
    {
        Data = data;
        foreach (var (i, avatar) in Avatars.Index())
        {
            avatar.SceneObject.Active = i < data.Length;
            if (i < data.Length) avatar.SetId(data[i].FriendId);
        }
        var names = data.Take(Named).Select(request => PlayerProfiles.instance!.GetFirstNameForId(request.FriendId));
        Description.Say(null, [.. names.Select(name => StringUtil.Shorten3Dots(name, NameLetters) ?? ""), $"{data.Length - Named}"]);
        Item.Show(data.FirstOrDefault()?.Item);
    }

    /// <summary>The helping goes on when the row is gone.</summary>
    protected override void Act()
    {
        IsOver = true;
        foreach (var request in Data) Team.SetHelpUnderWay(request.FriendId, request.Item, true);
        RoutineHost.instance!.HostRoutine(HelpAll());
    }

    private IEnumerator HelpAll()
    {
        foreach (var request in Data)
        {
            bool isAnswered = false;
            Help(request.FriendId, request.Item, _ => isAnswered = true);
            while (!isAnswered) yield return null;
        }
        if (this.IsAlive()) Leave();
    }
}
