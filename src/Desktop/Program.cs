using Desktop;

StartTrouble.FindConsole();
if (args.Contains("--help") || args.Contains("--version"))
{
    Console.WriteLine(args.Contains("--help") ? StartOptions.Help : StartOptions.ReadVersion());
    return 0;
}

StartOptions options;
try
{
    options = StartOptions.Parse(args);
}
catch (ArgumentException ex)
{
    Console.Error.WriteLine($"{ex.Message}\n{StartOptions.Help}");
    return 1;
}

try
{
    if (!SecondStart.ShowFirst(options.DataFolder))
        return DesktopGame.Play(options);
    Console.Error.WriteLine(GameFolder.TellInUse(options.DataFolder));
    return 1;
}
catch (StartException ex)
{
    Console.Error.WriteLine(ex.Message);
    StartTrouble.Show(ex.Message);
    return 1;
}
