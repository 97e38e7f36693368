using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.UI.Controls;

/// <summary>The name of a creature's type, with its icon.</summary>
public sealed class CreatureTypeText : Component
{
    private readonly Image? icon;
    private readonly bool changeColorByType;
    private Text? text;

    public Text? Text => text ??= GetComponent<Text>();

    public CreatureType CreatureType
    {
        set
        {
            var view = UIGlobals.S.GetCreatureTypeInfo(value);
            icon?.Src = view.icon;
            if (changeColorByType)
                Text?.Color = view.textColor;
            Text?.Value = Localizer.Get(LocCategory.CreatureTypes, value.ToString())?.Get(EntityLocType.Name) ?? "";
        }
    }
}
