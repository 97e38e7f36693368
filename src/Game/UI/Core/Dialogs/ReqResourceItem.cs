using OrvikClient.Data;
using RuvAzor.Data;

namespace OrvikClient.UI.Core;

/// <summary>One resource that is missing: its picture with the amount, and what it is.</summary>
public sealed class ReqResourceItem : Component
{
    private readonly Image pResource;
    private readonly Text lbCount;
    private readonly Text lbTitle;
    private readonly Text lbDesc;

    public void Init(ResourceType rType, int reqAmount)
    {
        if (GlobalSettings.S.LoadParameters(rType) is not { } parameters)
            return;
        pResource.Src = parameters.defaultIcon;
        lbCount.Value = reqAmount.ToString(System.Globalization.CultureInfo.InvariantCulture);
        lbTitle.Value = parameters.LocName;
        lbDesc.Value = parameters.LocDesc;
    }
}
