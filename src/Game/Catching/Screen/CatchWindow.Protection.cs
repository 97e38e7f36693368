using OrvikClient.Helpers;

namespace OrvikClient.Catching;

/// <content>The button that wards off an attack; it comes up somewhere in its field.</content>
public sealed partial class CatchWindow
{
    private const float GrowSeconds = 0.3f;
    private const float SmallScale = 0.1f;

    private readonly RectNode creatureAttackProtectionField;
    private readonly CatchAttackButton pCreatureAttackProtectionButton;

    public void EnableAttackMode(float time)
    {
        var button = pCreatureAttackProtectionButton;
        var field = creatureAttackProtectionField.LocalRect;
        button.Rect.AnchoredPosition = new Vector2(
            RandomExtensions.RandomFloat(field.X, field.Max.X), RandomExtensions.RandomFloat(field.Y, field.Max.Y));
        Tween.Kill(button);
        button.Node.SetLocalScale(SmallScale);
        button.Owner.SetActive(true);
        button.Node.ScaleTo(1, GrowSeconds).Eased(Ease.OutBack);
        button.Play(time);
    }

    /// <summary>A new attack that begins meanwhile keeps its button.</summary>
    public void DisableAttackMode()
    {
        var button = pCreatureAttackProtectionButton;
        Tween.Kill(button);
        button.Node.ScaleTo(SmallScale, GrowSeconds / 2).Then(() => button.Owner.SetActive(false));
    }
}
