namespace Noxa;

/// <summary>Names the build that runs.</summary>
public sealed class BuildInfo : Component
{
    private const string VersionResource = "version";

    public static BuildInfo? instance;

    /// <summary>Which build of the asset bundles belongs to this program: copies that an older one has made don't count.</summary>
    public string BuildRevision = "";

    [NotCopied]
    public string AppVersion { get; private set; } = "";

    [NotCopied]
    public string BuildString { get; private set; } = "";

    public string FullBuildString => BuildString;

    protected override void Awake()
    {
        if (!this.Claim(ref instance)) return;
        (AppVersion, BuildRevision) = (Machine.Application.Version, Machine.Application.Revision);
        BuildString = Machine.Texts.Read(VersionResource)?.Trim() ?? "";
    }
}
