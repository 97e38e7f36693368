using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using RuvAzor.Host;

namespace OrvikClient.Battle;

/// <content>Who stands behind the two teams.</content>
public sealed partial class BattleWindow
{
    private readonly SceneObject pPlayer;
    private readonly SceneObject pEnemy;
    private readonly CharacterAvatarAndLevel characterAvatarAndLevelPlayer;
    private readonly CharacterAvatarAndLevel characterAvatarAndLevelEnemy;
    private readonly Text lbPlayerName;
    private readonly Text lbPlayerBattlePower;
    private readonly Text lbEnemyName;
    private readonly Text lbEnemyBattlePower;

    public void Init(BattleDesc desc)
    {
        lbPlayerName.Value = FormatUtils.Plain(desc.PlayerName ?? "");
        ShowPower(lbPlayerBattlePower, desc.PlayerBattlePower);
        ShowAvatar(characterAvatarAndLevelPlayer, desc.PlayerCharacterId, desc.PlayerLevel);
        pPlayer.SetActive(true);
        btExit.SetActive(false);
        pEnemy.SetActive(desc is { EnemyLevel: >= 1, EnemyBattlePower: > 0 });
        var leader = desc.FindLeader();
        lbEnemyName.Value = DataProtection.Decrypt(desc.EnemyName) is { Length: > 0 } name ? FormatUtils.Plain(name) : leader?.LocName ?? "";
        ShowPower(lbEnemyBattlePower, desc.EnemyBattlePower);
        ShowAvatar(characterAvatarAndLevelEnemy, desc.EnemyCharacterId, desc.EnemyLevel);
        if (desc.EnemyCharacterId <= 0 && leader != null)
            characterAvatarAndLevelEnemy.SetCreatureAvatar(GlobalSettings.S.LoadParameters(leader)?.View.avatarImage);
    }

    private static void ShowPower(Text label, float power) => label.Value = $"{power:0}";

    private static void ShowAvatar(CharacterAvatarAndLevel avatar, long person, int level)
    {
        avatar.SetAvatar(person > 0 ? person : null);
        avatar.SetLevel($"{level}");
        avatar.ProgressbarFillAmount(0);
    }
}
