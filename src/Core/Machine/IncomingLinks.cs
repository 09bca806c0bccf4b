using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace Noxa;

/// <summary>
/// Links with which the player has opened the game. Anybody can write one: they are text to be searched, and never followed.
/// </summary>
public sealed class IncomingLinks
{
    public const string Scheme = "quillmere:";

    /// <summary>Says no more than that the player wants to see the game.</summary>
    public const string Bare = Scheme + "//";

    private readonly ConcurrentQueue<string> waiting = new();

    public string? LaunchUrl { get; init; }

    /// <summary>The link that has led to the installation, as the installer tells it.</summary>
    public string? InstallUrl { get; init; }

    /// <summary>A link was opened while the game runs. From any thread.</summary>
    public void Add(string url) => waiting.Enqueue(url);

    public bool TryTake([NotNullWhen(true)] out string? url) => waiting.TryDequeue(out url);
}
