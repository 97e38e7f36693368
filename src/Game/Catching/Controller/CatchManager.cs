using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Catching;

/// <summary>
/// Runs a catch: from the countdown over the shooting to its one end, which is reported and leads back to the map whatever happens. Steps,
/// shots, bombs, the power meter, the creature's attacks and the camera stand in the other files.
/// </summary>
public sealed partial class CatchManager : OutcomeScene<CatchManager, CatchManager.StepType>
{
    private const float NoTime = -1;
    private const int ReservedEffects = 4;

    /// <summary>Width for height of an upright picture.</summary>
    private const float UprightShape = 9f / 16;

    private static readonly LogCat Log = new("Catch");

    private readonly Node initialCreaturePos;
    private readonly CatchHand hand;
    private readonly UpdateController timeController;
    private readonly HpBar3D? barPrefab;
    private readonly DissolveMeshFx? catchedFxPrefab;
    private readonly DissolveMeshFx? disappearedFxPrefab;
    private readonly AudioClip? soundSuccess;
    private readonly AudioClip? soundFailed;

    /// <summary>Of the screen's width, for a weak point of the usual size.</summary>
    private readonly float targetWidthPercent = 15;

    /// <summary>How long the player's last hits make the next weak point smaller.</summary>
    private readonly float targetSizeCheckTimeSec = 10;

    [NotCopied]
    private CatchableCreature? targetCreature;

    [NotCopied]
    private MultiObjectPool fxPool;

    [NotCopied]
    private HpBar3D? bar;

    private MagicObjectType magicObjectType;
    private MagicElementsType magicType = MagicElementsType.Air;
    private CreatureRarityData? rarityData;

    public CatchManager()
        : base(Log)
    {
    }

    public event Action<MagicElementsType>? OnMagicTypeChanged;

    public enum StepType
    {
        NotInit = 0,
        Startup = 1,
        Catch = 2,
        Win = 3,
        Failed = 4,
    }

    public CatchDesc? Desc { get; private set; }

    public CreatureParams? CreatureParameters => Desc?.Parameters;

    public string CreatureName => CreatureParameters?.Data.LocName ?? "";

    public CreatureRarityType CreatureRarity => CreatureParameters!.Data.Rarity;

    public CatchParameters CatchParameters { get; private set; }

    /// <summary>What is left of the creature's strength.</summary>
    public int HpValue { get; private set; }

    public int HpMaxValue => Desc!.cType == CatchType.PowerMeter ? RarityData?.PowerMeterCreatureHitPoints ?? 0 : CreatureParameters!.Catching.creatureLife;

    public float CatchTotalTime { get; private set; }

    /// <summary>Seconds left.</summary>
    public float CatchTimer { get; private set; }

    /// <summary>The creature shows weak points in this kind of catch.</summary>
    public bool TargetsEnabled { get; private set; }

    public RangeF CrosshairDeviationTime { get; private set; } = new(0.5f, 1.5f);

    /// <summary>In units of the interface a second.</summary>
    public RangeF CrosshairDeviationChangeSpeed { get; private set; } = new(30f, 80);

    public float CrosshairRestoreTimeSec { get; private set; } = 0.5f;

    /// <summary>What the wand shoots.</summary>
    public MagicElementsType MagicType
    {
        get => magicType;
        set
        {
            if (magicType == value)
                return;
            magicType = value;
            StopLightning();
            OnMagicTypeChanged.TellEach(value);
        }
    }

    public Vector3 TargetCreaturePos => targetCreature.OrNone()?.View.Node.Position ?? Vector3.Zero;

    public bool HandIsAnimated => hand.IsAnimating;

    /// <summary>The scene was opened on its own: nothing is reported.</summary>
    public bool DebugMode => GameManager.S is not { StartedFromInit: true };

    /// <summary>The first catch of all knows no elements.</summary>
    public bool ComplexControlsEnabled => !(TutorialManager.TutorialActive && TutorialManager.IsFirstCatch);

    /// <summary>A share of the picture's width; a broad one shows creatures no larger than an upright one of its height.</summary>
    public float BaseTargetWidthPixels => targetWidthPercent * 0.01f * (Engine.Screen.IsBroad ? Engine.Screen.Height * UprightShape : Engine.Screen.Width);

    protected override StepType LostStep => StepType.Failed;

    private CreatureRarityData? RarityData => rarityData ??= StaticData.S.CreatureRarities.GetValueOrDefault(CreatureRarity);

    private static ClientProfileController Profile => Client.S.Profile;

