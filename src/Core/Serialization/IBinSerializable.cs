namespace LibCore.Serialization;

/// <summary>Marks a root that <see cref="Serializer"/> writes and copies member by member.</summary>
public interface IBinSerializable;
