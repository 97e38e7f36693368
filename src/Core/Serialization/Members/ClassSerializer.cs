using System.Reflection;

namespace LibCore.Serialization.Members;

/// <summary>
/// One class that declares a type GUID: its members, properties before fields, the class's own before those of its bases;
/// or its hand-written form.
/// </summary>
internal sealed class ClassSerializer(Type type, Guid guid, ValueSerializers values)
{
    private ICustomSerializer? custom;
    private IMember[]? members;

    public Guid Guid { get; } = guid;

    public void UseCustom(ICustomSerializer serializer) => custom = serializer;

    public void Write(object value, BinaryWriter writer)
    {
        if (custom != null)
        {
            custom.Write(value, writer);
            return;
        }

        foreach (var member in members ??= FindMembers())
        {
            using var frame = new StackFrame(BinarySerializer.Path, member.Name);
            member.Write(value, writer);
        }
    }

    public object Read(BinaryReader reader)
    {
        if (custom != null)
            return custom.Read(reader);
        object result = Activator.CreateInstance(type)!;
        foreach (var member in members ??= FindMembers())
        {
            using var frame = new StackFrame(BinarySerializer.Path, member.Name);
            member.Read(result, reader);
        }

        return result;
    }

    private IMember[] FindMembers()
    {
        var properties = type.GetInstanceProperties(includeBaseClasses: true)
            .Where(x => x is { GetMethod.IsStatic: false, SetMethod: not null } && x.GetIndexParameters().Length == 0);
        var fields = type.GetInstanceFields(includeBaseClasses: true).Where(x => x.IsPublic);
        return properties.Concat<MemberInfo>(fields)
            .Where(x => !x.IsDefined(typeof(BinIgnoreAttribute)))
            .Select(Member)
            .ToArray();
    }

    private IMember Member(MemberInfo member)
    {
        using var frame = new StackFrame(BinarySerializer.Path, member.Name);

        // Delegates need a class; what is left are the rare public fields and members of structs.
        var (kind, valueType) = member is PropertyInfo property
            ? (type.IsValueType ? typeof(SlowMember<>) : typeof(PropertyMember<,>), property.PropertyType)
            : (typeof(SlowMember<>), ((FieldInfo)member).FieldType);
        var arguments = kind == typeof(SlowMember<>) ? new[] { valueType } : [type, valueType];
        return (IMember)Activator.CreateInstance(kind.MakeGenericType(arguments), member, values.Of(valueType))!;
    }
}
