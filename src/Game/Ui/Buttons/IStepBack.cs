namespace Noxa;

/// <summary>May have something open or in hand that the back key takes back before it leads out of the screen.</summary>
public interface IStepBack
{
    /// <returns>Whether there was anything.</returns>
    bool StepBack();
}
