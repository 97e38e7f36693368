using OrvikClient.App;
using OrvikClient.Helpers;
using OrvikClient.Map;
using OrvikClient.MapUI;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Figures;

/// <summary>
/// A pet, wherever one is shown. On the map it follows the player and now and then digs something up. What it does is a state of its
/// <see cref="StateMachine"/>; see <see cref="PetStates"/>.
/// </summary>
public sealed partial class PetView : Component
{
    /// <summary>The colour that a pet out of play fades to.</summary>
    private readonly Color fadeColor = new(0.5f, 0.5f, 0.5f);

    private readonly string[] attackSounds = [];
    private readonly string[] bornSounds = [];
    private readonly string[] digSounds = [];
    private readonly string[] foundSounds = [];

    [NotCopied]
    private StateMachine animator;

    private CharacterView? characterView;
    private PetData? petData;

    [NotCopied]
    private (Material Material, Color Color)[]? materialsWithColors;

    /// <summary>Where a pet is shown.</summary>
    public enum PetInitType
    {
        None = 0,
        Preview = 1,
        Born = 2,
        GlobalMap = 3,
        Catch = 4,
        Battle = 5,
    }

    public PetInitType InitType { get; private set; }

    public long? PetId { get; private set; }

    [NotCopied]
    public MapPetHint? MapPetHint { get; set; }

    /// <summary>Binds it to the character it belongs to and puts it at its side.</summary>
    public void Init(CharacterView? character, long? petId, PetInitType initType)
    {
        (characterView, PetId, InitType) = (character, petId, initType);
        petData = petId == null ? null : StaticData.S.GetPetData(petId.Value);
        if (CharacterViewController.S is { } avatar)
            Node.Rotation = avatar.CharacterRef.LocalRotation;
        else if (character != null)
            Node.Rotation = character.Node.Rotation;
        SetDigCoolDown();
        if (character != null)
            Node.Position = GetWorldPoint();
    }

    public void Born()
    {
        CreatureView.PlaySound(bornSounds);
        Do(PetStates.IsBorns);
    }

    public void SetIdle()
    {
        Do(PetStates.IsIdle);
        SetPetHintVisible(false);
    }

    public void SetPreview()
    {
        InitType = PetInitType.Preview;
        SetIdle();
    }

    public void SetAttack()
    {
        CreatureView.PlaySound(attackSounds);
        PlayHireAnim();
        SetPetHintVisible(false);
    }

    /// <summary>The movement of an attack without its sound.</summary>
    public void PlayHireAnim() => Do(PetStates.IsAttack);

    public void SetWalk(bool isWalk) => animator.SetBool(PetStates.IsWalk, isWalk);

    public void SetPetHintVisible(bool visible) => MapPetHint.OrNone()?.SetVisible(visible);

    /// <param name="fadePower">0 in its own colours, 1 faded.</param>
    public void UpdateFadeColor(float fadePower)
    {
        materialsWithColors ??=
            [.. Owner.GetComponentsInChildren<ModelRenderer>(includeInactive: true).SelectMany(x => x.Materials).Select(x => (x, x.Color))];
        foreach (var (material, color) in materialsWithColors)
            material.Color = Color.Lerp(color, color * fadeColor, fadePower);
    }

    protected override void OnCreate()
    {
        animator = Owner.GetOrAddComponent<StateMachine>();
        PetStates.Fill(animator, this);
        StateManager.S?.OnStateChanged += OnStateChanged;
    }

    protected override void OnStart() => MapLocationController.S?.OnAfterLocationChanged += OnAfterLocationChanged;

    protected override void OnDestroy()
    {
        StateManager.S?.OnStateChanged -= OnStateChanged;
        MapLocationController.S?.OnAfterLocationChanged -= OnAfterLocationChanged;
    }

    private void Do(string what)
    {
        foreach (string state in PetStates.Exclusive)
            animator.SetBool(state, state == what);
    }

    private void OnStateChanged(GameState state) => InitType = state switch
    {
        GameState.GlobalMap => PetInitType.GlobalMap,
        GameState.Catch => PetInitType.Catch,
        GameState.Battle => PetInitType.Battle,
        _ => InitType,
    };

    private void OnAfterLocationChanged(Coordinates c, MovementType movementType)
    {
        if (movementType != MovementType.Instant || !characterView.IsAlive())
            return;

        // Where it was digging is far away now.
        animator.SetBool(PetStates.IsDigging, false);
        SetPetHintVisible(false);
        Node.Position = GetWorldPoint();
    }
}
