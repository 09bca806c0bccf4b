namespace Noxa.Content;

/// <summary>Bakes one kind of content, such as pictures or sounds.</summary>
public interface IContentStep
{
    /// <summary>Its folder in the output, in lower case.</summary>
    string Name { get; }

    /// <summary>The folder of this tool whose code makes it: when that code changes, everything is baked anew.</summary>
    string CodeFolder { get; }

    /// <summary>All files to bake. Cheap: it only looks at which sources exist.</summary>
    IEnumerable<BakeJob> FindJobs();

    /// <summary>Faults in the sources that baking would not notice, each with the file, the place and the remedy.</summary>
    IEnumerable<string> Check();

    /// <summary>What does no harm, but may have been forgotten.</summary>
    IEnumerable<string> Remarks() => [];
}
