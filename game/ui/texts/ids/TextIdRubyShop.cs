namespace Multilingual;

public enum TextIdRubyShop
{
    Title_Top = 0,
    Dialog_Complete,
    Text_Free,
    Ruby_Count,
    Stopper_Confirm_Message,
    AgeVerification_Confirm_Birthday,
    AgeVerification_AboveThreshold_Limit,
    AgeVerification_AboveThreshold_NoLimit,
    AgeVerification_PurchaseAge_Below,
    AgeVerification_PurchaseAge_Above,
    AgeVerification_PurchaseLimitation_Below,
    AgeVerification_PurchaseLimitation_Above,
    Overcharge_Confirm_Message,
    AgeBelow_NonPurchasable,
    AgeInputConfirm_Below,
    StarRuby_Count,
    Dialog_Complete_Simple,
}
