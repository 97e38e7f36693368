namespace LibCore.Serialization;

/// <summary>A record of the binary format. It has a public default constructor; <see cref="Read"/> fills a new instance.</summary>
public interface IFastSerializable
{
    void Write(BinaryWriter s);

    void Read(BinaryReader s);
}

/// <summary>A record written with the type GUID of its class, so that a reader finds out which one it is.</summary>
public interface IAbstractSerializable : IFastSerializable;
