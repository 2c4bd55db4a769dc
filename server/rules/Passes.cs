namespace Server;

/// <summary>What goes on for some weeks. The player has bought it, and begins it when it suits.</summary>
public sealed class Passes(Player player)
{
    DateTime Now => player.Clock.Now;

    UserSubscriptionPass? Find(int passId) => player.Passes.FirstOrDefault(pass => pass.SubscriptionPassId == passId);

    DateTime EndOf(UserSubscriptionPass pass)
        => pass.ActivatedAt.AddDays(player.Tables.SubscriptionPass(pass.SubscriptionPassId).ValidTerm);

    bool IsInUse(UserSubscriptionPass pass) => pass.ActivatedAt != default && Now < EndOf(pass);

    public bool Has(SubscriptionPassType type) => InUse(type) is not null;

    public UserSubscriptionPass? InUse(SubscriptionPassType type)
        => player.Passes.FirstOrDefault(pass => player.Tables.SubscriptionPass(pass.SubscriptionPassId).Type == type && IsInUse(pass));

    public void Add(int passId, int amount)
    {
        var pass = Find(passId);
        if (pass is null)
            player.Passes.Add(pass = new UserSubscriptionPass { UserSubscriptionPassId = Belongings.NewId(), SubscriptionPassId = passId });
        pass.Amount += amount;
        pass.LastObtainedAt = Now;
    }

    /// <summary>The days of a pass are counted from now on.</summary>
    public void Begin(int passId)
    {
        if (Find(passId) is not { Amount: > 0 } pass || IsInUse(pass))
            throw Refusal.NotPossible();
        // Midnight may just have passed: a day that hasn't been stamped yet would count the pass as well.
        Calendar.Stamp(player);
        pass.Amount--;
        pass.ActivatedAt = player.Clock.Second;
        if (player.Tables.SubscriptionPass(passId).Type == SubscriptionPassType.LoginBonus)
            Calendar.StampPass(player);
    }

    /// <summary>One after the other: nobody buys the next one while there is one.</summary>
    public (PremiumShopPackageStatus Status, string? Words) Describe(int passId) => Find(passId) switch
    {
        { } pass when IsInUse(pass) => (PremiumShopPackageStatus.Activated, $"あと {Math.Ceiling((EndOf(pass) - Now).TotalDays)}日"),
        { Amount: > 0 } => (PremiumShopPackageStatus.Activatable, null),
        _ => (PremiumShopPackageStatus.Available, null),
    };
}
