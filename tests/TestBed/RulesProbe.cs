using System.Reflection;
using RuvAzor.Rules;

namespace TestBed;

/// <summary>Stands between a client and the rules, keeps what is asked, and lets operations fail.</summary>
public class RulesProbe : DispatchProxy
{
    private ILocalServerConnection? rules;

    public List<(string Operation, object?[] Arguments)> Calls { get; } = [];

    /// <summary>The names of the operations that fail.</summary>
    public HashSet<string> Failing { get; } = [];

    public static RulesProbe Create(ILocalServerConnection rules)
    {
        var probe = (RulesProbe)(object)Create<ILocalServerConnection, RulesProbe>();
        probe.rules = rules;
        return probe;
    }

    /// <summary>The message of the last call.</summary>
    public T Last<T>() => Calls.SelectMany(x => x.Arguments).OfType<T>().Last();

    protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
    {
        Calls.Add((targetMethod!.Name, args ?? []));
        if (Failing.Contains(targetMethod.Name))
            throw new InvalidOperationException($"{targetMethod.Name} fails");
        return targetMethod.Invoke(rules, BindingFlags.DoNotWrapExceptions, null, args, null);
    }
}
