using Noxa.Switcher;

namespace Noxa;

/// <summary>Lets the picture of a cushion run through the colours: it may become any of them.</summary>
public sealed class AnyColour : Component
{
    private const float SecondsPerColour = 0.9f;

    private static readonly ElementColor[] Colours =
        [ElementColor.Blue, ElementColor.Pink, ElementColor.Green, ElementColor.Red, ElementColor.Orange];

    private Sprite?[] pictures = [];
    private float time;

    protected override void Start()
    {
        pictures = [.. Colours.Select(colour => RequirementContainer.Find(new Requirement(ElementType.Pillow, colour, 1)))];
        // Neighbours never show the same.
        time = SecondsPerColour * 2 * GetComponentInParent<LevelRequirementCounter>()!.Transform.SiblingIndex;
    }

    protected override void Update()
    {
        time += Time.DeltaTime;
        GetComponent<Image>()!.Sprite = pictures[(int)(time / SecondsPerColour) % pictures.Length];
    }
}
