namespace Noxa.Engine;

/// <summary>Colours its own object and everything below it.</summary>
public abstract class Tone : Component
{
    public virtual float Alpha => 1;

    /// <summary>From 0, full colours, to 1, grey.</summary>
    public virtual float Grey => 0;

    /// <summary>How much white is added, from 0 to 1.</summary>
    public virtual float Glow => 0;

    protected override void OnEnable() => UiChanges.NoteTree();

    protected override void OnDisable() => UiChanges.NoteTree();
}
