using System.Reflection;
using RuvAzor.Data;

namespace DataModelTests.Root;

/// <summary>Shows a root's tables the way the owner of the loaded static data does.</summary>
public class GameDataView : DispatchProxy
{
    private FullClientData data = new();

    public static IGameData Of(FullClientData data)
    {
        var view = Create<IGameData, GameDataView>();
        ((GameDataView)view).data = data;
        return view;
    }

    protected override object? Invoke(MethodInfo? targetMethod, object?[]? args) =>
        typeof(FullClientData).GetMethod(targetMethod!.Name)!.Invoke(data, args);
}
