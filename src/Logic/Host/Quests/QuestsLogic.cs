using LibCore.Running;
using RuvAzor.Data;
using RuvAzor.Utils;

namespace RuvAzor.Host;

/// <summary>The daily quests: hands them out, counts what the player does, and pays. The caller applies and announces.</summary>
public sealed partial class QuestsLogic(IGameplayLogic gameplayLogic)
{
    private const int MinPlayerLevel = 3;

    private static readonly LogCat Log = new("Server");

    private readonly Random random = MainThread.Current.Luck.NewRandom();

    private static ProfileQuests Profile => ServerProfile.S.Quests;

    /// <summary>Starts the day when it is due, and fills the free places of every world.</summary>
    public ProfileUpdateFlags TryGiveOutNewQuests()
    {
        if (ServerProfile.S.Progress.Level < MinPlayerLevel)
            return ProfileUpdateFlags.None;

        bool hasChanged = Profile.Quests.RemoveAll(x => StaticData.S.Quests.Find(x.DataRef) is not { AvailableToPlayer: true }) > 0;
        if (IsNewPeriod())
        {
            StartPeriod();
            hasChanged = true;
        }

        foreach (var layer in Enums.Values<MapLayerType>())
            hasChanged |= FillPlaces(layer);
        return hasChanged ? ProfileUpdateFlags.Quests : ProfileUpdateFlags.None;
    }

    /// <summary>Takes the reward of a completed quest; the quest's place goes to a new one.</summary>
    public CompleteQuestRes TryCompleteQuest(long dataId)
    {
        if (Profile.Completed().FirstOrDefault(x => x.DataRef == dataId) is not { } quest)
        {
            Log.LogError($"Quest with Id#{dataId} wasn't found or not completed!");
            return new CompleteQuestRes();
        }

        quest.State = QuestState.Rewarded;
        int before = Profile.GetAvailableQuestsAmount(quest.MapWorld);
        TryGiveOutNewQuests();
        int after = Profile.GetAvailableQuestsAmount(quest.MapWorld);
        return new CompleteQuestRes
        {
            IsSuccess = true,
            LastGeneratingTimeUTC = Profile.LastGeneratingTimeUTC,
            AvailableQuestsAmount = Profile.AvailableQuestsAmount,
            Quests = [.. Profile.VisibleToPlayer()],
            Rewards = new RewardList(RewardSourceType.QuestCompleted, quest.Reward!),
            IsQuestsLimitReached = after < before && after == 0,
        };
    }

    private static bool IsNewPeriod()
    {
        if (Profile.LastGeneratingTimeUTC <= 0)
            return true;
        var last = new DateTime(Profile.LastGeneratingTimeUTC, DateTimeKind.Utc);
        return (GameplayTime.UtcNow.Date - last.Date).Days >= StaticData.S.Settings.QuestsUpdatePeriodInDays;
    }

    /// <summary>Completed quests wait for their player; the others are over.</summary>
    private static void StartPeriod()
    {
        Profile.LastGeneratingTimeUTC = GameplayTime.UtcTicks;
        foreach (var layer in Enums.Values<MapLayerType>())
            Profile.SetAvailableQuestsAmount(layer, StaticData.S.MapLayers.GetValueOrDefault(layer)?.QuestsMaxAmountPerDay ?? 0);
        Profile.Quests.RemoveAll(x => x.State != QuestState.Completed);
    }

    private bool FillPlaces(MapLayerType layer)
    {
        int available = Profile.GetAvailableQuestsAmount(layer);
        if (available < 1)
            return false;

        bool hasChanged = false;
        int free = StaticData.S.Settings.QuestsMaxAmount - Profile.VisibleToPlayer(layer).Count();
        for (; free < 0; free++)
            hasChanged = Profile.Quests.Remove(Profile.VisibleToPlayer(layer).First());
        if (free == 0)
            return hasChanged;

        var candidates = FindCandidates(layer);
        hasChanged |= Profile.Quests.RemoveAll(x => x.State == QuestState.Rewarded) > 0;
        candidates.Shuffle(random);
        foreach (var quest in candidates.SelectNotNull(CreateQuest).Take(Math.Min(free, available)))
        {
            Profile.Quests.Add(quest);
            Profile.SetAvailableQuestsAmount(layer, --available);
            hasChanged = true;
        }

        return hasChanged;
    }

    /// <summary>One of each kind that the world doesn't have yet.</summary>
    private List<QuestItemData> FindCandidates(MapLayerType layer)
    {
        int level = ServerProfile.S.Progress.Level;
        var taken = Profile.Quests.Where(x => x.MapWorld == layer).Select(x => x.QuestType).ToHashSet();
        var ctx = new QuestGeneratedParametersCtx(random);
        return
        [
            .. StaticData.S.Quests.Available()
                .Where(x => x.MapWorld == layer && x.Levels.IsInRange(level) && !taken.Contains(x.QuestType) && x.QuestData.CanBeGivenOut(ctx))
                .DistinctBy(x => x.QuestType),
        ];
    }

    /// <summary>Null when there is nothing to earn.</summary>
    private QuestItemInfo? CreateQuest(QuestItemData data)
    {
        var rewards = new List<RewardInfo>(8);
        gameplayLogic.GenerateRewards(data.Rewards, random, rewards);
        if (rewards.Count == 0)
        {
            Log.LogError($"Reward data wasn't found for QuestItemData #{data.DataId} with type {data.QuestType}");
            return null;
        }

        return new QuestItemInfo
        {
            DataRef = data.DataId,
            State = QuestState.Active,
            QuestType = data.QuestType,
            MapWorld = data.MapWorld,
            QuestParameters = data.QuestData.GenerateParameters(new QuestGeneratedParametersCtx(random)),
            Reward = rewards[0],
        };
    }
}
