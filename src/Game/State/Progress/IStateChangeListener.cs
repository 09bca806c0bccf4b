namespace Noxa;

/// <summary>Hears of every save of the progress.</summary>
public interface IStateChangeListener
{
    void OnStateChanged();
}
