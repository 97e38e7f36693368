/*
 * Stands in for a creature's visible body in battles without pictures, keeping just the current
 * clip and the time at which it ends. Give must set the model and TimeController the clock before
 * a clip is played. PlayAndWaitAsync starts a clip through PlayClip and then leaves its events to
 * AbilityMoments.
 */
using System.Collections;
using OrvikClient.Battle;
using OrvikClient.Data;
using OrvikClient.Figures;
using OrvikClient.Fx;
using SceneEngine.Models;

namespace BattleBed;

/// <summary>A body that only knows how long its clips last and when they take effect.</summary>
internal sealed class UnseenBody : Component, IBattleCreatureView
{
    private ModelData model = null!;
    private IUpdateController clock = null!;
    private float end;

    public ClipData? CurrentAnim { get; private set; }

    /// <summary>
    /// A clip that has run out stays in CurrentAnim but no longer counts as active; a looping one
    /// counts until it is replaced or cleared.
    /// </summary>
    public bool IsAnyAnimationActive => CurrentAnim != null && (CurrentAnim.Wrap == ClipWrap.Loop || clock.Time < end);

    public IUpdateController? TimeController
    {
        set => clock = value!;
    }

    public Component AnimStarter { get; set; } = null!;

    public static UnseenBody Give(SceneObject creature, CreatureParams species)
    {
        var body = creature.AddComponent<UnseenBody>();
        body.model = Engine.Resources.Load<SceneObject>(species.View.creaturePrefabPath)!.GetComponent<ModelRenderer>()!.Model!;
        return body;
    }

    public bool PlayClip(string? clip, float speed = 1, bool crossfade = true)
    {
        CurrentAnim = model.FindClip(clip!);
        // Speed shortens the clip: 1.2 seconds at speed 2 end after 0.6.
        end = clock.Time + CurrentAnim!.Length / speed;
        return true;
    }

    public IEnumerator PlayAndWaitAsync(
        CreatureViewParameters.AbilityViewData? animData, Action<CreatureView.AnimEventType> onEvent, float speed = 1, bool crossfade = true)
    {
        PlayClip(animData!.anim, speed);
        var playing = CurrentAnim;
        yield return AbilityMoments.Follow(animData, playing!, speed, clock, onEvent);
        // A clip that was started meanwhile must stay. Without the clearing, BattleThought would
        // go on seeing a finished ultimate attack as a blow under way.
        if (CurrentAnim == playing)
            CurrentAnim = null;
    }
}
