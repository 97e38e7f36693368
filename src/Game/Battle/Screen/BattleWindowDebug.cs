using System.Globalization;
using Newtonsoft.Json;
using OrvikClient.Data;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Battle;

/// <summary>
/// For developers: when the scene was opened on its own, any three creatures fight any three. What was chosen is remembered.
/// </summary>
public sealed class BattleWindowDebug : Component
{
    private const string Key = "BattleWindowDebug";
    private const int TeamSize = 3;

    /// <summary>Each holds three slots with the fields "ID" and "Level".</summary>
    private readonly SceneObject player;
    private readonly SceneObject enemy;
    private readonly Text lbPower;

    [NotCopied]
    private WindowData data = new();

    [NotCopied]
    private Slot[] slots = [];

    private bool isReady;

    public void OnButtonClick()
    {
        Owner.SetActive(false);
        var desc = CreateDesc();
        Engine.Preferences.Set(Key, JsonConvert.SerializeObject(data));
        BattleManager.S.Play(desc);
    }

    protected override void OnStart()
    {
        data = Load(Engine.Preferences.GetString(Key)) ?? new WindowData();
        slots = [.. player.Node.Children.Concat(enemy.Node.Children).Select(static x => new Slot(x.Owner))];
        for (int i = 0; i < slots.Length; i++)
            (slots[i].Id.Value, slots[i].Level.Value) = ($"{data.id[i]}", $"{data.level[i]}");
        lbPower.Value = "";
    }

    protected override void OnUpdate()
    {
        // The scene is there before the game data.
        isReady = isReady || (ClientProfile.S != null && StaticData.S is { IsLoaded: true });
        if (isReady)
            UpdatePower();
    }

    private static WindowData? Load(string json)
    {
        try
        {
            return JsonConvert.DeserializeObject<WindowData>(json) is { id.Length: 2 * TeamSize, level.Length: 2 * TeamSize } read ? read : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private void UpdatePower()
    {
        var desc = CreateDesc();
        var (mine, theirs) = (desc.PlayerBattlePower, desc.EnemyBattlePower);
        var rules = GlobalSettings.S.BattleParameters;
        bool hasBoth = mine != 0 && theirs != 0;
        float rate = hasBoth ? rules.GetBattlePowerK(mine, theirs) : 0;
        int deltaWin = hasBoth ? rules.GetRatingDelta(mine, theirs, true) : 0, deltaLose = hasBoth ? rules.GetRatingDelta(mine, theirs, false) : 0;
        lbPower.Value = string.Create(
            CultureInfo.InvariantCulture,
            $"playerPower={mine:0} enemyPower={theirs:0}\nrate={rate:0.000} deltaWin={deltaWin} deltaLose={deltaLose}");
    }

    private BattleDesc CreateDesc()
    {
        BattleCreatureDesc[] mine = GetTeam(0), theirs = GetTeam(TeamSize);
        long somebody = StaticData.S.Characters.Keys.Min();
        return new BattleDesc
        {
            BattleType = BattleType.Debug,
            PlayerLevel = ClientProfile.S.Progress.Level,
            PlayerName = ClientProfile.S.Base.Nickname,
            PlayerCharacterId = ClientProfile.S.Base.CharacterDataRef ?? somebody,
            PlayerBattlePower = mine.Sum(static x => x.CurrentBattlePower),
            PlayerCreatures = mine,
            EnemyCharacterId = somebody,
            EnemyLevel = theirs.Max(static x => (int?)x.Level) ?? 1,
            EnemyName = DataProtection.Encrypt("Enemy Bot"),
            EnemyBattlePower = theirs.Sum(static x => x.CurrentBattlePower),
            EnemyCreatures = theirs,
        };
    }

    private BattleCreatureDesc[] GetTeam(int first) => [.. Enumerable.Range(first, TeamSize).Select(GetCreature).OfType<BattleCreatureDesc>()];

    /// <summary>None for a number that no species has. What is no number at all leaves the last one.</summary>
    private BattleCreatureDesc? GetCreature(int slot)
    {
        if (long.TryParse(slots[slot].Id.Value, CultureInfo.InvariantCulture, out long id))
            data.id[slot] = id;
        if (int.TryParse(slots[slot].Level.Value, CultureInfo.InvariantCulture, out int level))
            data.level[slot] = level;
        if (!StaticData.S.Creatures.TryGetValue(data.id[slot], out var species))
            return null;
        data.level[slot] = Math.Clamp(data.level[slot], 1, species.BattlePower.Length);
        const int own = BattleCreatureExtensions.AtCreatureLevel;
        return species.ToBattleDesc(data.level[slot], stars: 0, own, own, own);
    }

    private sealed class WindowData
    {
        public long[] id { get; set; } = [1, 2, 3, 4, 5, 6];

        public int[] level { get; set; } = [1, 1, 1, 1, 1, 1];
    }

    private sealed class Slot(SceneObject place)
    {
        public TextField Id { get; } = Find(place, "ID");

        public TextField Level { get; } = Find(place, "Level");

        private static TextField Find(SceneObject place, string name) => place.Node.Children.First(x => x.Owner.Name == name).Owner.GetComponent<TextField>()!;
    }
}
