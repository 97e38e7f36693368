namespace RuvAzor.Data;

/// <summary>A static record that names a visual template of the client.</summary>
public interface IPrefabSettingsRef
{
    long DataId { get; }

    string PrefabName { get; }
}
