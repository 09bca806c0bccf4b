namespace Noxa;

/// <summary>For components of which a run needs exactly one, whichever scenes bring another.</summary>
internal static class SingleInstance
{
    /// <summary>The first one takes the slot and outlives its scene; a later one removes its own object and gets false.</summary>
    public static bool Claim<T>(this T component, ref T? slot) where T : Component
    {
        if (slot.IsAlive() && !ReferenceEquals(slot, component))
        {
            component.SceneObject.Destroy();
            return false;
        }
        slot = component;
        // Only this object stays: the screen around it goes with its scene.
        component.Transform.SetParent(null, keepWorldPlace: false);
        component.SceneObject.KeepAcrossScenes();
        return true;
    }

    /// <summary>Who takes over when the holder of a slot goes: any other that runs, or none.</summary>
    public static T? FindRunning<T>() where T : Component
    {
        var running = World.Current.Track<T>();
        for (int i = 0; i < running.Count; i++)
            if (running[i].IsAlive()) return running[i];
        return null;
    }
}
