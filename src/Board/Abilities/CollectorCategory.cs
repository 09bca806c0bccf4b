namespace Noxa.Switcher;

/// <summary>The first thing by which collectors are ordered when they are served.</summary>
public enum CollectorCategory
{
    NotSet = 0,
    SimpleCollector = 1,
    CartCollector = 2,
    BarrelCollector = 3,
    SafeCollector = 4,
    TVCollector = 10,
}
