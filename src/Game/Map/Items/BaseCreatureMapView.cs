using System.Collections;
using OrvikClient.Data;
using OrvikClient.Figures;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>A creature on the map: it lives for itself until the camera comes near, and then shows what it can.</summary>
public abstract class BaseCreatureMapView<TInfo, TData> : BaseMapItemView<TInfo, TData, CreatureView>
    where TInfo : class, IVisualMapItem
    where TData : class
{
    private const float PauseBefore = 0.5f;

    private Routine? pSelectedAnimation;
    private ParticleFx? fx;
    private bool isLiving;

    /// <summary>The species' looks.</summary>
    public CreatureParams? Parameters { get; protected set; }

    public override void OnAfterSelected()
    {
        StopSelectedAnimation();
        if (Model.IsAlive())
            pSelectedAnimation = this.StartThrowingCoroutine(StartSelectedAnimationsAsync(Model, Parameters!.View.mapZoom));
    }

    public override void OnAfterUnselected() => StopSelectedAnimation();

    protected CreatureView? Spawn(float scale)
    {
        if (Parameters == null || GlobalSettings.S.SpawnCreature(Parameters, Place.ObjectRef, scale) is not { } creature)
            return null;
        creature.SetAlwaysAnimate(false);
        creature.SetSimpleView(allowShadowsCasting: false);
        return creature;
    }

    /// <summary>Plays on the ground round the creature as long as the map shows rings.</summary>
    protected void ShowFx(ParticleFx? template) => fx = ParticleFx.CloneAndPlaySingle(template, Node);

    protected override void UpdateState()
    {
        fx.OrNone()?.Owner.SetActive(Place.GroundBgVisible);
        if (!Model.IsAlive())
            return;
        if (!IsRootVisible)
            StopSelectedAnimation();
        else if (IsSelected)
            Model.SetDetailView();
        else
            Model.SetSimpleView(allowShadowsCasting: false);
        bool mustLive = IsRootVisible && !IsSelected;
        if (mustLive && !isLiving)
            Model.PlayLooped(Parameters!.View.map);
        isLiving = mustLive;
    }

    private static IEnumerator StartSelectedAnimationsAsync(CreatureView creature, CreatureViewParameters.MapZoomAnimations zoom)
    {
        yield return Wait.Seconds(PauseBefore);
        CreatureView.PlaySound(zoom.sounds);
        yield return creature.PlayAndWaitAsync(zoom.activation);
        creature.PlayLooped(zoom);
    }

    private void StopSelectedAnimation()
    {
        pSelectedAnimation?.Stop();
        pSelectedAnimation = null;
    }
}
