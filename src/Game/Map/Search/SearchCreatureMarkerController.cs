using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>While the player looks for a creature, footprints run out from him towards it.</summary>
public sealed class SearchCreatureMarkerController : Singleton<SearchCreatureMarkerController>
{
    private const int ReservedFootprints = 30;

    /// <summary>Nearer than so much beyond the first footprint, the creature can be seen.</summary>
    private readonly int distanceToCreatureM = 50;

    /// <summary>The trail ends so much before the creature.</summary>
    private readonly int withoutReachingCreatureDist = 3;

    /// <summary>The trail begins so far within the player's reach: farther on, houses hide it.</summary>
    private readonly int footprintStartDeltaPosition;

    private readonly Node rotationRoot;
    private readonly SearchCreatureFootprint footprintPrefab;

    [NotCopied]
    private MultiObjectPool fxPool;

    [NotCopied]
    private SceneObject footprintsRoot;

    /// <summary>For each step of the trail the seconds until it shows again.</summary>
    private float[] spawnTime = [];

    private Vector3 targetPosition;
    private bool isEnabled;
    private float startDistance;

    /// <summary>A step fades when it is almost time for it again, so that there is always a trail.</summary>
    private FootprintParameters footprintParameters { get; } = new() { visibleTime = 3.5f };

    public void Show(Vector3 target)
    {
        targetPosition = target;
        rotationRoot.Owner.SetActive(true);
        ResetAnimation();
        CharacterViewController.S?.SetFxRingViewVisible(true);
        isEnabled = true;
    }

    public void Hide()
    {
        isEnabled = false;
        ResetAnimation();
        rotationRoot.Owner.SetActive(false);
        CharacterViewController.S?.SetFxRingViewVisible(false);
        MapPlaceManager.S?.SetCreatureForSearch(null);
        WindowManager.S?.GetWindow<MainWindow>()?.SearchCreature.StopSearchCreatureTimer();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        footprintsRoot = new SceneObject("footprintsRoot", rotationRoot);
        fxPool = new MultiObjectPool(new SceneObject("poolRoot", Node));
        fxPool.Reserve(footprintPrefab, ReservedFootprints);
        UpdateDistances();
        float trail = StaticData.S.Settings.MaxVisibleDistance - startDistance;
        spawnTime = new float[(int)Math.Max(0, MathF.Ceiling(trail / footprintParameters.stepDistance.Z))];
        rotationRoot.Owner.SetActive(false);
        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
    }

    protected override void OnUpdate()
    {
        if (!isEnabled)
            return;
        targetPosition = MapPlaceManager.S?.CurrentCreatureForSearch?.WorldPosition ?? targetPosition;
        float distance = Node.ToLocalPoint(targetPosition).Length() - withoutReachingCreatureDist;
        if (distance <= startDistance + distanceToCreatureM)
        {
            Hide();
            return;
        }

        rotationRoot.LookAt(targetPosition);
        for (int i = 0; i < spawnTime.Length; i++)
        {
            spawnTime[i] -= Frame.Delta;
            if (spawnTime[i] > 0)
                continue;
            spawnTime[i] = footprintParameters.respawnTimeSec;
            ShowFootprint(i, distance);
        }
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Client.S?.GameEvents.OnProfileUpdated -= GameEvents_OnProfileUpdated;
    }

    private void ShowFootprint(int step, float distance)
    {
        var way = footprintParameters.stepDistance;
        float place = startDistance + way.Z * step;
        if (place >= distance || fxPool.LockObj(footprintPrefab) is not { } footprint)
            return;
        footprint.Node.SetParent(footprintsRoot.Node, keepWorld: false);
        footprint.Node.LocalPosition = new Vector3(step % 2 == 0 ? way.X : -way.X, 0, place);
        footprint.Play(footprintParameters, fxPool);
    }

    private void ResetAnimation()
    {
        for (int i = 0; i < spawnTime.Length; i++)
            spawnTime[i] = footprintParameters.nextDelaySec * i;
        while (footprintsRoot.Node.Children.Count > 0)
            fxPool.UnlockObj(footprintsRoot.Node.Children[0].Owner);
    }

    private void UpdateDistances() => startDistance = Client.S.Profile.CalcCatchingDistance() - footprintStartDeltaPosition;

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if (changes.HasFlag(ProfileUpdateFlags.Progress))
            UpdateDistances();
    }

    public sealed class FootprintParameters
    {
        public float respawnTimeSec { get; set; } = 6;

        /// <summary>Each step comes so much later than the one before.</summary>
        public float nextDelaySec { get; set; } = 0.2f;

        /// <summary>To the side, and ahead.</summary>
        public Vector3 stepDistance { get; set; } = new(2, 0, 20);

        public float appearanceTime { get; set; } = 1;

        public float visibleTime { get; set; } = 1;

        public float disappearanceTime { get; set; } = 1;

        public Ease twinType { get; set; } = Ease.InOutCubic;
    }
}
