namespace Noxa.Engine;

/// <summary>A motion file as read: recipes in their order.</summary>
public sealed class MotionSheet
{
    internal MotionSheet(string file, string[] drawings, List<MotionRecipe> recipes) =>
        (File, Drawings, Recipes) = (file, drawings, recipes);

    public string File { get; }

    /// <summary>The drawings that share this sheet, as named in its "for" line; none when it belongs to the drawing beside it.</summary>
    public string[] Drawings { get; }

    internal List<MotionRecipe> Recipes { get; }

    /// <exception cref="MotionException">The text has a fault.</exception>
    public static MotionSheet Read(string file, string text) => new MotionReader(file).Read(text);

    /// <summary>A motion that a drawing can never play as the later sheet has it, because this one comes first; or none.</summary>
    public string? FindHidden(MotionSheet later) => later.Recipes.SelectMany(recipe => recipe.Names).FirstOrDefault(name =>
        Recipes.Exists(own => own.Names.Contains(name) && own.Like != name && own.Needs.Count + own.Avoids.Count == 0));

    /// <summary>Finds tracks for parts that none of the drawings has.</summary>
    /// <param name="drawings">The ids of the parts of every drawing that this sheet is for.</param>
    /// <exception cref="MotionException">A part isn't there.</exception>
    public void CheckParts(IReadOnlyCollection<string[]> drawings)
    {
        var known = drawings.SelectMany(ids => ids).Concat(PuppetData.RootIds).Distinct().ToArray();
        foreach (var line in Recipes.SelectMany(recipe => recipe.Lines))
            foreach (string target in line.Targets)
                if (!known.Any(id => PartPattern.Matches(target, id))
                    && line.Choices?.Any(choice => known.Contains($"{target}-{choice}")) != true)
                    throw new MotionException(
                        File, line.Number, $"there is no part \"{target}\"; the drawing has {string.Join(", ", known)}");
    }
}
