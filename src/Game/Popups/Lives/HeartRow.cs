using Noxa.Assets;

namespace Noxa;

/// <summary>As many hearts as the player can have, the missing ones empty.</summary>
public sealed class HeartRow : Component
{
    /// <summary>The last one is there for players who can have more lives than usual.</summary>
    public Image[] Hearts = [];

    public void Show(int lives, int most)
    {
        for (int i = 0; i < Hearts.Length; i++)
        {
            Hearts[i].SceneObject.Active = i < most;
            Hearts[i].Sprite = Ui.Art.Find(i < lives ? Pictures.Interface.Heart : Pictures.Interface.HeartEmpty);
        }
    }
}
