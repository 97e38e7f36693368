using OrvikClient.Data;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Arena;

/// <summary>Tells what each type of creatures is good for in a fight.</summary>
public sealed class ArenaInfoWindow : PopupWindow, IGameEventQueueBlocker
{
    private readonly RawImage image;
    private readonly string imageName = "ArenaInfo_background_972x858";

    public bool IsEventBlocked => true;

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        image.Texture = GlobalSettings.S.LoadHelpInfoTexture(imageName);
        OnLanguageChanged();
    }

    protected override void OnLanguageChanged()
    {
        foreach (var name in Owner.GetComponentsInChildren<MappingCreatureType>(includeInactive: true))
            name.Show();
    }

    protected override void OnBeforeHide()
    {
        base.OnBeforeHide();
        image.Texture = null;
    }

    /// <summary>Writes the name of a type onto the picture.</summary>
    public sealed class MappingCreatureType : Component
    {
        private readonly CreatureType creatureType;
        private readonly Text lable;

        public void Show() => lable.Value = Localizer.Get(LocCategory.CreatureTypes, creatureType.ToString())?.Get(EntityLocType.Name) ?? "";
    }
}
