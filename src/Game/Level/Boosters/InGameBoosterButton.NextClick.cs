namespace Noxa;

public partial class InGameBoosterButton
{
    /// <summary>Keeps an eager finger from using two boosters at once. Counts game time.</summary>
    public sealed class NextClick(float pause)
    {
        private const float DEFAULT_PAUSE = 1;

        private float clickPause = pause < 0 ? DEFAULT_PAUSE : pause;
        private double lastClickTime = double.MinValue;

        /// <summary>Whether the click counts.</summary>
        /// <param name="seconds">A pause for this click; 0 for the usual one.</param>
        /// <param name="store">Keeps that pause for the next clicks.</param>
        public bool Click(float seconds = 0, bool store = false)
        {
            if (seconds > 0 && store) clickPause = seconds;
            if (Time.Now <= lastClickTime + clickPause) return false;
            lastClickTime = Time.Now;
            return true;
        }
    }
}
