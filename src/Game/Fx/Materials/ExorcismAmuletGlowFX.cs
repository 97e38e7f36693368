using OrvikClient.Catching;
using OrvikClient.Helpers;

namespace OrvikClient.Fx;

/// <summary>Lets the amulet it hangs on shine the more, the weaker the creature is.</summary>
public sealed class ExorcismAmuletGlowFX : Component
{
    private readonly float maxValue = 3;
    private readonly float minValue = 0.1f;
    private readonly Node halo;

    [NotCopied]
    private Material? material;

    private float valueForPercent;

    protected override void OnStart()
    {
        material = this.GetComponentInParent<ModelRenderer>()?.Material;
        valueForPercent = (maxValue - minValue) / 100;
        halo.SetLocalScale(0);
    }

    protected override void OnUpdate()
    {
        if (CatchManager.S is not { CurrentStep: CatchManager.StepType.Catch } catching)
            return;
        float gloss = valueForPercent * (100 - catching.HpValue * 100 / catching.HpMaxValue);
        material?.Set("_Gloss", gloss);
        halo.SetLocalScale(MathF.Sqrt(gloss / maxValue));
    }
}
