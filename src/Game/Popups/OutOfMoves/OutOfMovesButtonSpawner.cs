namespace Noxa;

/// <summary>Puts an offer of extra moves into each slot, under whatever adorns the slot.</summary>
public sealed class OutOfMovesButtonSpawner : Component
{
    /// <summary>Carries an <see cref="EndSwipeButtonConfigurator"/>.</summary>
    public Template ButtonTemplate = null!;

    public SceneObject[] Slots = [];

    /// <summary>In the order of the slots; none while the spawner sleeps.</summary>
    [NotCopied] public EndSwipeButtonConfigurator[] Buttons { get; private set; } = [];

    protected override void OnEnable() => Buttons = Array.ConvertAll(Slots, slot =>
    {
        var button = ButtonTemplate.Instantiate<EndSwipeButtonConfigurator>(slot.Transform);
        button.Transform.SetAsFirstSibling();
        return button;
    });

    protected override void OnDisable()
    {
        foreach (var button in Buttons)
            if (button.IsAlive()) button.SceneObject.Destroy();
        Buttons = [];
    }
}
