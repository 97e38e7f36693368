using System.Collections;
using System.Globalization;
using System.Reflection;
using LibCore.Serialization;
using RuvAzor.Data;

namespace TestBed;

/// <summary>Gives every member of a record a value of its own, down to the last nested record; but none to those that the binary form leaves out.</summary>
public sealed class RecordFiller(int round)
{
    private readonly HashSet<Type> open = [];
    private int count;

    public object Fill(Type type)
    {
        object record = Activator.CreateInstance(type)!;
        open.Add(type);
        foreach (var member in type.GetProperties())
        {
            if (member.SetMethod?.IsPublic == true && !member.IsDefined(typeof(BinIgnoreAttribute), inherit: true))
                member.SetValue(record, Make(member.PropertyType));
        }

        foreach (var field in type.GetFields(BindingFlags.Public | BindingFlags.Instance))
            field.SetValue(record, Make(field.FieldType));

        // Events build their conditions as soon as they are read; the other commands want an argument of the right kind.
        if (record is ConditionData condition)
            condition.Type = CommandType.And;
        open.Remove(type);
        return record;
    }

    /// <summary>Null for a record that would contain itself, and for a family without members.</summary>
    private object? Make(Type type)
    {
        int n = ++count;
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsEnum)
            return type.GetEnumValues().GetValue(n % type.GetEnumValues().Length);
        if (type.IsArray)
            return MakeArray(type.GetElementType()!);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return Activator.CreateInstance(type, MakeArray(type.GenericTypeArguments[0]));
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Dictionary<,>))
            return MakeDictionary(type);
        if (type.BaseType is { IsGenericType: true } list && list.GetGenericTypeDefinition() == typeof(PresetList<>))
            return Activator.CreateInstance(type, MakeArray(list.GenericTypeArguments[0]));
        if (!type.IsValueType && type != typeof(string))
            return MakeRecord(type);
        return type switch
        {
            _ when type == typeof(bool) => (n >> round & 1) == 1,
            _ when type == typeof(string) => $"text {n}",
            _ when type == typeof(Guid) => new Guid(n, 0, 0, new byte[8]),
            _ when type == typeof(DateTime) => new DateTime(n, DateTimeKind.Utc),
            _ when type == typeof(TimeSpan) => new TimeSpan(n),
            _ when type == typeof(Range) => new Range(n, n + 1),
            _ when type == typeof(RangeF) => new RangeF(n, n + 0.5f),
            _ when type == typeof(GlobalCoordinates) => new GlobalCoordinates(n % 90, n % 180),
            _ when type.IsPrimitive => Convert.ChangeType(n % 128, type, CultureInfo.InvariantCulture),
            _ when type.GetConstructor([typeof(string)]) != null => Activator.CreateInstance(type, $"Name{n}"),
            _ => Fill(type),
        };
    }

    private object? MakeRecord(Type type)
    {
        var concrete = type.IsAbstract ? Array.Find(type.Assembly.GetTypes(), x => !x.IsAbstract && x.IsAssignableTo(type)) : type;
        return concrete == null || open.Contains(concrete) ? null : Fill(concrete);
    }

    private Array MakeArray(Type itemType)
    {
        object?[] items = [.. new[] { Make(itemType), Make(itemType) }.Where(x => x != null)];
        var result = Array.CreateInstance(itemType, items.Length);
        items.CopyTo(result, 0);
        return result;
    }

    private IDictionary MakeDictionary(Type type)
    {
        var result = (IDictionary)Activator.CreateInstance(type)!;
        for (int i = 0; i < 2; i++)
            result[Make(type.GenericTypeArguments[0])!] = Make(type.GenericTypeArguments[1]);
        return result;
    }
}
