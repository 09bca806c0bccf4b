namespace Noxa;

/// <summary>Shows what each slot of the booster machine can draw; what is still to be unlocked comes first.</summary>
public sealed class SpecialBoosterLevelPopupTutorial : Component
{
    private const int MostShown = 4;

    /// <summary>One for each slot, from left to right.</summary>
    public RectTransform[] Columns = [];

    /// <summary>What explains the columns.</summary>
    public SceneObject? Target;

    public bool DisableAtStart;

    /// <summary>The machine that runs for a while is explained.</summary>
    public bool IsTimeBM;

    /// <summary>Shows at most four boosters in a column.</summary>
    public bool LimitShownTips = true;

    /// <param name="drawSetup">The boosters of each slot.</param>
    /// <param name="isUnlocked">Whether the player's machine can draw it already.</param>
    public void Configure(IReadOnlyList<IReadOnlyList<SpecialBoosterDefinition>> drawSetup, Func<SpecialBoosterType, bool> isUnlocked)
    {
        for (int slot = 0; slot < Columns.Length; slot++)
        {
            SceneObjectUtil.DestroyAllChildren(Columns[slot]);
            if (slot >= drawSetup.Count) continue;
            var boosters = drawSetup[slot].OrderBy(booster => isUnlocked(booster.Type) ? int.MaxValue : UnlockLevel(booster.Type));
            foreach (var booster in boosters.Take(LimitShownTips ? MostShown : int.MaxValue)) Add(Columns[slot], booster);
        }
    }

    protected override void Awake() => Target?.Active = true;

    protected override void Start()
    {
        if (SpecialBoosters.instance is SpecialBoosters machine)
            Configure(machine.GetDrawSetup(IsTimeBM), type => IsTimeBM || machine.IsBoosterUnlocked(type));
        if (DisableAtStart) Target?.Active = false;
    }

    /// <summary>What the catalogue doesn't know comes before everything else.</summary>
    private static int UnlockLevel(SpecialBoosterType type) =>
        Products.instance?.Get(SpecialBoostersMap.GetIdFromType(type))?.Level.ToInt() ?? -1;

    private static void Add(RectTransform column, SpecialBoosterDefinition booster)
    {
        if (Ui.IconData.SpecialBoosters.GetIcon(booster.Type)?.Instantiate(column) is not { } icon) return;
        icon.Name = $"{booster.Type}";
        icon.GetComponent<ItemIcon>()?.SetAmount(booster.Amount);
    }
}
