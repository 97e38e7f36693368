/*
 * Tracks a contract's progress: its giver, which may be null, the current and target amounts, the
 * state and the expiry. ToString turns the expiry into time left, using the clock that Time picks.
 */
using LibCore.Running;
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("7a187177-1e7c-450a-b9da-dd7bc21052ad")]
public class ContractItemInfo
{
    public ContractGiverInfo? ContractGiverInfo { get; set; }

    public long TemplateDataRef { get; set; }

    public int TargetAmount { get; set; }

    public int CurrentAmount { get; set; }

    public QuestState State { get; set; }

    public long ExpirationTimeTicks { get; set; }

    /// <summary>A log may ask for the text outside the game's thread, where its clock is not known.</summary>
    private static TimeProvider Time => MainThread.IsInstalled ? MainThread.Current.Time : TimeProvider.System;

    /// <summary>
    /// The last part is a duration, not a date: expiry minus now, in ticks. 600,000,000 ticks left
    /// print as 00:01:00, and the value turns negative after the expiry.
    /// </summary>
    public override string ToString() =>
        $"ContractItemInfo ContractGiverInfo={ContractGiverInfo} TemplateDataRef=#{TemplateDataRef} State={State} "
        + $"CurrentAmount={CurrentAmount} TargetAmount={TargetAmount} "
        + $"ExpirationTime={new TimeSpan(ExpirationTimeTicks - Time.GetUtcNow().Ticks)}";
}
