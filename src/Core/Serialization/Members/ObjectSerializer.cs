using System.Runtime.CompilerServices;

namespace LibCore.Serialization.Members;

/// <summary>An object: the GUID of its exact class, all zero for none, then its members.</summary>
internal sealed class ObjectSerializer<T>(ClassSerializers classes) : ValueSerializer<T?>
{
    public override void Write(T? value, BinaryWriter writer)
    {
        if (value == null)
        {
            writer.Write(Guid.Empty);
            return;
        }

        RuntimeHelpers.EnsureSufficientExecutionStack();
        var entry = classes.Find(value.GetType());
        writer.Write(entry.Guid);
        entry.Write(value, writer);
    }

    public override T? Read(BinaryReader reader)
    {
        var guid = reader.ReadGuid();
        if (guid == Guid.Empty)
            return default;
        RuntimeHelpers.EnsureSufficientExecutionStack();
        return (T)classes.Find(guid).Read(reader);
    }
}
