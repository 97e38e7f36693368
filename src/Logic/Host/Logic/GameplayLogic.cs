using RuvAzor.Data;

namespace RuvAzor.Host;

public sealed class GameplayLogic : IGameplayLogic, ILogicConditionCtx
{
    public int PlayerSessionCount => ServerProfile.S.Base.SessionsCount;

    public int PlayerLevel => ServerProfile.S.Progress.Level;

    public long UtcNowTicks => GameplayTime.UtcTicks;

    public GameDataInfo RemoteGameData => StaticData.S.RemoteGameData;
}
