namespace Noxa.Switcher;

/// <summary>A level as its file describes it.</summary>
public sealed record Preset
{
    /// <summary>Random pieces take the colour numbers from 1 up to this one.</summary>
    public int Colors { get; set; }

    public int Columns { get; set; }

    public int Rows { get; set; }

    /// <summary>The floor, row by row.</summary>
    public List<PresetTile> Tiles { get; } = [];

    public List<PresetElement> Elements { get; } = [];

    public List<PresetElement> Collectors { get; } = [];

    public List<PresetElement> Milks { get; } = [];

    public List<PresetElement> Cages { get; init; } = [];

    public List<PresetElement> Switchers { get; } = [];

    public List<PresetElement> Experiments { get; } = [];

    public List<List<PresetElement>> Chains { get; } = [];

    public List<PresetDrop> Drops { get; } = [];

    public List<PresetBonus> Bonuses { get; } = [];

    /// <summary>Not part of the file: what the player brings into the level.</summary>
    public List<PresetBooster> Boosters { get; } = [];

    /// <summary>The colours that the colour numbers 0 to 6 stand for.</summary>
    public ElementColor[] ColorMapping { get; set; } = PresetParser.GenerateDefaultColorMapping();

    public int Seed { get; set; }
}
