/*
 * Picks a table or a load run by the first argument and leaves all other arguments to
 * BenchmarkDotNet. The numbers after the name go by position and have defaults; only the lobby run
 * chooses its own exit code.
 */
using System.Globalization;
using Bench;
using Bench.Battles;
using Bench.Lives;
using Bench.Lobby;

string[] numbers = [.. args.Skip(1)];
if (args is ["lives", ..])
    LivesTable.Print(days: Number(0, 60), seed: Number(1, 1));
else if (args is ["battles", ..])
    BattlesTable.Print(count: Number(0, 1000), seed: Number(1, 1));
else if (args is ["lobby", ..])
    return await LobbyLoad.PrintAsync(players: Number(0, 10000), minutes: Number(1, 2), addresses: [.. args.Skip(3)]);
else if (args is ["ranking", ..])
    await RankingLoad.PrintAsync(players: Number(0, 1000000));
else if (args is ["frames", ..])
    FramesTable.Print(seconds: Number(0, 120));
else if (args is ["start", var program, ..])
    StartTable.Print(program, times: Number(1, 5));
else
    BenchmarkDotNet.Running.BenchmarkSwitcher.FromAssembly(System.Reflection.Assembly.GetExecutingAssembly()).Run(args);
return 0;

// Parses only the position asked for, so the program's path after "start" is never taken for a
// number.
int Number(int i, int usual) => numbers.Length > i ? int.Parse(numbers[i], CultureInfo.InvariantCulture) : usual;
