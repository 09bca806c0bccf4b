namespace Noxa.Engine;

/// <summary>The sheets that a drawing's motions are looked up in: its own first, then those for everybody.</summary>
public sealed class MotionBook(params MotionSheet[] sheets)
{
    private const int DeepestLikeness = 8;

    internal string[] NamesFor(PuppetData puppet) =>
        [.. Recipes.Where(recipe => recipe.Fits(puppet)).SelectMany(recipe => recipe.Names).Distinct()];

    /// <summary>A motion with a number, such as "gather3", is the one without it unless somebody wrote more.</summary>
    internal Motion? Make(string name, PuppetData puppet)
    {
        string plain = name.TrimEnd('0', '1', '2', '3', '4', '5', '6', '7', '8', '9');
        string written = plain.Length > 0 && Find(name, puppet, after: null) is null ? plain : name;
        if (Find(written, puppet, after: null) is not { } recipe) return null;
        var motion = new MotionFitter(puppet).Fit(name, Ancestry(recipe, written, puppet));
        motion.IsGeneral = sheets[^1].Recipes.Contains(recipe) && recipe.Needs.TrueForAll(any => any is ["fixed"]);
        return motion;
    }

    private IEnumerable<MotionRecipe> Recipes => sheets.SelectMany(sheet => sheet.Recipes);

    /// <summary>A motion that is like another of its own name means the one after it.</summary>
    private MotionRecipe? Find(string name, PuppetData puppet, MotionRecipe? after)
    {
        bool found = after is null;
        foreach (var recipe in Recipes)
        {
            if (found && recipe.Names.Contains(name) && recipe.Fits(puppet)) return recipe;
            found |= recipe == after;
        }
        return null;
    }

    /// <summary>The recipe and those that it is like, the oldest last.</summary>
    private List<MotionRecipe> Ancestry(MotionRecipe recipe, string name, PuppetData puppet)
    {
        List<MotionRecipe> line = [recipe];
        while (line[^1].Like is { } like && line.Count < DeepestLikeness && Find(like, puppet, like == name ? line[^1] : null) is { } older)
        {
            line.Add(older);
            name = like;
        }
        return line;
    }
}
