/*
 * Plays the short life of a pickup notice. SetData fills it and starts a clock, OnLateUpdate moves
 * the clock on, and Show turns the elapsed share of LifeTime into scale, height and opacity. When
 * the clock reaches LifeTime the owner object is destroyed.
 */
using OrvikClient.Helpers;
using OrvikClient.Platform;

namespace OrvikClient.MapUI;

/// <summary>Something that was picked up pops up, can be read, and rises away.</summary>
public sealed class MapObtainedClickableItemIndicator : Component
{
    private readonly Control background;
    private readonly Image icon;
    private readonly Control frame;
    private readonly Text lbCount;

    /// <summary>Both run over its life, from 0 to 1.</summary>
    private readonly Curve scale = Curve.Parse("0:0.2 0.14:1.12 0.22:1 0.7:1 1:0.4");

    private readonly Curve alpha = Curve.Parse("0:0 0.1:1 0.7:1 1:0");

    /// <summary>In units of the canvas.</summary>
    private readonly Curve height = Curve.Parse("0:0 0.65:20 1:420");

    /// <summary>
    /// Seconds since SetData; below 0 nothing plays and OnLateUpdate does nothing.
    /// </summary>
    private float lifeTimer = -1;

    /// <summary>Seconds.</summary>
    public float LifeTime { get; set; } = 1.5f;

    public void SetData(string? iconImage, long count, bool showBackground, bool isCurrency)
    {
        background.Owner.SetActive(showBackground);
        icon.Src = iconImage;
        // A count of 0 or less leaves the label empty; otherwise 5 reads "x5" or takes the
        // currency format.
        lbCount.Value = count <= 0 ? "" : isCurrency ? FormatUtils.FormatCurrency(count) : $"x{count}";
        lifeTimer = 0;
        Show(0);
    }

    protected override void OnLateUpdate()
    {
        if (lifeTimer < 0)
            return;
        lifeTimer += Frame.Delta;
        if (lifeTimer >= LifeTime)
        {
            lifeTimer = -1;
            Owner.Destroy();
            return;
        }

        // With LifeTime at 1.5, 0.15 seconds give 0.1, where alpha reaches 1.
        Show(lifeTimer / LifeTime);
    }

    private void Show(float life)
    {
        Node.SetLocalScale(scale.Evaluate(life));
        Rect.AnchoredPosition = new Vector2(0, height.Evaluate(life));
        background.Alpha = icon.Alpha = frame.Alpha = lbCount.Alpha = alpha.Evaluate(life);
    }
}
