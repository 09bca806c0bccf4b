using Noxa.Switcher;
using static Noxa.Switcher.ChainElement;

namespace Noxa.LevelEditor;

/// <summary>Draws chains, a link with each cell that a stroke enters. A stroke that begins on an end of a chain makes it longer.</summary>
public sealed class ChainEditor
{
    private const int FirstParameter = 2;

    private List<PresetElement>? currentChain;
    private bool extendsHead;

    /// <summary>A stroke that has left its chain, past another one, waits until it is back beside it.</summary>
    public bool Reaches(Position p) =>
        currentChain is not { Count: > 0 } chain || Position.Difference(chain[extendsHead ? 0 : ^1].Position, p) == 1;

    /// <returns>False for a cell that holds a link already.</returns>
    public bool DragChain(Preset levelPreset, Position p, ElementType type)
    {
        if (currentChain is null && !StartChain(levelPreset, p)) return false;
        if (FindChain(levelPreset, p) is not null) return false;
        var chain = currentChain!;
        if (!Reaches(p)) return true;
        int parameter = chain.Count > 0 ? chain[0].AdditionalParam : FirstParameter;
        chain.Insert(extendsHead ? 0 : chain.Count, new PresetChain(ChainLayout.Up, ChainType.Head, p, type, ElementColor.None, 0));
        Join(chain, parameter);
        return true;
    }

    public void EndChain() => currentChain = null;

    /// <summary>A chain gets shorter from its ends only.</summary>
    public static void TruncateChain(Preset levelPreset, Position p)
    {
        if (FindChain(levelPreset, p) is not { } chain || IsMiddleLink(levelPreset, p)) return;
        int parameter = chain[0].AdditionalParam;
        chain.RemoveAll(link => link.Position == p);
        if (chain.Count == 0) levelPreset.Chains.Remove(chain);
        else Join(chain, parameter);
    }

    public static bool IsMiddleLink(Preset levelPreset, Position p) =>
        FindChain(levelPreset, p) is { } chain && chain[0].Position != p && chain[^1].Position != p;

    private bool StartChain(Preset levelPreset, Position p)
    {
        if (IsMiddleLink(levelPreset, p)) return false;
        currentChain = FindChain(levelPreset, p);
        extendsHead = currentChain?[0].Position == p;
        if (currentChain is null) levelPreset.Chains.Add(currentChain = []);
        return true;
    }

    private static List<PresetElement>? FindChain(Preset levelPreset, Position p) =>
        levelPreset.Chains.Find(chain => chain.Exists(link => link.Position == p));

    /// <summary>Gives each link the part and layout of its place; the parameter goes with the head.</summary>
    private static void Join(List<PresetElement> chain, int parameter)
    {
        var path = chain.ConvertAll(link => link.Position);
        for (int i = 0; i < chain.Count; i++)
        {
            var link = (PresetChain)chain[i];
            (link.Chain, link.AdditionalParam) = (ChainLayoutHelper.GetPart(chain.Count, i), i == 0 ? parameter : 0);
            if (chain.Count > 1) link.Layout = ChainLayoutHelper.GetLink(path, i);
        }
    }
}
