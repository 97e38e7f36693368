using OrvikClient.App;
using OrvikClient.Helpers;

namespace OrvikClient.Battle;

/// <summary>The interface of a battle. A scene that was opened on its own lets a developer choose who fights.</summary>
public sealed class BattleUIRoot : Singleton<BattleUIRoot>
{
    private readonly BattleWindowDebug? debug;

    protected override void OnCreate()
    {
        base.OnCreate();
        debug?.Owner.SetActive(GameManager.S is { StartedFromInit: false });
    }
}
