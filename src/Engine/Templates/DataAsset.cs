namespace Noxa.Engine;

/// <summary>Settings in an object of their own, made by a designer and shared; a copy takes the public fields only.</summary>
public abstract class DataAsset : EngineObject
{
    public static T Copy<T>(T template) where T : DataAsset
    {
        var copy = (T)Activator.CreateInstance(template.GetType())!;
        copy.Name = template.Name;
        Settings.Copy(template, copy);
        return copy;
    }
}
