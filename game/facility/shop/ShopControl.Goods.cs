namespace Mewkin2;

// What customers have carried home is sold to the next ones.
public sealed partial class ShopControl
{
    readonly List<HoldObject> goods = new(4);

    /// <summary>Out of sight, until the customer takes it up.</summary>
    internal HoldObject TakeGoods(Template kind)
    {
        if (goods is [.., var last])
        {
            goods.Remove(last);
            last.Owner.BringBack();
            return last;
        }
        return MakeGoods(kind);
    }

    static HoldObject MakeGoods(Template kind)
    {
        var made = kind.Instantiate<HoldObject>(FacilityManager.I.CachedTransform);
        made.Init(isDuplicatedObject: true);
        made.Owner.SetActive(false);
        return made;
    }

    /// <summary>One for each customer whom there is room for, before they come.</summary>
    void LayOutGoods()
    {
        if (saleObjectTemplate is { } kind && FacilityManager.IsValid)
            while (goods.Count < maxCustomer)
                TakeBack(MakeGoods(kind));
    }

    /// <summary>Today's goods stay, others end.</summary>
    internal void TakeBack(HoldObject thing)
    {
        if (!this.IsAlive() || thing.Owner.Name != saleObjectTemplate?.Name)
        {
            thing.Owner.Destroy();
            return;
        }
        thing.StartOver();
        thing.Owner.PutAside();
        goods.Add(thing);
    }

    void ClearGoods()
    {
        foreach (var thing in goods)
            thing.Owner.Destroy();
        goods.Clear();
    }
}
