using LibCore.Running;
using OrvikClient.Data;
using OrvikClient.Figures;
using OrvikClient.Logic;
using OrvikClient.MapUI;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>Shows the player's pet at his side, whichever pet and whichever character he chooses.</summary>
public sealed class PetViewController : Component
{
    /// <summary>Beside people.</summary>
    private const float PetSize = 0.75f;

    private static readonly PerGame<List<FakeClickableItemMapView>> Found = new(() => []);

    private PetView? petView;
    private CharacterView? petOwner;
    private MapPetHint? petHint;

    /// <summary>What pets have dug up and nobody has taken yet.</summary>
    public static List<FakeClickableItemMapView> DigItems => Found.Value;

    protected override void OnUpdate()
    {
        DigItems.RemoveAll(static x => !x.IsAlive());
        var character = CharacterViewController.S?.CharacterView.OrNone();
        if (character != null && ClientProfile.S.Base.PetId is { } id && (character != petOwner || petView?.PetId != id))
            CreatePet(character, id);
        if (!petView.IsAlive() || MapPlaceManager.S is not { } map || petView.Owner.ActiveSelf != map.HasSelection)
            return;

        // It goes when the player looks at something, and is back at his side afterwards.
        petView.Owner.SetActive(!map.HasSelection);
        if (map.HasSelection)
            return;
        petView.Node.Position = petView.GetWorldPoint();
        petView.SetIdle();
    }

    private void CreatePet(CharacterView character, long id)
    {
        petOwner = character;
        if (petView.IsAlive() && petView.PetId != id)
            petView.Owner.Destroy();
        if (!petView.IsAlive())
            petView = StaticData.S.GetPetData(id) is { } data ? GlobalSettings.S.SpawnPet(data) : null;
        if (!petView.IsAlive())
            return;
        petView.Node.LocalScale = character.Node.WorldScale * PetSize;
        petView.Init(character, id, PetView.PetInitType.GlobalMap);
        petView.SetIdle();
        petHint ??= MapItemsHintManager.S?.CreatePetHint();
        petHint?.Init(petView.Node);
        petHint?.SetVisible(false);
        petView.MapPetHint = petHint;
    }
}
