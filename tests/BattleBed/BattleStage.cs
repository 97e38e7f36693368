using OrvikClient.Data;

namespace BattleBed;

/// <summary>All that battles need which nobody watches. The game data is loaded before.</summary>
public sealed class BattleStage : IDisposable
{
    private readonly Engine engine = new(new Resources(Path.Combine(AppContext.BaseDirectory, "resources")), new Preferences());

    public BattleStage() => engine.Resources.Load<SceneObject>("GlobalSettings")!.Instantiate();

    public static BattleParameters Rules => GlobalSettings.S.BattleParameters;

    public void Dispose() => engine.Dispose();
}
