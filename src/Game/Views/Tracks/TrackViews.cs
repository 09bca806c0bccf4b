/*
 * Binds three track element types to views that add nothing to ChainElementView.
 */
namespace Noxa.Switcher.View;

[ViewOf(ElementType.Rail)]
public sealed class RailView : ChainElementView;

[ViewOf(ElementType.Road)]
public sealed class RoadView : ChainElementView;

[ViewOf(ElementType.MarsRoad)]
public sealed class MarsRoadView : ChainElementView;
