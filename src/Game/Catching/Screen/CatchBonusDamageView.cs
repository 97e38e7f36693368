using OrvikClient.App;
using OrvikClient.Platform;
using RuvAzor.Data;

namespace OrvikClient.Catching;

/// <summary>Tells at the button of the element that the creature fears most how much more it does.</summary>
public sealed class CatchBonusDamageView : Component
{
    private readonly MagicElementsType magicType;
    private readonly Text? lbPower;

    protected override void OnStart()
    {
        CatchManager.S.OnCurrentStepChanged += UpdateView;
        UpdateView();
    }

    protected override void OnDestroy()
    {
        if (CatchManager.S is { } catching)
            catching.OnCurrentStepChanged -= UpdateView;
    }

    private void UpdateView()
    {
        if (!IsActive || CatchManager.S.CreatureParameters is not { } species)
            return;
        bool isBest = species.Catching.CalcMaxWeaknessType(TutorialManager.TutorialActive) == magicType;
        Owner.SetActive(isBest);
        if (isBest)
            lbPower?.Value = $"x{FormatUtils.FormatNumber((species.Catching.GetWeakness(magicType) + 100) / 10 * 0.1f, "0.0")}";
    }
}
