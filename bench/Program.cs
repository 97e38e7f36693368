using System.Globalization;
using Bench.Battles;
using Bench.Lives;

if (args is ["lives", .. var numbers])
    LivesTable.Print(days: Number(numbers, 0, 60), seed: Number(numbers, 1, 1));
else if (args is ["battles", .. var figures])
    BattlesTable.Print(count: Number(figures, 0, 1000), seed: Number(figures, 1, 1));
else
    BenchmarkDotNet.Running.BenchmarkSwitcher.FromAssembly(System.Reflection.Assembly.GetExecutingAssembly()).Run(args);

static int Number(string[] numbers, int i, int usual) => numbers.Length > i ? int.Parse(numbers[i], CultureInfo.InvariantCulture) : usual;
