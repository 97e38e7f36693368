using System.Globalization;
using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Catching;

/// <summary>
/// For developers: when the scene was opened on its own, any species can be caught in any way. What was chosen is remembered.
/// </summary>
public sealed class CatchWindowDebug : Component
{
    private const string KeyPrefix = "CatchWindowDebug.";
    private const int Unlimited = 24 * 60 * 60;

    private readonly Toggle cbTimer;
    private readonly Slider slider;
    private readonly Text sliderValue;
    private readonly Dropdown cbAIBehaviourMode;
    private readonly Dropdown cbCatchTypes;
    private readonly Dropdown cbCharacter;
    private readonly Button buttonProto;

    private int distance = 30;

    private static bool IsWanted => GameManager.S is { StartedFromInit: false };

    public void OnSliderChange(float value)
    {
        distance = (int)value;
        sliderValue.Value = distance.ToString(CultureInfo.InvariantCulture);
    }

    public void OnButtonClick(CreatureData v)
    {
        foreach (var (key, chosen) in new (string, int)[]
        {
            (nameof(cbAIBehaviourMode), cbAIBehaviourMode.Selected), (nameof(cbCatchTypes), cbCatchTypes.Selected), (nameof(cbCharacter), cbCharacter.Selected),
            (nameof(cbTimer), cbTimer.IsOn ? 1 : 0), (nameof(distance), distance),
        })
        {
            Engine.Preferences.Set(KeyPrefix + key, chosen);
        }

        var type = Enums.ToEnum<CatchType>(cbCatchTypes.Selected);
        CatchManager.S.CatchControlsMode = ClientSettings.CatchMode.Joystick;
        ClientProfile.S.Base.CharacterDataRef = Chosen<long>(cbCharacter);
        Owner.SetActive(false);
        CatchManager.S.Play(new CatchDesc
        {
            Parameters = GlobalSettings.S.LoadParameters(v),
            AdditionalSeconds = cbTimer.IsOn ? Unlimited : 0,
            cType = type,
            Distance = distance,
            AIBehaviour = Chosen<AIBehaviourType>(cbAIBehaviourMode),
        });
    }

    protected override void OnCreate() => Node.Children[0].Owner.SetActive(IsWanted);

    protected override void OnStart()
    {
        if (IsWanted)
            FillAsync().RunInParrallel(configureAwait: true);
    }

    private static T Chosen<T>(Dropdown box) => box.Selected < 0 ? default! : (T)box.Options[box.Selected].Value!;

    private static IEnumerable<DropdownOption> OptionsOf<T>()
        where T : struct, Enum => Enum.GetValues<T>().Select(x => new DropdownOption(x.ToString(), x));

    private async Task FillAsync()
    {
        // The scene is there before the game data.
        while (StaticData.S is not { Creatures.Count: > 0 })
            await Frame.Next();
        cbAIBehaviourMode.SetOptions(OptionsOf<AIBehaviourType>());
        cbAIBehaviourMode.Selected = Stored(nameof(cbAIBehaviourMode), -1);
        cbCatchTypes.SetOptions(OptionsOf<CatchType>());
        cbCatchTypes.Selected = Stored(nameof(cbCatchTypes), -1);
        cbCharacter.SetOptions(StaticData.S.Characters.Values
            .Where(x => x.AvailableToPlayer)
            .OrderBy(x => x.DataId)
            .Select(x => (Id: x.DataId, Name: x.LocName))
            .Prepend((Id: -1L, Name: "[Default Character]"))
            .Select(x => new DropdownOption($"#{x.Id} '{x.Name}'", x.Id)));
        cbCharacter.Selected = Stored(nameof(cbCharacter), 0);
        buttonProto.Owner.SetActive(false);
        foreach (var species in StaticData.S.Creatures.Values.OrderBy(x => x.DataId))
        {
            var button = buttonProto.Instantiate(buttonProto.Node.Parent);
            button.Owner.GetComponentInChildren<Text>(includeInactive: true)!.Value = species.LocName;
            button.Click += () => OnButtonClick(species);
            button.Owner.SetActive(true);
        }

        slider.Value = Stored(nameof(distance), distance);
        OnSliderChange(slider.Value);
        cbTimer.IsOn = Stored(nameof(cbTimer), 1) == 1;
    }

    private int Stored(string key, int missing) => Engine.Preferences.GetInt(KeyPrefix + key, missing);
}
