namespace Noxa.Switcher;

internal enum NeedKind
{
    /// <summary>So many have to be collected.</summary>
    Food,

    /// <summary>All that there are have to be opened, and there must be one.</summary>
    Keys,

    /// <summary>One has to be there.</summary>
    Company,
}
