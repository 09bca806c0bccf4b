using System.Collections;
using System.Numerics;
using Noxa.Assets;

namespace Noxa;

/// <summary>How the map's widgets show what a level has brought: it flies in from the pin, and a bar fills.</summary>
internal static class MapGain
{
    private const float Size = 84, FillSeconds = 0.5f;

    public static IEnumerator Fly(Sprite? picture, Vector3 origin, Transform goal, float seconds, string sound)
    {
        var (thing, pace) = (UiBuilder.Picture(picture, Size).Named("Gain").At(Corner.Middle).Transform, new Pace());
        thing.SetParent(goal.Parent, keepWorldPlace: false);
        thing.Position = origin with { Z = goal.Position.Z };
        SoundController.Say(sound);
        try
        {
            yield return pace.Pop(thing);
            yield return pace.Fly(thing, goal, seconds);
            SoundController.Say(Sounds.RewardLand);
        }
        finally
        {
            if (thing.IsAlive()) thing.SceneObject.Destroy();
        }
    }

    /// <param name="bar">Gathers speed on its way.</param>
    /// <param name="end">Its new value.</param>
    /// <param name="count">Writes the new numbers, half way.</param>
    public static IEnumerator Fill(Slider bar, float end, Action count)
    {
        float start = bar.Value;
        bool isCounted = false;
        return new Pace().Over(start < end ? FillSeconds : 0, share =>
        {
            bar.Value = share < 1 ? float.Lerp(start, end, share * share) : end;
            if (share < 0.5f || isCounted) return;
            isCounted = true;
            count();
        });
    }
}
