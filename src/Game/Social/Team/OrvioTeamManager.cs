namespace Noxa;

/// <summary>Holds the team of the run.</summary>
public sealed partial class OrvioTeamManager
{
    public static IOrvioTeamManager? instance;
}
