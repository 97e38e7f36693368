using OrvikClient.Helpers;

namespace OrvikClient.Map;

/// <summary>One step of a trail: it fades in and out and goes back to its pool.</summary>
public sealed class SearchCreatureFootprint : Component, IPoolObject
{
    private readonly SpriteRenderer footprint;

    public void Play(SearchCreatureMarkerController.FootprintParameters parameters, MultiObjectPool pool)
    {
        Owner.SetActive(true);
        Tween.Kill(this);
        Tween.Run(this, parameters.appearanceTime, SetAlpha).Eased(parameters.twinType)
            .Then(Tween.Run(this, parameters.disappearanceTime, x => SetAlpha(1 - x)).After(parameters.visibleTime).Eased(parameters.twinType)
                .Then(() => pool.UnlockObj(Owner)));
    }

    public void OnBeforeLock()
    {
        SetAlpha(0);
        Owner.SetActive(true);
    }

    public void OnBeforeUnlock()
    {
        Tween.Kill(this);
        Owner.SetActive(false);
    }

    private void SetAlpha(float alpha) => footprint.Color = footprint.Color with { A = alpha };
}
