using OrvikClient.App;
using OrvikClient.Data;
using RuvAzor.Data;

namespace OrvikClient.Collection;

/// <summary>The element that a creature is weakest against, where the game plays by weaknesses.</summary>
public sealed class CreatureWeaknessPanel2 : Component
{
    private readonly Image imgIcon;
    private readonly string air = "air";
    private readonly string water = "water";
    private readonly string fire = "fire";

    public void UpdateView(CreatureData data)
    {
        if (GlobalSettings.S.LoadParameters(data) is { } parameters)
            UpdateView(parameters);
    }

    public void UpdateView(CreatureParams p)
    {
        var weakness = p.Catching.CalcMaxWeaknessType(TutorialManager.TutorialActive);
        bool isShown = GlobalSettings.S.CatchParameters.mode == CatchMechanicsMode.UseWeakness && weakness != MagicElementsType.None;
        Owner.SetActive(isShown);
        if (isShown)
            imgIcon.Src = weakness switch { MagicElementsType.Air => air, MagicElementsType.Water => water, _ => fire };
    }
}
