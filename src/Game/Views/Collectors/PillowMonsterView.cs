/*
 * Gives an ordinary eater random sounds, picked by OneOf from two fixed lists.
 */
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Eats pieces of its colour by the dozen, so it varies its noises.</summary>
[ViewOf(ElementType.PillowMonster)]
public sealed class PillowMonsterView : EaterView
{
    private static readonly string[] ActivationSounds = [Sounds.EatBig, Sounds.EatSmall, Sounds.Gulp];
    private static readonly string[] CollectionSounds = [Sounds.EatFull, Sounds.CollectDone];

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        // Collecting calls this each time it closes, so every chewing draws a new sound, while
        // GatherClip below is drawn once and stays for the life of the view.
        Collecting.Chewing = () => OneOf(ActivationSounds);
        GatherClip = OneOf(CollectionSounds);
    }

    private static AudioClip OneOf(string[] sounds) => AudioClip.Named(sounds[System.Random.Shared.Next(sounds.Length)]);
}
