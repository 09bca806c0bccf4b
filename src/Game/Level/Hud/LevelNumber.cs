namespace Noxa;

/// <summary>Writes the number of the played level into the text beside it, and follows it.</summary>
public sealed class LevelNumber : Component
{
    private Level? currentLevel;

    protected override void Update()
    {
        if (Game.instance is not { } game || game.CurrentLevel == currentLevel) return;
        currentLevel = game.CurrentLevel;
        GetComponent<LocalizedText>().Say(null, $"{game.CurrentLevel.ToInt()}");
    }
}
