using LibCore.Running;
using RuvAzor.Data;
using RuvAzor.Rules;

namespace RuvAzor.Host;

public sealed partial class ServerProfile
{
    /// <summary>Makes a stored profile the live one.</summary>
    public void InitProfile(ProfileFullInfo data, ServerProfileController controller)
    {
        Set(data);
        new ProfileMigrations(this, controller).Apply(data.BuildVersion);
        RepairLoaded(controller);
    }

    /// <summary>Replaces the live profile by a brand-new one.</summary>
    public void CreateProfile(ServerProfileController controller)
    {
        Log.Log("New profile created");
        long id = DrawPlayerId();
        Set(new ProfileFullInfo
        {
            ServerPlayerId = RemoteServerPlayedId,
            Base = new ProfileBase
            {
                PlayerId = id,
                Nickname = Server.S.SystemData.GenerateNickname(id),
                AccountType = PlayerAccountType.User,
            },
            Progress = new ProfileProgress { Level = 1 },
            Tutorial = new ProfileTutorial { TutorialStep = TutorialStep.NotStarted },
            Collection = new ProfileCollection { BattleTeam = new long[3] },
            Items = new ProfileItems(),
            Shop = new ProfileShop(),
            Arena = new ProfileArena { ChaosDungeonTeam = new long[3] },
        });
        HasUnsavedChanges = true;
        ProfileSerialization.BeginAnew();
        FillNew(controller);
    }

    /// <summary>
    /// What the features put right in every loaded profile, in this order. Each says whether it changed something; one that fails must not cost the player
    /// his profile.
    /// </summary>
    private void RepairLoaded(ServerProfileController controller)
    {
        Func<bool>[] repairs =
        [
            () => TimesAhead.BringBack(this),
            () => controller.UpdateProfileCampaigns(verifyData: true),
            ServerProfileController.UpdateCreaturesBasicAbilities,
            ServerProfileController.ConvertMagicCrystalsToStoneEnergy,
            ServerProfileController.ResetIncubationTimeSpendSeconds,
            controller.EndIncubationTimes,
        ];
        foreach (var repair in repairs)
            Log.Try(() => HasUnsavedChanges |= repair());
    }

    /// <summary>What the features give a new player, in this order.</summary>
    private void FillNew(ServerProfileController controller)
    {
        controller.ApplyBaseLevelRewards();
        controller.UpdateProfileCampaigns(verifyData: true);
    }

    private void Set(ProfileFullInfo data)
    {
        if (data.Base != null)
        {
            Base = data.Base;
            if (!Enums.IsDefined(Base.AccountType))
                Base.AccountType = PlayerAccountType.User;
        }

        Progress = data.Progress ?? Progress;
        Tutorial = data.Tutorial ?? Tutorial;
        Collection = data.Collection ?? Collection;
        Items = data.Items ?? Items;
        Shop = data.Shop ?? Shop;
        Arena = data.Arena ?? Arena;
        Quests = data.Quests ?? new ProfileQuests();
        Contracts = data.Contracts ?? new ProfileContracts();
        Campaign = data.Campaign ?? new ProfileCampaign();
    }

    /// <summary>Neither 0, which marks a corrupt profile, nor the id of the profile it replaces.</summary>
    private long DrawPlayerId()
    {
        var random = MainThread.Current.Luck.NewRandom();
        int id;
        do
            id = random.Next();
        while (id == 0 || id == Id);
        return id;
    }
}
