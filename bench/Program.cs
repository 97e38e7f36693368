using System.Globalization;
using Bench.Lives;

if (args is ["lives", .. var numbers])
    LivesTable.Print(days: Number(0, 60), seed: Number(1, 1));
else
    BenchmarkDotNet.Running.BenchmarkSwitcher.FromAssembly(System.Reflection.Assembly.GetExecutingAssembly()).Run(args);

int Number(int i, int usual) => numbers.Length > i ? int.Parse(numbers[i], CultureInfo.InvariantCulture) : usual;
