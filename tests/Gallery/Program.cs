/*
 * Turns the command line into one of three runs: it lists the known names, opens one in a window,
 * or saves pictures into a folder. Arguments are sorted into options, names and folder, and all
 * names are checked before anything is drawn. For pictures, names with "@" and those of Company go
 * to their classes as a group, "+" and "%" names go one by one to Teammates and Festivities, and
 * the rest are drawn here as exhibits. The exit code is 2 for an unknown name.
 */
using Noxa;
using Noxa.Engine;
using Noxa.Gallery;

// Opens any scene, popup or template of the game by its name: in a window, or as a picture.
const string Help = """
    usage: dotnet run --project tests/Gallery --            lists all names
                                                 NAME       opens it in a window
                                                 NAME… OUT/ saves pictures into a folder
                                                 @NAME OUT/ a popup in the running game; also won=30 (levels)  gold=5
                                                 +NAME OUT/ a screen among friends, in the sandbox
                                                 %NAME OUT/ a screen of an event, in the sandbox; wait=1,2 takes several, owl=1 explains
      options: scale=2 (pixels for a unit)  size=1920x1080 (a window of that shape)  wait=1.5 (seconds before the picture)  lang=de
    """;

// A result other than null is the exit code and ends the program here.
if (Usage.Answer(Help, args) is { } told) return told;
// Splits at the first "=" only, so a value may contain more of them. Giving the same option twice
// makes ToDictionary throw.
var options = args.Where(arg => arg.Contains('=')).Select(arg => arg.Split('=', 2)).ToDictionary(pair => pair[0], pair => pair[1]);
// A name is whatever has no "=" and does not end in "/"; the slash alone marks the folder, so it
// cannot be left out.
var names = args.Where(arg => !arg.Contains('=') && !arg.EndsWith('/')).ToArray();
string? folder = args.FirstOrDefault(arg => arg.EndsWith('/'));
float Number(string option, float otherwise) =>
    options.TryGetValue(option, out string? value) ? float.Parse(value, System.Globalization.CultureInfo.InvariantCulture) : otherwise;

Logger.Sink = (level, text, about) =>
{
    if (level >= Logger.Level.Warning) ConsoleLog.Write(level, text, about);
};
// Runs before the list of known names is put together, so that registered exhibits are in it.
Exhibits.Register();
string[] known = [.. Exhibits.Names, .. Occasions.Names, .. Company.Names, .. Teammates.Names, .. Festivities.Names];
if (names.Length == 0 && folder is null)
{
    foreach (string name in known) Console.WriteLine(name);
    return 0;
}
// A folder without names means all exhibits, but none of the popups or sandbox screens.
if (names.Length == 0) names = [.. Exhibits.Names];
// Checks the whole list first, so a mistyped last name is reported before any picture is made.
foreach (string name in names)
    if (!known.Contains(name))
    {
        Console.Error.WriteLine($"Nothing is named {name}.\n{Help}");
        return 2;
    }

string language = options.GetValueOrDefault("lang", "en");
// Without a folder only the first name is opened; further ones are ignored.
if (folder is null)
{
    using var window = new WindowHost(names[0]);
    Exhibits.PrepareRun(language);
    Exhibits.Show(names[0]);
    window.Run();
    return 0;
}
// Does nothing if the folder exists. The size below must have two parts around an "x": 1920x1080
// gives (1920, 1080), while 1920 alone gives null, as if the option were missing.
Directory.CreateDirectory(folder);
(int Width, int Height)? size = options.GetValueOrDefault("size")?.Split('x') is [var width, var height]
    ? (int.Parse(width), int.Parse(height))
    : null;
string PictureOf(string name) => Path.Combine(folder, name.TrimStart('@', '+', '%') + ".png");
string[] occasions = [.. names.Where(name => name[0] == '@')], company = [.. names.Where(Company.Names.Contains)];
if (occasions.Length > 0) Occasions.SavePictures(occasions, PictureOf, language, Number("wait", 1.5f), size, options);
if (company.Length > 0)
    Company.SavePictures(company, PictureOf, language, Number("wait", 1.5f), size, options.GetValueOrDefault("click"));
// Except works on sets, so a name given twice is drawn once.
foreach (string name in names.Except(occasions).Except(company))
{
    if (name[0] is '+' or '%')
    {
        if (name[0] == '%') Festivities.SavePictures(name, PictureOf(name), size, options);
        else Teammates.SavePicture(name, PictureOf(name), language, Number("wait", 1.5f), size, options.GetValueOrDefault("click"));
        Console.WriteLine(PictureOf(name));
        continue;
    }
    // Each exhibit gets a host of its own, disposed at the end of its round before the next is
    // made.
    using var host = new TestHost(draws: true, Number("scale", 1), pixels: size);
    Exhibits.PrepareRun(language);
    Exhibits.Show(name);
    host.Wait(Number("wait", 1.5f));
    // The click comes before the press, and "then" counts from after both.
    if (options.TryGetValue("click", out string? clicked)) host.Click(clicked);
    if (options.TryGetValue("press", out string? pressed)) host.PressOn(host.Find(pressed));
    host.Wait(Number("then", 0.1f));
    host.TakePicture().SavePng(PictureOf(name));
    Console.WriteLine(PictureOf(name));
}
return 0;
