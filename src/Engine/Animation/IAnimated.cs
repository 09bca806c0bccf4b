/*
 * Lets AnimationClock advance whatever is animated.
 */
namespace Noxa.Engine;

internal interface IAnimated
{
    /// <summary>
    /// The clock skips frames of zero seconds and logs exceptions.
    /// </summary>
    void Step(float seconds);
}