    public void Play(CatchDesc desc)
    {
        Desc = desc;
        CatchParameters = GlobalSettings.S.CatchParameters;
        fxPool = new MultiObjectPool(new SceneObject("fxPool", Node));
        hand.Create();
        PrepareBombs();
        PrepareType(desc);
        UpdateLightningView();
        HpValue = HpMaxValue;
        Log.Log(FormattableString.Invariant($"Catch time set to {CatchTimer} s by distance = {desc.Distance}"));
        SpawnCreature(desc.Parameters!);
        camRoot.LocalPosition = new Vector3(0, desc.Parameters!.View.catchCameraHeight, 0);
        bar = barPrefab?.Instantiate(Node);
        UpdateHpBar();
        additionalDamage = (int)MathF.Ceiling(Profile.CalcAdditionalDamage());
        CatchWindow.S.InitCreatureHPBar();
        SoundManager.S?.PlayMusic(SoundManager.Music.Catching);
        CurrentStep = StepType.Startup;
    }

    /// <summary>An arrow over the creature.</summary>
    public void ShowTutorialMarker(bool v) => bar?.SetTutorialVisible(v);

    public void Cheat_Win()
    {
        HpValue = 0;
        CurrentStep = StepType.Win;
    }

    public void Cheat_Lose() => CatchTimer = 0;

    protected override void OnCreate()
    {
        base.OnCreate();
        CullingMask = mainCamera.Mask;
        UpdateMainCamera();
        Engine.Stage.ColorLayers = ~Layers.Mask(Layers.Arena);
    }

    protected override void OnDestroy()
    {
        GreyWorld.End();
        base.OnDestroy();
    }

    protected override bool IsFinal(StepType step) => step is StepType.Win or StepType.Failed;

    /// <summary>The creature did not wait.</summary>
    protected override void OnPlayerWasAway()
    {
        if (!TutorialManager.TutorialActive)
            base.OnPlayerWasAway();
    }

    /// <summary>What the player holds, how long he has, and what he will see.</summary>
    private void PrepareType(CatchDesc desc)
    {
        TargetsEnabled = !desc.cType.IsExorcism() && desc.cType != CatchType.PowerMeter;
        switch (desc.cType)
        {
            case CatchType.Exorcism or CatchType.ExorcismGlobalEvent:
                magicType = MagicElementsType.None;
                CatchTotalTime = CatchParameters.CalcExorcismTimeSec(Profile.CalcExorcismTimeBonus());
                Take(MagicObjectType.ExorcismAmulet, (exorcismFx, MagicElementsType.None));
                break;
            case CatchType.PowerMeter:
                CatchTotalTime = desc.AdditionalSeconds + CatchParameters.CalcPowerMeterCatchTimeSec(desc.Distance, Profile.CalcAdditionalCatchingTime());
                Take(MagicObjectType.MagicWand, (airFx, MagicElementsType.Air));
                break;
            case CatchType.Auto:
                Log.LogError($"Wrong catching type {desc.cType}");
                break;
            case CatchType.Default or CatchType.RescuedCharacter or CatchType.Mission or CatchType.Tutorial or CatchType.PointOfInterestCapture:
                CatchTotalTime = desc.AdditionalSeconds + CatchParameters.CalcCatchTimeSec(desc.Distance, Profile.CalcAdditionalCatchingTime());
                Take(MagicObjectType.MagicWand, (airFx, MagicElementsType.Air), (waterFx, MagicElementsType.Water), (fireFx, MagicElementsType.Fire));
                break;
            default:
                Log.LogError($"Unknown catching type {desc.cType}");
                break;
        }

        CatchTimer = CatchTotalTime;
    }

    private void Take(MagicObjectType type, params ReadOnlySpan<(MagicFx Fx, MagicElementsType Element)> beams)
    {
        magicObjectType = type;
        hand.Init(type);
        foreach (var (fx, element) in beams)
        {
            fx.CreateFx(hand, CatchTargetingPlane.S.EndOfLightning, element);
            foreach (var effect in new[] { fx.hitFxPrefab, fx.collFxPrefab })
            {
                if (effect != null)
                    fxPool.Reserve(effect.Owner, ReservedEffects);
            }
        }
    }

    private void SpawnCreature(CreatureParams species)
    {
        var view = GlobalSettings.S.SpawnCreature(species, null, species.View.catchScale)!;
        view.AlignAs(initialCreaturePos);
        targetCreature = view.GetOrAddComponent<CatchableCreature>();
        targetCreature.Init(Vector3.Zero, species, timeController);
        view.OnFxHit += TargetCreature_OnFxHit;
        targetCreature.TargetsEnabled = TargetsEnabled;
    }
}
