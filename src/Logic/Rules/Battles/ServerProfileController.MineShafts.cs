/*
 * Runs a mine shaft from its capture to its removal. A won capture battle activates a protected
 * shaft and adds a record with its expiry and next payment to ServerMap.S.CapturedMineShafts.
 * Claims arrive by UID or by map item and meet in ClaimMineShaftRewardsAsync, which pays the full
 * periods and then either moves the next payment on or retires the shaft. The shaft in its quad
 * and the captured record are separate objects joined by the UID, so their states must be kept in
 * step.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

// A captured mine shaft pays for every full period of its mining time. Once that is over, the next claim retires it.
public sealed partial class ServerProfileController
{
    public async Task<RewardList?> ClaimMineShaftRewards(string uid)
    {
        if (ServerMap.S.GetMineShaftState(uid) is not { } state)
            return Refuse<RewardList>($"State not found for mine shaft with uid {uid}!");
        // Only a shaft in the current layer can be found on the map. The other overload then
        // supplies its quad; otherwise the claim runs on the record alone with a null quad.
        if (state.MapLayer == ServerMap.S.CurrentLayer && FindMineShaft(uid) is { } mineShaft)
            return await ClaimMineShaftRewards(mineShaft);
        return await ClaimMineShaftRewardsAsync(state, null);
    }

    public async Task<RewardList?> ClaimMineShaftRewards(MapItemDesc mapMineShaft)
    {
        if (ServerMap.S.GetExistingQuad(mapMineShaft.quadId) is not { } quad)
            return Refuse<RewardList>($"Quad not found {mapMineShaft}");
        if (quad.Dynamic.MineShafts.Find(x => x.Id == mapMineShaft.itemId) is not { } mineShaft)
            return null;
        if (mineShaft.State != MineShaftStates.Active)
            return Refuse<RewardList>($"Invalid mine shaft state: {mineShaft.State}");
        if (ServerMap.S.GetMineShaftState(mineShaft.GeneratedMineShaftUID) is not { } state)
            return Refuse<RewardList>($"Mine shaft data state was not found by UID {mineShaft.GeneratedMineShaftUID}");
        return await ClaimMineShaftRewardsAsync(state, quad);
    }

    /// <summary>
    /// Only a protected shaft can be captured. Activation changes that state, so a second capture
    /// of the same shaft is refused and adds no second record.
    /// </summary>
    private static bool CompleteMineShaftCapture(MapItemDesc mapMineShaft)
    {
        if (ServerMap.S.GetExistingQuad(mapMineShaft.quadId) is not { } quad)
            return Refuse<bool>($"Quad not found {mapMineShaft}");
        if (quad.Dynamic.MineShafts.Find(x => x.Id == mapMineShaft.itemId) is not { } mineShaft)
            return false;
        return mineShaft.State == MineShaftStates.Protected
            ? ActivateMineShaft(mineShaft)
            : Refuse<bool>($"Invalid mine shaft state: {mineShaft.State}");
    }

    private static bool ActivateMineShaft(MapMineShaftInfo mineShaft)
    {
        // Both checks come before any change, so a refusal leaves neither a record nor an active
        // shaft behind. Without a UID the record could not be matched with its shaft later.
        if (string.IsNullOrEmpty(mineShaft.GeneratedMineShaftUID))
            return Refuse<bool>($"Failed to activate mine shaft, since its UID {mineShaft.GeneratedMineShaftUID} is invalid!");
        if (!StaticData.S.MineShafts.TryGetValue(mineShaft.DataRef, out var data))
            return Refuse<bool>($"Failed to activate mine shaft, since its data was not found by id {mineShaft.DataRef}");

        // Taken once, so that the expiry and the first payment are counted from the same moment.
        long now = GameplayTime.UtcTicks;
        ServerMap.S.CapturedMineShafts.Add(
            new MapCapturedMineShaftState(mineShaft.GeneratedMineShaftUID, mineShaft.DataRef, ServerMap.S.CurrentLayer)
            {
                State = MineShaftStates.Active,
                ExpirationTimeUtc = now + DataTime.Hours(data.MiningTimeDurationHours).Ticks,
                NextMiningPeriodUtc = now + DataTime.Hours(data.MiningPeriodHours).Ticks,
            });
        // The record above and the shaft itself must both be active, because a claim by map item
        // checks the two of them.
        mineShaft.State = MineShaftStates.Active;
        SaveAndSendMapChanges();
        return true;
    }

    /// <param name="state">What is known of the mine shaft, wherever it stands.</param>
    /// <param name="quad">Where it stands, when that is loaded.</param>
    private async Task<RewardList?> ClaimMineShaftRewardsAsync(MapCapturedMineShaftState state, MapQuad? quad)
    {
        if (state.State != MineShaftStates.Active)
            return Refuse<RewardList>($"Invalid mine shaft state: {state.State}");
        if (!StaticData.S.MineShafts.TryGetValue(state.DataRef, out var data))
            return Refuse<RewardList>($"Mine shaft data was not found by id {state.DataRef}");

        long now = GameplayTime.UtcTicks;
        int periods = state.GetAvailableMiningPeriods(now, data);
        bool isExpired = state.IsExpired(now);
        // An expired shaft goes on even with nothing to pay, since this claim has to retire it.
        if (periods == 0 && !isExpired)
            return null;

        // The table is drawn once and the amounts are multiplied: a draw of 10 for 3 periods gives
        // 30, not three separate draws. With 0 periods nothing is drawn.
        var drawn = periods == 0 ? [] : DrawRewards(data.Rewards);
        drawn.ForEach(x => x.Amount *= periods);
        var rewards = new RewardList(RewardSourceType.MineShaft, drawn);
        // The next payment moves on by the paid periods and not from now, so time already spent in
        // the current period isn't lost. With a period of 4 hours and 3 periods paid, it moves by
        // 12 hours.
        if (isExpired)
            RetireMineShaft(state, quad);
        else
            state.NextMiningPeriodUtc += DataTime.Hours(data.MiningPeriodHours * periods).Ticks;
        // The schedule is moved and saved before the grant is awaited, so the same periods can't
        // be claimed again in the meantime.
        SaveAndSendMapChanges();
        if (periods == 0)
            return null;
        await GrantAsync(rewards, ProfileUpdateFlags.None);
        return rewards;
    }

    /// <summary>In a world that isn't loaded the mine shaft waits for its removal until it is.</summary>
    private static void RetireMineShaft(MapCapturedMineShaftState state, MapQuad? quad)
    {
        // The record is kept but no longer active, so further claims on it are refused.
        if (quad == null || state.MapLayer != ServerMap.S.CurrentLayer)
        {
            state.State = MineShaftStates.PendingRemoval;
            return;
        }

        // The shaft and its record go together; one left alone would point to a UID that the other
        // side no longer has.
        RemoveMineShafts(quad, x => x.GeneratedMineShaftUID == state.UID);
        ServerMap.S.RemoveMineShaftState(state.UID);
    }
}
