using LibCore.Running;
using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Figures;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>
/// The player on the map: the person he has chosen, or a glove before he has. He glides after the device's position or walks to where the player
/// taps, and tells everybody where he is.
/// </summary>
public sealed partial class CharacterViewController : Singleton<CharacterViewController>
{
    private const string commonGlovePrefabName = "GloveDefault";

    private static readonly LogCat Log = new("Character");
    private static readonly PerGame<Action?> Reinitialized = new(() => null);

    private readonly Node characterRef;
    private readonly MapRadarView radarView;

    private MagicGloveItemData? currentGlove;
    private VisualizationType? visualType;
    private bool rotationEnabled;

    /// <summary>A controller has begun; it may be a new one.</summary>
    public static event Action OnReinitialized
    {
        add => Reinitialized.Value += value;
        remove => Reinitialized.Value -= value;
    }

    /// <summary>Every new place of the player, in the scene.</summary>
    public event Action<Vector3>? OnPositionUpdated;

    public enum VisualizationType
    {
        Character = 0,
        Hand = 1,
    }

    /// <summary>None while the glove is shown.</summary>
    public CharacterView? CharacterView { get; private set; }

    /// <summary>Turns to where the player goes.</summary>
    public Node CharacterRef => characterRef;

    public VisualizationType DefaultCharacterMode { get; } = VisualizationType.Hand;

    /// <summary>On the ground.</summary>
    public Vector3 CurrentPosition => Node.LocalPosition with { Y = 0 };

    public Coordinates? TargetCoordinates { get; set; }

    /// <summary>Takes effect with <see cref="UpdateVisibility"/>.</summary>
    public bool IsVisible { get; set; } = true;

    /// <summary>Shows the player as who he is now.</summary>
    public void CreateCharacter()
    {
        if (MapEnvironmentController.S is { } rig)
            characterRef.Rotation = Rotation.Look(rig.MainCamera.Node.Forward with { Y = 0 });
        if (TutorialManager.TutorialActive)
            Node.LocalPosition = Vector3.Zero;
        targetPosition = Node.LocalPosition;
        characterRef.DestroyAllChildren();
        CharacterView = null;
        if (ClientProfile.S.Base.CharacterDataRef is not { } chosen)
        {
            visualType = VisualizationType.Hand;
            UpdateHandView(force: true);
            return;
        }

        CharacterView = Spawn(chosen, characterRef);
        visualType = VisualizationType.Character;
        UpdateRotationMode();
        UpdateVisibility();
    }

    public void SetVisible(bool v)
    {
        IsVisible = v;
        if (!v)
            DisableMoving(resetPosition: false);
        UpdateVisibility();
    }

    /// <summary>Who stood beside something goes back to his place.</summary>
    public void UpdateVisibility()
    {
        characterRef.LocalPosition = Vector3.Zero;
        radarView.SetRadarVisible(IsVisible);
        characterRef.Owner.SetActive(IsVisible);
    }

    public void SetFxRingViewVisible(bool visible) => radarView.SetFxRingViewVisible(visible);

    /// <returns>Seconds that the spell takes.</returns>
    public float CastSpell(bool withFx)
    {
        if (CharacterView is not { } view)
            return 0;
        DoEndMovement();
        return view.StartCastAnimation(withFx);
    }

    /// <summary>The model of another player.</summary>
    public CharacterView? SpawnDuelist(long characterDataRef, Node? parent, float scale)
    {
        var view = Spawn(characterDataRef, parent);
        view?.Node.SetLocalScale(scale);
        return view;
    }

    /// <summary>The figure stands elsewhere in the scene until the next <see cref="UpdateVisibility"/>. The player has gone nowhere.</summary>
    public void DoLocalInstantMovementAndRotation(Vector3 position, Vector3? creaturePos, bool showCharacter)
    {
        characterRef.Position = position;
        if (creaturePos is { } creature && showCharacter)
            characterRef.LookAt(creature with { Y = characterRef.Position.Y });
        characterRef.Owner.SetActive(showCharacter);
    }

