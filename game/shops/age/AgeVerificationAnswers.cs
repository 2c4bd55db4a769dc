/*
 * Puts up the short dialogs that the date-of-birth question asks one after another. On opening,
 * the base class writes the sentence from Describe into the body and sets up the window, so that
 * one callback answers true and the other goes through OnEscape. Each subclass brings its own path
 * and sentence, and where the sentence needs values, a Param that the caller fills before asking.
 */
using System.Collections;
using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>One of the short questions that follow the date of birth.</summary>
public abstract class UIAgeVerificationAnswer<TParam> : UIQuestion<TParam, bool> where TParam : class
{
    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public Label bodyText = null!;

    public sealed override UITransitionBase GetTransition() => transition;

    protected abstract string Describe(TParam? param);

    public sealed override IEnumerator? OnOpen(TParam? param)
    {
        bodyText.Text = Describe(param);
        window.Setup(Text(TextIdCommon.CommonDialogTitle), null, () => Answer(true), () => OnEscape(null));
        return null;
    }

    public sealed override IEnumerator? OnShow()
    {
        SoundEffects.Play(SE_ID.UI_DefaultOpenDialog);
        return null;
    }
}

/// <summary>Repeats the date.</summary>
public sealed class UIAgeVerificationConfirmDialog : UIAgeVerificationAnswer<UIAgeVerificationConfirmDialog.Param>
{
    public const string AssetPath = "UI/RubyShop/Dialog_Ageverification_Confirm";

    /// <summary>
    /// Kept as text and not as numbers, so a month typed as 07 is repeated as 07, while the server
    /// is sent 7.
    /// </summary>
    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <summary>As the player wrote them.</summary>
        public string year = "", month = "";
    }

    protected override string Describe(Param? param) => Text(TextIdRubyShop.AgeVerification_Confirm_Birthday, param?.year, param?.month);
}

/// <summary>Tells that the player is too young to spend anything.</summary>
public sealed class UIAgeVerificationBelowThresholdDialog : UIAgeVerificationAnswer<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/RubyShop/Dialog_Ageverification_Confirm_Limitation";

    /// <summary>
    /// Read from the settings when the dialog opens. If a link of that chain is null, the text is
    /// given null in place of an age.
    /// </summary>
    protected override string Describe(AppUIStackerDefaultParam? param)
        => Text(TextIdRubyShop.AgeInputConfirm_Below, ServerDataManager.I.UserSetting?.PurchaseLimitation?.GetNonPurchasableBelowAge());
}

/// <summary>Tells how much can be spent each month.</summary>
public sealed class UIAgeVerificationAboveThresholdDialog : UIAgeVerificationAnswer<UIAgeVerificationAboveThresholdDialog.Param>
{
    public const string AssetPath = "UI/RubyShop/Dialog_Ageverification_Confirm_Set";

    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <summary>
        /// Null is what selects the sentence without a limit. A limit of 0 is still a limit and is
        /// written out as a number.
        /// </summary>
        public int? ChargeLimit;
    }

    protected override string Describe(Param? param) => param?.ChargeLimit is { } limit
        ? Text(TextIdRubyShop.AgeVerification_AboveThreshold_Limit, Utility.FormatNumber(limit))
        : Text(TextIdRubyShop.AgeVerification_AboveThreshold_NoLimit);

    /// <summary>There is only one answer.</summary>
    protected override bool TryDecline(out bool answer) => answer = true;
}
