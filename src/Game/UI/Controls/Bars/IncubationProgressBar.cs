/*
 * Gives an egg's progress to the trailing bar: Init jumps there, SetDelta glides.
 */
namespace OrvikClient.UI.Controls;

/// <summary>How far an egg is.</summary>
public sealed class IncubationProgressBar : TrailingProgressBar
{
    public void Init(float currentValue, float maxValue) => Begin(currentValue, maxValue);

    public void SetDelta(float currentValue) => Follow(currentValue);
}
