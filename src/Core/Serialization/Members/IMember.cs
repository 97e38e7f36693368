namespace LibCore.Serialization.Members;

/// <summary>One member of a class on its way out of an object or into one.</summary>
internal interface IMember
{
    string Name { get; }

    void Write(object owner, BinaryWriter writer);

    void Read(object owner, BinaryReader reader);
}
