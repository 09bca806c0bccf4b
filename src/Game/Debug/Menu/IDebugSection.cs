namespace Noxa;

/// <summary>A tool that brings its own controls. It stands on the column that holds them.</summary>
public interface IDebugSection
{
    Node[] Furnish();
}
