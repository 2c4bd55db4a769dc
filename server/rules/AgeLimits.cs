namespace Server;

/// <summary>
/// How much players of each age could spend a month. Nothing is sold for
/// money here, but whoever asks gets an honest answer.
/// </summary>
public static class AgeLimits
{
    static readonly PurchaseAgeLimitation[] brackets =
    [
        new() { AgeTo = 12 },
        new() { AgeFrom = 13, AgeTo = 17, Charge = true, ChargeLimit = 5000 },
        new() { AgeFrom = 18, Charge = true },
    ];

    public static PurchaseLimitation All => new() { StopperChargeLimit = 5000, AgeLimitations = brackets };

    public static PurchaseAgeLimitation Of(DateOnly today, int year, int month)
    {
        if (month is < 1 or > 12 || year < today.Year - 130 || (year, month).CompareTo((today.Year, today.Month)) > 0)
            throw Refusal.NotPossible();
        var age = today.Year - year - (month > today.Month ? 1 : 0);
        return Array.Find(brackets, bracket => age <= (bracket.AgeTo ?? int.MaxValue))!;
    }
}
