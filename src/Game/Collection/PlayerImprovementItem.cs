using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Collection;

/// <summary>One of the things that the player gets better at.</summary>
public sealed class PlayerImprovementItem : Component
{
    private readonly PlayerImprovementType playerImprType;
    private readonly SceneObject glow;
    private readonly Text lbText;
    private readonly Image icon;
    private readonly Control bg;
    private readonly Color normalColorText = Color.White;
    private readonly Color activeColorText = Color.White;

    /// <summary>How much of its colours one loses while another is chosen.</summary>
    private readonly float otherGray = 0.7f;

    public event Action<PlayerImprovementItem>? OnItemClick;

    public PlayerImprovementType PlayerImprType => playerImprType;

    public void ToggleSelection(bool v)
    {
        glow.SetActive(v);
        lbText.Color = v ? activeColorText : normalColorText;
        icon.Gray = bg.Gray = v ? 0 : otherGray;
    }

    /// <param name="value">In the kind's own unit.</param>
    /// <param name="isBonus">It comes on top.</param>
    public void Init(float value, bool isBonus)
    {
        string unit = playerImprType switch
        {
            PlayerImprovementType.TimeSec => $"\u00a0{Localizer.Get(LocKeys.secondsShort)}",
            PlayerImprovementType.CatchDist or PlayerImprovementType.ChestDist => $"\u00a0{Localizer.Get(LocKeys.metersShort)}",
            _ => "",
        };
        lbText.Value = $"{(isBonus && value > 0 ? "+" : "")}{FormatUtils.FormatNumber(value)}{unit}";
    }

    public void OnClick() => OnItemClick?.Invoke(this);

    protected override void OnCreate() => ToggleSelection(false);
}
