using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.UI.Controls;

/// <summary>The picture of a reward that is made of several things; a template in <c>CustomIcons</c>, its name in small letters.</summary>
public sealed class CustomInventoryIcon : Component
{
    private readonly ImageEx icon;

    public ImageEx Icon => icon;

    public LocKey title { get; private set; }

    public LocKey desc { get; private set; }
}
