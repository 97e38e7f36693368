using OrvikClient.Data;
using RuvAzor.Host;

namespace OrvikClient.UI.Controls;

/// <summary>Somebody's face with a level and, for the player, the way to the next one.</summary>
public sealed class CharacterAvatarAndLevel : Component
{
    private readonly RawImage characterAvatar;
    private readonly SceneObject? defaultAvatar;
    private readonly SceneObject? creatureAvatarMask;
    private readonly Image? creatureAvatar;
    private readonly Text? lbLevel;
    private readonly Gauge? expProgressbar;
    private readonly SceneObject? VIPIndicator;

    /// <param name="dataRef">The character; none for somebody without a face.</param>
    public void SetAvatar(long? dataRef)
    {
        creatureAvatarMask?.SetActive(false);
        defaultAvatar?.SetActive(dataRef == null);
        characterAvatar.Owner.SetActive(dataRef != null);
        if (dataRef is { } id)
        {
            characterAvatar.Texture = StaticData.S.Characters.GetValueOrDefault(id) is { } character
                ? GlobalSettings.S.LoadCharacterAvatar(character.CharacterAvatarName)
                : null;
        }
    }

    public void SetCreatureAvatar(string? icon)
    {
        if (creatureAvatarMask == null || creatureAvatar == null)
            return;
        characterAvatar.Owner.SetActive(false);
        defaultAvatar?.SetActive(false);
        creatureAvatarMask.SetActive(true);
        creatureAvatar.Owner.SetActive(true);
        creatureAvatar.Src = icon;
    }

    public void SetLevel(string lvl) => lbLevel?.Value = lvl;

    /// <summary>0 to 1 of the way to the next level.</summary>
    public void ProgressbarFillAmount(float v) => expProgressbar?.Value = v;

    public void SetVIPModeStatus(bool isActive) => VIPIndicator?.SetActive(isActive);
}
