namespace Multilingual;

public enum TextIdRubyItemShop
{
    Title = 0,
    Title_PassTab,
    Title_ValuePackTab,
    Title_PazzleSkillTab,
    Title_ElixirTab,
    PurchaseBtnLabel,
    Elixir_Amount,
    RemainingTime_Label,
    RemainingTime_Finish,
    RemainingPurchases_Label,
    ConfirmTitle,
    BuySuccessMessage,
    Title_TokenTab = 17,
    Title_SubscriptionTab,
    Info_Dialog_Title,
    Subscription_Unavairable_Hint,
}
