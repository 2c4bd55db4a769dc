namespace Mewkin2.Net;

/// <summary>How much premium currency players of each age may buy.</summary>
[Serializable]
public class PurchaseLimitation
{
    public int StopperChargeLimit;
    public PurchaseAgeLimitation[] AgeLimitations; // youngest first

    public PurchaseAgeLimitation[] GetPurchasableAgeLimitation() => Array.FindAll(AgeLimitations ?? [], bracket => bracket.Charge);

    /// <summary>The age below which nothing can be bought; 0 when the first bracket has no upper end.</summary>
    public int GetNonPurchasableBelowAge() => AgeLimitations is [{ AgeTo: { } age }, ..] ? age + 1 : 0;
}

[Serializable]
public class PurchaseAgeLimitation
{
    public int? AgeFrom;
    public int? AgeTo;
    public bool Charge;
    public int? ChargeLimit; // absent: unlimited
}
