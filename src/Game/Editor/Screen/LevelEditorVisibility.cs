namespace Noxa;

/// <summary>Keeps its object for games that were started from the editor, or for all others. It decides once.</summary>
public sealed class LevelEditorVisibility : Component
{
    public bool VisibleInLevelEditor;

    protected override void Start() => SceneObject.Active = Game.instance?.IsLevelEditor == VisibleInLevelEditor;
}
