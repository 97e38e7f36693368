namespace RuvAzor.Data;

/// <summary>A static record that can be in play or not.</summary>
public interface IGameDataItem
{
    long DataId { get; }

    bool AvailableToPlayer { get; }
}
