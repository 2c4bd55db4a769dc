/*
 * Lets a customer's script show or hide its order on the store's screen. UIAction does all its
 * work in OnInitialize: it attaches Self, looks for the open UIStoreTop, passes it to Act and ends
 * the step. The subclasses only supply Act and can rely on having a screen there.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.UI;

/// <summary>A word of a customer to the store's screen. While that one isn't open, nobody hears it.</summary>
public abstract class UIActionParam : UniversalActionParam
{
    [ConstSlot] public Overridable<CharaBase> Self = Overridable.Const(BlackboardKey.Self);
}

public abstract class UIAction<TParam> : UniversalAction<TParam> where TParam : UIActionParam
{
    BlackboardAccessor<CharaBase> m_Self;

    /// <summary>
    /// Null also when Self is some other kind of character, so each Act has to check it.
    /// </summary>
    protected StoreCustomerMewkin? Customer => m_Self.Get(this) as StoreCustomerMewkin;

    protected sealed override void OnInitialize()
    {
        // Comes before Act, which reads Customer through this accessor.
        m_Self.Attach(Param.Self);
        if (GameUI.IsValid && GameUI.I.Stacker.Get<UIStoreTop>() is { } screen)
            Act(screen);
        // Reached with or without a screen, so a closed store never holds up the script.
        Terminate();
    }

    protected override void OnUpdate() { }

    protected abstract void Act(UIStoreTop screen);
}

[UniversalAction("UI/お店/注文の吹き出しを表示"), Desc("お店の画面で注文を見せます。")]
public sealed class StoreShowBalloon : UIActionParam
{
    [Slot("Index"), Desc("列の番号(0はカウンター)")] public int Index;

    public override IUniversalAction Derive() => new StoreShowBalloonImpl();
}

public sealed class StoreShowBalloonImpl : UIAction<StoreShowBalloon>
{
    ParameterBinding<int> m_Index = "Index";

    /// <summary>Whoever has no order has no business here.</summary>
    protected override void Act(UIStoreTop screen)
    {
        // Any index but 0 goes straight to the screen, and Self doesn't matter: 2 calls
        // ShowBalloon(2). At 0 the customer decides: one without an order id is released through
        // StoreControl, one with an id has that order shown, without waiting for it.
        if (m_Index.Resolve(this) is var index and not 0)
            screen.ShowBalloon(index);
        else if (Customer is not { } customer)
            return;
        else if (string.IsNullOrEmpty(customer.userStoreOrderId))
            screen.StoreControl?.ReleaseCompleteMewkin(customer);
        else
            screen.ShowInfo(customer.userStoreOrderId).Forget();
    }
}

[UniversalAction("UI/お店/注文の吹き出しを隠す"), Desc("お店の画面の注文を隠します。")]
public sealed class StoreHideBalloon : UIActionParam
{
    public override IUniversalAction Derive() => new StoreHideBalloonImpl();
}

public sealed class StoreHideBalloonImpl : UIAction<StoreHideBalloon>
{
    protected override void Act(UIStoreTop screen)
    {
        // Hidden by order id and not by place in the line, so this step needs no index.
        if (Customer is { } customer)
            screen.HideBalloon(customer.userStoreOrderId);
    }
}
