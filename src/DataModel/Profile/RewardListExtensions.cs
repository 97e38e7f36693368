namespace RuvAzor.Data;

public static class RewardListExtensions
{
    /// <summary>The amount of the first reward of that kind, whatever it refers to.</summary>
    public static int GetAmount(this RewardList? rewards, RewardType rt) =>
        rewards?.Rewards.Find(x => x.Type == rt)?.Amount ?? 0;
}
