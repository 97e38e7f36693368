using OrvikClient.Figures;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>Somebody who stands on the map.</summary>
public abstract class BaseCharacterMapView<TInfo, TData> : BaseMapItemView<TInfo, TData, CharacterView>
    where TInfo : class, IVisualMapItem
    where TData : class
{
    private ParticleFx? fx;

    protected CharacterView? Spawn(CharacterView? template, float scale)
    {
        if (template == null)
            return null;
        var character = template.Instantiate(Place.ObjectRef);
        character.ResetPRS();
        character.Node.SetLocalScale(scale);
        character.Owner.SetActive(true);
        return character;
    }

    protected void ShowFx(ParticleFx? template) => fx = ParticleFx.CloneAndPlaySingle(template, Node);

    protected override void UpdateState()
    {
        fx.OrNone()?.Owner.SetActive(Place.GroundBgVisible);
        if (IsRootVisible)
            Model.OrNone()?.SetShadowsEnabled(IsSelected);
        base.UpdateState();
    }

    protected override void Leave(CharacterView model) => MapPlaceManager.S.OrNone()?.PlayDisappearFxAndDelete(model);
}
