namespace Noxa.Switcher.View;

/// <summary>Tumbles out of the melon that was cut, and rocks on its rind.</summary>
[ViewOf(ElementType.WatermelonHalf)]
public sealed class WatermelonHalfView : MoverView;
