namespace Noxa;

/// <summary>Shows what each slot of the booster machine can draw; what is still to be unlocked comes first.</summary>
public sealed class SpecialBoosterLevelPopupTutorial : Component
{
    private const int MostShown = 4;

    /// <summary>Makes the picture of one booster.</summary>
    public Template SpecialBoosterTemplate = null!;

    /// <summary>One for each slot, from left to right.</summary>
    public RectTransform[] Columns = [];

    /// <summary>Shows at most four boosters in a column.</summary>
    public bool LimitShownTips = true;

    /// <param name="drawSetup">The boosters of each slot.</param>
    /// <param name="isTimeBM">The machine that runs for a while is explained, which knows no locks.</param>
    /// <param name="isUnlocked">Whether the player's machine can draw it already.</param>
    public void Configure(
        IReadOnlyList<IReadOnlyList<SpecialBoosterDefinition>> drawSetup, bool isTimeBM, Func<SpecialBoosterType, bool> isUnlocked)
    {
        foreach (var (slot, column) in Columns.Index())
        {
            SceneObjectUtil.DestroyAllChildren(column);
            if (slot >= drawSetup.Count) continue;
            var boosters = drawSetup[slot].OrderBy(booster => isUnlocked(booster.Type) ? int.MaxValue : UnlockLevel(booster.Type));
            foreach (var booster in boosters.Take(LimitShownTips ? MostShown : int.MaxValue)) Add(column, booster, isTimeBM);
        }
    }

    protected override void OnEnable()
    {
        if (SpecialBoosters.instance is not SpecialBoosters machine) return;
        bool isTimeBM = SpecialBoostersMachineConfigurator.IsTimeBM;
        Configure(machine.GetDrawSetup(isTimeBM), isTimeBM, type => isTimeBM || machine.IsBoosterUnlocked(type));
    }

    /// <summary>What the catalogue doesn't know comes before everything else.</summary>
    private static int UnlockLevel(SpecialBoosterType type) =>
        Products.instance?.Get(SpecialBoostersMap.GetIdFromType(type))?.Level.ToInt() ?? -1;

    private void Add(RectTransform column, SpecialBoosterDefinition booster, bool isTimeBM)
    {
        var icon = SpecialBoosterTemplate.Instantiate<SpecialBoosterElementSpawner>(column);
        (icon.Name, icon.IsTimeBM) = ($"{booster.Type}", isTimeBM);
        icon.Configure(booster);
    }
}
