/*
 * Opens a giver's map panel for a player who holds at most one contract and checks which mode the
 * contract window comes up in. Each data row stages the contract in the server and the client
 * profile, shows the panel and waits until the window is on top. The result is read from the
 * window's arguments, not from what it draws.
 */
using GameTests.Map;
using OrvikClient.Logic;
using OrvikClient.MapUI;
using OrvikClient.Tasks;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;
using Modes = OrvikClient.Tasks.ContractInfoWindow.Modes;

namespace GameTests.Tasks;

public class GiverTests
{
    private const long Template = 801;

    /// <summary>The player may have promised a favour to this giver or to another one, and kept his promise or not.</summary>
    [Theory]
    [InlineData("", "", QuestState.Active, 1, Modes.NoContractStatus)]
    [InlineData("a", "", QuestState.Active, 1, Modes.TakeContract)]
    [InlineData("a", "b", QuestState.Active, 1, Modes.ReplaceContract)]
    [InlineData("a", "b", QuestState.Active, -1, Modes.TakeContract)]
    [InlineData("a", "a", QuestState.Active, 1, Modes.ContractStatus)]
    [InlineData("a", "b", QuestState.Completed, 1, Modes.ContractReport)]
    public void Who_asks_for_favours_knows_what_the_player_has_promised(string asks, string promisedTo, QuestState state, int hoursLeft, Modes mode) => MapGame.Run(map =>
    {
        if (promisedTo.Length > 0)
        {
            // The sign of hoursLeft decides whether the promise still counts. With -1 the expiry
            // lies one hour before the game's present time, and an active contract with another
            // giver then gives TakeContract instead of ReplaceContract.
            var promise = new ContractItemInfo
            {
                TemplateDataRef = Template,
                TargetAmount = 5,
                State = state,
                ContractGiverInfo = new ContractGiverInfo { UID = promisedTo },
                ExpirationTimeTicks = GameplayTime.UtcTicks + hoursLeft * TimeSpan.TicksPerHour,
            };
            ServerProfile.S.Contracts.Contracts = [promise];
            ClientProfile.S.Contracts.Contracts = [promise];
        }

        var giver = new MapContractGiverInfo { GeneratedContractUID = asks, ContractTemplateDataRef = Template, TargetAmount = 5 };
        // Single throws unless exactly one panel exists, hidden ones included.
        map.Stage.Engine.Scenes.FindAll<MapContractGiverInfoPanel>(includeInactive: true).Single().Show(giver, StaticData.S.ContactGivers.Values.First(), distance: 5);
        map.Stage.Until(() => WindowManager.S.IsTopWindow<ContractInfoWindow>());
        Assert.Equal(mode, WindowManager.S.GetTopWindow<ContractInfoWindow>()!.Args<ContractInfoWindow.WindowArgs>()!.Mode);
    });
}
