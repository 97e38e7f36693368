namespace OrvikClient.Battle;

/// <summary>What one creature did in a battle.</summary>
public sealed class BattleInfoItem : Component
{
    private readonly Text? lbName;
    private readonly Slider sliderBar;
    private readonly Text lbDamage;

    public Text? Name => lbName;

    public Slider SliderBar => sliderBar;

    public Text Damage => lbDamage;
}
