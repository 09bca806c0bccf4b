using Noxa;
using Noxa.Assets;
using Noxa.Desktop;
using Noxa.Engine;

const string Title = "Quillmere Tales";
try
{
    if (SelfTest.IsWanted(args)) return SelfTest.Run(args);
    if (SpeedTest.IsWanted(args)) return SpeedTest.Run(args);
    DesktopMachine.Furnish(Title);
    _ = BoardWarmUp.Begin();
    using var host = new WindowHost(Title);
    host.Window.SetIcon(Drawing.Get(Pictures.Interface.AppIcon).ToPicture());
    Launcher.Begin();
    host.Run();
    return 0;
}
catch (Exception error) when (error is PlatformException or ContentException)
{
    // The player can do something about these: a plain message, no trace.
    Console.Error.WriteLine(error.Message);
    Window.ShowMessage(Title, error.Message);
    return 1;
}