    protected override void OnStart()
    {
        if (MapLocationController.S is { } location)
        {
            location.OnAfterLocationChanged += S_OnAfterLocationChanged;
            location.OnMapLayerChanged += S_OnMapLayerChanged;
            location.OnGPSPermissionChanged += S_OnGPSPermissionChanged;
        }

        Client.S.GameEvents.OnProfileUpdated += S_OnProfileUpdated;
        movementTargetView?.Owner.SetActive(false);
        movementTargetViewStoneWorld?.Owner.SetActive(false);
        CreateCharacter();
        canMoving = true;
        if (!TutorialManager.TutorialActive)
            S_OnAfterLocationChanged(MapLocationController.S?.CurrentLocation, MovementType.Instant);
        UpdateAllPositions(CurrentPosition);
        UpdateCurrentMovementParams();
        Reinitialized.Value?.Invoke();
    }

    protected override void OnDestroy()
    {
        if (MapLocationController.S is { } location)
        {
            location.OnAfterLocationChanged -= S_OnAfterLocationChanged;
            location.OnMapLayerChanged -= S_OnMapLayerChanged;
            location.OnGPSPermissionChanged -= S_OnGPSPermissionChanged;
        }

        if (Client.S is { } client)
        {
            client.GameEvents.OnProfileUpdated -= S_OnProfileUpdated;
            client.Profile.UnpauseAllResourceRestore();
        }

        base.OnDestroy();
    }

    private static CharacterView? Spawn(long characterDataRef, Node? parent)
    {
        if (StaticData.S.Characters.GetValueOrDefault(characterDataRef) is not { } data || GlobalSettings.S.LoadCharacterView(data.PrefabName) is not { } template)
        {
            Log.LogError($"Failed to get character prefab for data id {characterDataRef}!");
            return null;
        }

        var view = template.Instantiate(parent);
        view.ResetPRS();
        view.Owner.SetActive(true);
        view.SetVisibleMagicWand(true);
        return view;
    }

    private void UpdateHandView(bool force)
    {
        if (visualType != VisualizationType.Hand)
            return;
        var item = ClientProfile.S.Items.FindInEffect(ConsumableItemType.MagicGlove, GameplayTime.UtcTicks);
        var data = StaticData.S.ConsumableItems.FirstOrDefault(item);
        var glove = data.ActiveInCurrentWorld() ? data!.Get<MagicGloveItemData>() : null;
        if (!force && glove == currentGlove)
            return;
        currentGlove = glove;
        characterRef.DestroyAllChildren();
        if (GlobalSettings.S.LoadMapGlove(glove?.PrefabName is { Length: > 0 } name ? name : commonGlovePrefabName) is not { } template)
            return;
        var hand = new SceneObject("hand", characterRef);
        hand.AddComponent<CompassDirection>();
        var worn = template.Instantiate(hand.Node);
        worn.ResetPRS();
        worn.AddComponent<FloatingGlove>();
        worn.SetActive(true);
        UpdateRotationMode();
    }

    /// <summary>A glove that follows the device turns by itself; everybody else looks where he goes.</summary>
    private void UpdateRotationMode()
    {
        rotationEnabled = visualType != VisualizationType.Hand || MapLocationController.S?.IsGPSLocationMode != true;
        foreach (var turning in characterRef.Owner.GetComponentsInChildren<ICharacterRotation>())
            turning.ExternalRotationEnabled = rotationEnabled;
    }

    private void S_OnMapLayerChanged(MapLayerType mapLayer) => UpdateRotationMode();

    private void S_OnProfileUpdated(ProfileUpdateFlags flags)
    {
        if (flags.HasFlag(ProfileUpdateFlags.Items))
            UpdateHandView(force: false);
        if (!flags.HasFlag(ProfileUpdateFlags.Progress) || ClientProfile.S.GetResource(ResourceType.StoneEnergy) != 0)
            return;
        DisableMoving(resetPosition: false);
        canMoving = true;
    }
}
