namespace Noxa;

/// <summary>A pooled view that knows under which key it goes back.</summary>
public interface IPoolable : IPooled
{
    ElementKey GetPoolKey();
}
