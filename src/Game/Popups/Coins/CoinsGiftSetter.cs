namespace Noxa;

/// <summary>A wrapped gift, in the paper that the event names for it.</summary>
public sealed class CoinsGiftSetter : Component
{
    private static readonly (string Name, string Colour)[] Papers =
        [("Previous1", "green"), ("Previous2", "blue"), ("Previous3", "purple")];

    public Puppet Armature = null!;

    /// <param name="index">Of the requirement. Where the event names no paper that the game has, it gets the usual one.</param>
    public void Configure(int index)
    {
        string? name = Coins.instance?.GiftIcons.ElementAtOrDefault(index);
        int named = Array.FindIndex(Papers, paper => paper.Name == name);
        Armature.Colour = Papers[named >= 0 ? named : Math.Clamp(index, 0, Papers.Length - 1)].Colour;
    }
}
