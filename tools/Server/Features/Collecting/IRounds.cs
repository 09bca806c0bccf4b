namespace Noxa.Server;

/// <summary>Rounds of different things take turns, unless a control call brings one in between.</summary>
internal interface IRounds
{
    bool IsRunning(Account account);
}
