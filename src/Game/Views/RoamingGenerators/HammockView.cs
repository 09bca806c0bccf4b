namespace Noxa.Switcher.View;

/// <summary>At the top it tips its koala out, and is gone with its string.</summary>
[ViewOf(ElementType.Hammock)]
public sealed class HammockView : YoyoBaseView, ISpawning
{
    [NotCopied]
    public Spawner Spawner { get; private set; } = null!;

    protected override bool IsElementReadyToRemove() => !Spawner.IsBusy && base.IsElementReadyToRemove();

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Spawner = new Spawner(this) { Closed = Vanish };
    }

    private void Vanish()
    {
        Body!.FindPart("all")!.IsVisible = Line.SceneObject.Active = false;
        Shatter();
    }
}
