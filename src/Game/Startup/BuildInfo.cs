namespace Noxa;

/// <summary>Names the build that runs.</summary>
public sealed class BuildInfo : Component
{
    private const string VersionResource = "version";

    public static BuildInfo? instance;

    /// <summary>Another one with each change of the program: it never reads copies of asset bundles that an older one has made.</summary>
    public string BuildRevision = typeof(BuildInfo).Module.ModuleVersionId.ToString("N");

    [NotCopied]
    public string AppVersion { get; private set; } = "";

    [NotCopied]
    public string BuildString { get; private set; } = "";

    public string FullBuildString => BuildString;

    protected override void Awake()
    {
        if (!this.Claim(ref instance)) return;
        AppVersion = Machine.Application.Version;
        BuildString = Machine.Texts.Read(VersionResource)?.Trim() ?? "";
    }
}
