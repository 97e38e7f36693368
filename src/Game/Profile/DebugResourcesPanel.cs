using System.Globalization;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Profile;

/// <summary>Gives the player of any resource as much as a field says: a button for each. 0 takes all away.</summary>
public sealed class DebugResourcesPanel : Component
{
    private const string Grey = "7f7f7f";

    /// <summary>Names what the player hasn't got.</summary>
    private static readonly Color None = new(0.5f, 0.25f, 0.25f);

    /// <summary>They have buttons in the template, in the first row.</summary>
    private static readonly ResourceType[] FixedTypes =
        [ResourceType.SoftCurrency, ResourceType.HardCurrency, ResourceType.Exp, ResourceType.MagicCrystals, ResourceType.StoneEnergy];

    private readonly TextField edValue;

    /// <summary>Holds the rows; the first one is left as it is.</summary>
    private readonly SceneObject rows;

    private readonly Button pResButtonPrefab;

    /// <summary>Buttons that are named for the amount they choose.</summary>
    private readonly SceneObject presets;
    private bool resourcesCreated;

    public void Show()
    {
        Owner.SetActive(true);
        if (!resourcesCreated)
            CreateButtons();
    }

    public void Hide() => Owner.SetActive(false);

    public void OnBackClick() => DebugOverlay.S.HideResources();

    /// <summary>All but experience.</summary>
    public void OnAllClick() => Cheat_ChangeResources("all");

    public void SetValue(string v) => edValue.Value = v;

    protected override void OnCreate()
    {
        SetValue("1000");
        foreach (var preset in presets.GetComponentsInChildren<Button>())
            preset.Click += () => SetValue(preset.Owner.GetComponentsInChildren<Text>()[0].Value);
    }

    protected override void OnUpdate()
    {
        foreach (var button in FindButtons())
            UpdateText(button);
    }

    private static void UpdateText(Button bt)
    {
        int amount = ClientProfile.S?.GetResource(new ResourceType(bt.Owner.Name)) ?? 0;
        var label = bt.Owner.GetComponentsInChildren<Text>(includeInactive: true)[0];
        label.Value = amount < 1 ? bt.Owner.Name : $"{bt.Owner.Name} {FormatUtils.Colored(Grey, $"({amount})")}";
        label.OwnColor = amount < 1 ? None : Color.Black;
        bt.Alpha = amount < 1 ? 0.75f : 1;
    }

    private IEnumerable<Button> FindButtons() =>
        rows.GetComponentsInChildren<Button>().Where(x => StaticData.S?.Resources.ContainsKey(new ResourceType(x.Owner.Name)) == true);

    private void Cheat_ChangeResources(string res) =>
        DebugOverlay.Send("change-resources", res, int.Parse(edValue.Value, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture));

    private void CreateButtons()
    {
        int row = 1;
        foreach (var type in StaticData.S.Resources.Keys.Except(FixedTypes))
        {
            var button = pResButtonPrefab.Instantiate(rows.Node.Children[row]);
            button.Owner.Name = type.name!;
            button.Owner.SetActive(true);
            row = row + 1 < rows.Node.Children.Count ? row + 1 : 1;
        }

        foreach (var button in FindButtons())
            button.Click += () => Cheat_ChangeResources(button.Owner.Name);
        resourcesCreated = true;
        rows.RecursiveUpdateLayout();
    }
}
