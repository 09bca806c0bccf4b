using System.Collections;

namespace Noxa;

/// <summary>What a won level sends to the plate of the next feature.</summary>
public abstract class ProgressAnimatedObject : Component
{
    /// <summary>What it does at the level's pin before it sets off.</summary>
    public abstract IEnumerator Play();
}
