using System.Reflection;

namespace LibCore.Serialization.Members;

/// <summary>A property of a class, reached through delegates.</summary>
internal sealed class PropertyMember<TOwner, T>(PropertyInfo property, ValueSerializer<T> serializer) : IMember
    where TOwner : class
{
    private readonly Func<TOwner, T> get = property.GetMethod!.CreateDelegate<Func<TOwner, T>>();
    private readonly Action<TOwner, T> set = property.SetMethod!.CreateDelegate<Action<TOwner, T>>();

    public string Name => property.Name;

    public void Write(object owner, BinaryWriter writer) => serializer.Write(get((TOwner)owner), writer);

    public void Read(object owner, BinaryReader reader) => set((TOwner)owner, serializer.Read(reader));
}
