namespace Noxa.Ui;

/// <summary>Fades a part of a popup in while the popup enters.</summary>
internal sealed class PopupPart : Tone
{
    public float Shown;

    public override float Alpha => Shown;
}
