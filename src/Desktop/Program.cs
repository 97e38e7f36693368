using Desktop;
using Desktop.Map;

if (args.Contains("--map-viewer"))
    return MapViewer.Run(args);
try
{
    return DesktopGame.Play(StartOptions.Parse(args));
}
catch (Exception ex) when (ex is StartException or ArgumentException)
{
    Console.Error.WriteLine(ex.Message);
    if (ex is ArgumentException)
        Console.Error.WriteLine(StartOptions.Help);
    return 1;
}
