using System.Collections;
using OrvikClient.Data;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using RuvAzor.Data;

namespace OrvikClient.Figures;

/// <summary>Lets a creature that is looked at perform, and brings it back to its idle.</summary>
public sealed class CreatureAnimationView : Component
{
    private const float PauseBefore = 0.5f;

    private Node? platformRoot;
    private ParticleFx? levelUpFxPrefab;
    private bool isAnimating;
    private ParticleFx? levelUpFx;

    public CreatureView? spawnedCreature { get; set; }

    /// <param name="platform">Where the effect of a new level shows.</param>
    /// <param name="levelUpFx">Its template.</param>
    public void InitializeFX(Node platform, ParticleFx levelUpFx) => (platformRoot, levelUpFxPrefab) = (platform, levelUpFx);

    public void SetCreature(CreatureView? view) => spawnedCreature = view;

    /// <summary>Has a creature stand somewhere, ready to be looked at; none when it has no looks.</summary>
    public CreatureView? Show(CreatureData data, Node place)
    {
        if (GlobalSettings.S.LoadParameters(data) is not { } parameters
            || GlobalSettings.S.SpawnCreature(parameters, place, parameters.View.previewScale) is not { } creature)
            return null;
        SetCreature(creature);
        creature.SetAlwaysAnimate(true);
        creature.SetDetailView();
        creature.PlayLooped(parameters.View.preview);
        return creature;
    }

    /// <summary>Interrupts whatever it does.</summary>
    public void PlayCreatureActivationAnimation(bool withFx)
    {
        if (spawnedCreature.OrNone()?.Parameters?.View.preview is { } preview)
            Perform(preview.activation, withFx);
    }

    /// <summary>What it does when it is tapped; nothing while it is busy.</summary>
    public void PlayRandomAnimation(bool withFX)
    {
        if (!isAnimating && spawnedCreature.OrNone()?.Parameters?.View.preview is { } preview)
            Perform(CreatureView.SelectWithWeight(preview.randomClick), withFX);
    }

    public void StopAnimations()
    {
        StopAllRoutines();
        isAnimating = false;
    }

    public void DestroyFX() => levelUpFx.OrNone()?.Owner.Destroy();

    private void Perform(string? clip, bool withFx)
    {
        StopAnimations();
        CreatureView.PlaySound(spawnedCreature!.Parameters!.View.preview.sounds);
        this.StartThrowingCoroutine(PlayAnimationAsync(clip, withFx));
    }

    private IEnumerator PlayAnimationAsync(string? clip, bool withFx)
    {
        isAnimating = true;
        yield return Wait.Seconds(PauseBefore);
        if (!spawnedCreature.IsAlive())
            yield break;
        if (withFx)
            levelUpFx = ParticleFx.FireAndForget(levelUpFxPrefab, platformRoot);
        if (clip == null)
            DebugEx.DefaultLog.LogError($"{spawnedCreature.Owner.Name}: Animation not found!");
        yield return spawnedCreature.PlayAndWaitAsync(clip);
        if (!spawnedCreature.IsAlive())
            yield break;
        spawnedCreature.PlayLooped(spawnedCreature.Parameters!.View.preview);
        isAnimating = false;
    }
}
