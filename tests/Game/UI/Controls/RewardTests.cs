/*
 * Checks how CreateRewards fills a node with reward tiles on the map of a started game. The same
 * node is filled twice and then given no list at all, which shows that each call replaces the
 * tiles of the one before.
 */
using GameTests.App;
using OrvikClient.Shop;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.UI.Controls;

public class RewardTests
{
    [Fact]
    public void Rewards_are_shown_in_their_order_and_what_nobody_knows_is_left_out() => TestGame.Run(game =>
    {
        using var started = StartedGame.OnMap(game);
        var root = SceneObject.NewRect("rewards", WindowManager.S.UIRoot);
        var tile = started.Stage.Engine.Resources.Load<InventorySingleItemView>("Parts/InventorySingleItemView")!;
        var species = StaticData.S.Creatures.Values.First();
        RewardInfo[] rewards =
        [
            new() { Type = RewardType.HardCurrency, Amount = 5 },
            new() { Type = new RewardType("Nonsense"), Amount = 1 },
            new() { Type = RewardType.SoftCurrency, Amount = 7 },
            new() { Type = RewardType.Creature, DataRef = species.DataId, Amount = 2 },
        ];
        // Every reward has an amount of its own, so the amounts alone tell which tiles are there
        // and in what order.
        IEnumerable<int?> Amounts() => root.GetComponentsInChildren<InventorySingleItemView>().Select(x => x.RewardInfo?.Amount);

        for (int i = 0; i < 2; i++)
        {
            int count = UIGlobals.S.CreateRewards((RectNode)root.Node, new RewardList(RewardSourceType.Chest) { Rewards = [.. rewards] }, () => tile.Instantiate());
            game.Log.ExpectError("Error! Unknown reward type Nonsense");
            Assert.Equal(3, count);
            // The tiles run creature, soft currency, hard currency, unlike the list passed in.
            // Tiles left over from the first round would make six here.
            Assert.Equal([2, 7, 5], Amounts());
        }

        // A missing list counts as empty: it returns 0 and still clears the node.
        Assert.Equal(0, UIGlobals.S.CreateRewards((RectNode)root.Node, (RewardList?)null, () => tile.Instantiate()));
        Assert.Empty(Amounts());
    });
}
