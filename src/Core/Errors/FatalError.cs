namespace Noxa;

public static class FatalError
{
    public static IFatalError CreateForPlatform() => new AlertFatalError();
}
