if (args.Contains("--map-viewer"))
    return Desktop.Map.MapViewer.Run(args);
Console.WriteLine("The game has no window yet; ./test.sh runs what there is.");
return 0;
