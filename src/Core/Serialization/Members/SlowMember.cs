using System.Reflection;

namespace LibCore.Serialization.Members;

/// <summary>A member that no delegate reaches.</summary>
internal sealed class SlowMember<T>(MemberInfo member, ValueSerializer<T> serializer) : IMember
{
    public string Name => member.Name;

    public void Write(object owner, BinaryWriter writer) =>
        serializer.Write((T)(member is FieldInfo field ? field.GetValue(owner) : ((PropertyInfo)member).GetValue(owner))!, writer);

    public void Read(object owner, BinaryReader reader)
    {
        var value = serializer.Read(reader);
        if (member is FieldInfo field)
            field.SetValue(owner, value);
        else
            ((PropertyInfo)member).SetValue(owner, value);
    }
}
