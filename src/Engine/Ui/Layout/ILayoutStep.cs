namespace Noxa.Engine;

/// <summary>A component that sizes or places rectangles. Outer ones take their turn before inner ones.</summary>
internal interface ILayoutStep
{
    void Arrange();
}
