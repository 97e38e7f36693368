namespace RuvAzor.Data;

/// <summary>What a condition may ask about the player and the world.</summary>
public interface ILogicConditionCtx
{
    int PlayerSessionCount { get; }

    int PlayerLevel { get; }

    long UtcNowTicks { get; }

    GameDataInfo RemoteGameData { get; }
}
