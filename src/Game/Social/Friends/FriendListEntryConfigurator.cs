namespace Noxa;

/// <summary>A friend in a list, who may be ticked.</summary>
public sealed class FriendListEntryConfigurator : Component
{
    private static readonly Color Dimmed = new(0.75f, 0.75f, 0.75f, 1);

    public Image? Background;
    public AvatarUI? Avatar;
    public TextShortener? FriendName;

    /// <summary>None in a list that is only read.</summary>
    public Toggle? Toggle;

    private SearchableFriendsList? FriendsList;

    [NotCopied]
    public PlayerId FriendId { get; private set; }

    [NotCopied]
    public bool IsSelected
    {
        get => Toggle?.IsOn == true;
        set
        {
            FriendsList?.Select(FriendId, value);
            Toggle?.SetWithoutNotice(value);
        }
    }

    /// <param name="list">Hears of the player's ticks.</param>
    /// <param name="friendId">Who is shown.</param>
    /// <param name="selected">Whether they are ticked.</param>
    /// <param name="matching">False dims the entry.</param>
    public void Configure(SearchableFriendsList? list, PlayerId friendId, bool selected, bool matching)
    {
        (FriendsList, FriendId) = (list, friendId);
        string name = PlayerProfiles.instance?.GetNameForId(friendId) ?? "";
        SceneObject.Name = name;
        FriendName?.SetShortText(name);
        Toggle?.SetWithoutNotice(selected);
        Toggle?.OnValueChanged = isOn => IsSelected = isOn;
        Background?.Color = matching ? Color.White : Dimmed;
        Avatar?.SetId(friendId);
    }
}
