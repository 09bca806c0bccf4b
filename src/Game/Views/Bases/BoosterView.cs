namespace Noxa.Switcher.View;

/// <summary>A booster that stands on the board.</summary>
public class BoosterView : AnimatedElementView
{
    /// <summary>It goes off.</summary>
    public virtual void OnBoosterActivation()
    {
    }
}
