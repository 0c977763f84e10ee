namespace Pipkin.Services;

/// <summary>Coins in a gift, once each calendar day. Seven gifts follow one another and begin again; a missed day loses none.</summary>
public sealed class DailyReward(GlobalValues coins, StoredValues values, TimeProvider time)
{
    const string LastDate = "DailyRewardDate", LastDay = "DailyRewardDay";
    static readonly int[] gifts = [30, 50, 80, 100, 120, 150, 200];

    string Today => time.GetLocalNow().ToString("yyyy-MM-dd");

    public bool IsReady => values.Texts.Get(LastDate, "") != Today;
    /// <summary>Which of the seven gifts comes next, from 1.</summary>
    public int Day => values.Ints.Get(LastDay, 0, 0, gifts.Length) % gifts.Length + 1;

    /// <summary>The coins that were in it; none if today's gift was taken already.</summary>
    public int Take()
    {
        if (!IsReady) return 0;
        var gift = gifts[Day - 1];
        values.Texts.Set(LastDate, Today);
        values.Ints.Set(LastDay, Day);
        coins.TotalCoins += gift;
        return gift;
    }
}
