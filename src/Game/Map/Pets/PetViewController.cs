using System.Collections;
using LibCore.Running;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MapUI;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>Shows the player's pet at his side.</summary>
public sealed class PetViewController : Component
{
    private const float StartPause = 0.5f;

    private static readonly PerGame<List<FakeClickableItemMapView>> Found = new(() => []);

    private PetView? petView;
    private MapPetHint? petHint;

    /// <summary>What pets have dug up and nobody has taken yet.</summary>
    public static List<FakeClickableItemMapView> DigItems => Found.Value;

    protected override void OnStart()
    {
        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
        StartRoutine(CreateLater());

        IEnumerator CreateLater()
        {
            yield return Wait.Seconds(StartPause);
            CreatePet();
        }
    }

    protected override void OnUpdate()
    {
        DigItems.RemoveAll(static x => !x.IsAlive());
        if (!petView.IsAlive() || MapPlaceManager.S is not { } map || petView.Owner.ActiveSelf != map.HasSelection)
            return;
        petView.Owner.SetActive(!map.HasSelection);
        if (map.HasSelection)
            return;
        petView.Node.Position = petView.GetWorldPoint();
        petView.SetIdle();
    }

    protected override void OnDestroy() => Client.S?.GameEvents.OnProfileUpdated -= GameEvents_OnProfileUpdated;

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if (changes.HasFlag(ProfileUpdateFlags.Base))
            CreatePet();
    }

    private void CreatePet()
    {
        if (ClientProfile.S.Base.PetId is not { } id || StaticData.S.GetPetData(id) is not { } data
            || CharacterViewController.S is not { CharacterView: { } character })
            return;
        if (petView.IsAlive() && petView.PetId != id)
            petView.Owner.Destroy();
        if (!petView.IsAlive())
            petView = GlobalSettings.S.SpawnPet(data);
        if (!petView.IsAlive())
            return;
        petView.Init(character, id, PetView.PetInitType.GlobalMap);
        petView.SetIdle();
        if (MapItemsHintManager.S is not { } hints)
            return;
        petHint ??= hints.CreatePetHint();
        petHint?.Init(petView.Node);
        petHint?.SetVisible(false);
        petView.MapPetHint = petHint;
    }
}
