using OrvikClient.Helpers;
using OrvikClient.Map;
using RuvAzor.Data;

namespace OrvikClient.Figures;

/// <content>Its life on the map: it keeps to its place at the player's side, and digs while the player stands.</content>
public sealed partial class PetView
{
    /// <summary>How far beyond the place where it has dug the find lies.</summary>
    private const float FindDistance = 8;

    private readonly float distanceToPointGround = 3;
    private readonly float distanceToPointStoneWorld = 0.25f;

    /// <summary>It runs on the ground and floats in the stone world.</summary>
    private readonly Dictionary<MapLayerType, PetMovementData> petMovementDataDictionary = new()
    {
        [MapLayerType.Ground] = new(TimeLerping: 0.6f, SpeedTimeRatio: 1, TimeLerpingFactorDigMove: 1.5f, TimeLerpingFactorAfterDigMove: 0.45f),
        [MapLayerType.StoneWorld] = new(TimeLerping: 0.5f, SpeedTimeRatio: 0.8f, TimeLerpingFactorDigMove: 1.8f, TimeLerpingFactorAfterDigMove: 0.4f),
    };

    private float timer;
    private float diggingCoolDown;
    private Vector3 itemSpawnPos;

    /// <summary>Where it is going.</summary>
    public Vector3 GetTargetPos { get; private set; }

    private static bool IsInStoneWorld => MapLocationController.S?.MapLayer == MapLayerType.StoneWorld;

    /// <summary>Its place at the player's side; in the stone world it flies.</summary>
    public Vector3 GetWorldPoint() => (IsInStoneWorld ? characterView!.StoneWorldPetPoint : characterView!.GroundPetPoint).Position;

    /// <summary>So near to its place it stands.</summary>
    public float GetDistancePoint() => IsInStoneWorld ? distanceToPointStoneWorld : distanceToPointGround;

    /// <summary>How it moves in the world where the player is.</summary>
    public PetMovementData GetMovementTime() => petMovementDataDictionary[IsInStoneWorld ? MapLayerType.StoneWorld : MapLayerType.Ground];

    public void SetDigCoolDown()
    {
        if (petData is { DigCoolDownSec: var pause } && !animator.GetBool(PetStates.IsBorns))
            diggingCoolDown = RandomExtensions.RandomFloat(pause.min, pause.max);
    }

    public void PlayDigSound() => CreatureView.PlaySound(digSounds);

    /// <summary>The dig is over: was there something?</summary>
    public void SpawnDiggedItem()
    {
        bool isFound = petData != null && RandomExtensions.RandomPercent() <= petData.Probability;
        animator.SetBool(PetStates.IsWarning, isFound);
        if (!isFound)
            return;
        CreatureView.PlaySound(foundSounds);
        if (MapPlaceManager.S?.SpawnCurrentFakeClickableItem(itemSpawnPos + Node.Forward * FindDistance) is { } item)
            PetViewController.DigItems.Add(item);
    }

    protected override void OnUpdate()
    {
        if (InitType != PetInitType.GlobalMap || !characterView.IsAlive() || MapPlaceManager.S is not { } map)
            return;
        bool isDigging = animator.GetBool(PetStates.IsDigging);
        if (!isDigging)
        {
            GetTargetPos = GetWorldPoint();
            if (petData != null && PetViewController.DigItems.Count < petData.DigItemsLimit && !map.HasSelection && !characterView.IsWalking)
                WaitForDig(map);
        }

        bool isAway = Vector3.Distance(Node.Position, GetTargetPos) > GetDistancePoint();
        if (isAway)
            timer = 0;
        SetWalk(isAway);
    }

    private void WaitForDig(MapPlaceManager map)
    {
        timer += Frame.Delta;
        if (timer < diggingCoolDown)
            return;
        timer = 0;
        SetDigCoolDown();
        animator.SetBool(PetStates.IsDigging, true);
        SetPetHintVisible(true);
        GetTargetPos = itemSpawnPos = map.GetNewClickableItemFirstPos(MapPlaceManager.PlayerPos, petData!.DigRadius);
    }
}
