using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace Noxa.Content;

/// <summary>Fingerprints what a baked file depends on: its sources, its settings and the code that makes it.</summary>
internal sealed class Recipe
{
    private static readonly Assembly Tool = typeof(Recipe).Assembly;

    private readonly byte[] code;

    /// <summary>The project embeds the tool's own sources, so that a change of code is seen in every working copy alike.</summary>
    public Recipe(string codeFolder)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var name in Tool.GetManifestResourceNames().Order(StringComparer.Ordinal))
        {
            if (!name.Replace('\\', '/').StartsWith($"code/{codeFolder}/")) continue;
            using var text = new MemoryStream();
            Tool.GetManifestResourceStream(name)!.CopyTo(text);
            hash.AppendData(text.ToArray());
        }
        code = hash.GetHashAndReset();
    }

    public string Key(BakeJob job)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(code);
        hash.AppendData(Encoding.UTF8.GetBytes($"{job.Output}\n{job.Settings}"));
        foreach (var input in job.Inputs) hash.AppendData(SHA256.HashData(File.ReadAllBytes(input)));
        return Convert.ToHexStringLower(hash.GetHashAndReset().AsSpan(0, 16));
    }
}
