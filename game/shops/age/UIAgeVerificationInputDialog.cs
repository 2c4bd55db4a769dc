/*
 * Asks for the year and month of birth, typed or turned on a wheel, and has the server register
 * them. Every finished edit goes through Check, which sets the OK button from enableYear and
 * enableMonth; the wheels write into the fields and so take the same way. Confirm repeats the date
 * in a second dialog, and Register then makes two server calls with a warning between them if the
 * player may not spend. The dialog answers true when Register has succeeded, and Open turns a
 * cancelled question into false.
 */
using System.Collections;
using System.Globalization;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Asks when the player was born, before money could be spent. The answer tells whether the server knows it now.</summary>
public sealed class UIAgeVerificationInputDialog : UIQuestion<AppUIStackerDefaultParam, bool>
{
    public const string AssetPath = "UI/RubyShop/Dialog_Ageverification";

    const int YearLength = 4, Years = 110, UsualYear = 2000, Months = 12;

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public Button okBtn = null!;
    public UIInputText yearInputText = null!, monthInputText = null!;

    /// <summary>For whoever has no keys at hand.</summary>
    public UINumberWheel yearWheel = null!, monthWheel = null!;

    /// <summary>A line for each bracket: who, and how much a month.</summary>
    public Label[] purchaseAgeTexts = [], purchaseLimitationTexts = [];

    /// <summary>
    /// Both start false and are set as the fields end their edits, so the button stays off until
    /// each field has held a good value, whatever the wheels show at first.
    /// </summary>
    bool enableYear, enableMonth;

    /// <returns>The server knows it now.</returns>
    public static async Task<bool> Open()
    {
        // Loaded before the dialog opens, because OnOpen already reads these texts. It stands
        // ahead of the try, so Unload is paired with a load that succeeded.
        await TextHolder.I.LoadAwaitable([Category.RubyShop]);
        try
        {
            return await CommonUI.I.Stacker.Ask<UIAgeVerificationInputDialog, bool>(
                AssetPath, new AppUIStackerDefaultParam { enableFader = true });
        }
        catch (OperationCanceledException)
        {
            return false;
        }
        finally
        {
            TextHolder.I.Unload([Category.RubyShop]);
        }
    }

    public override UITransitionBase GetTransition() => transition;

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        window.Setup(Text(TextIdCommon.CommonDialogTitle), null, () => Confirm().Forget(), () => OnEscape(null));
        okBtn.Interactable = false;
        // The flag is assigned while the arguments are evaluated, so Check already sees the new
        // value when it sets the button. "1990" is good, "90" fails on its length and "0000" on
        // being zero.
        yearInputText.OnCallbackEndEdit += (_, text) => Check(
            yearInputText, enableYear = text.Length == YearLength && NumberOf(text) is > 0);
        monthInputText.OnCallbackEndEdit += (_, text) => Check(monthInputText, enableMonth = NumberOf(text) is >= 1 and <= Months);
        var thisYear = ServerDataManager.I.Time.Now.Year;
        // If this year is 2030, the wheel runs from 1920 to 2030 and first shows 2000.
        Join(yearWheel, yearInputText, thisYear - Years, thisYear, UsualYear);
        Join(monthWheel, monthInputText, 1, Months, 1);
        SetPurchaseAgeLimitationText();
        return null;
    }

    /// <summary>What is turned stands in the field, and what is typed stands on the wheel.</summary>
    static void Join(UINumberWheel wheel, UIInputText input, int first, int last, int shown)
    {
        wheel.Setup(first, last, shown);
        wheel.Chosen += number =>
        {
            // The number is put in without an event, so the end of the edit is called by hand to
            // have it checked like typed text.
            input.form.SetWithoutEvent($"{number}");
            input.OnEndEdit();
        };
        input.form.Ended.Add(text =>
        {
            // Text that is no number leaves the wheel where it stood.
            if (NumberOf(text) is { } typed)
                wheel.Setup(first, last, typed);
        });
    }

    /// <summary>
    /// NumberStyles.None lets nothing but digits through: an empty text, "-5", " 7" and a number
    /// too big for an int all give null.
    /// </summary>
    static int? NumberOf(string text)
        => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;

    /// <summary>What is no number is gone again.</summary>
    void Check(UIInputText input, bool isGood)
    {
        // A number out of range stays to be corrected: 13 as a month is left in the field with the
        // button off, while "abc" gives way to the placeholder.
        if (!isGood && NumberOf(input.InputText) is null)
            input.form.SetWithoutEvent(input.Placeholder);
        okBtn.Interactable = enableYear && enableMonth;
    }

    void SetPurchaseAgeLimitationText()
    {
        var brackets = ServerDataManager.I.UserSetting?.PurchaseLimitation?.GetPurchasableAgeLimitation() ?? [];
        // Stops at the shorter of brackets and age labels. The limit labels share the index, so
        // they must be at least as many as the rows filled.
        for (var i = 0; i < Math.Min(brackets.Length, purchaseAgeTexts.Length); i++)
        {
            // The last bracket has its lower age told, the others their upper one: of three
            // brackets, rows 0 and 1 use AgeTo and row 2 uses AgeFrom. Last is counted among the
            // brackets, not the labels.
            var isLast = i == brackets.Length - 1;
            purchaseAgeTexts[i].Text = Text(
                isLast ? TextIdRubyShop.AgeVerification_PurchaseAge_Above : TextIdRubyShop.AgeVerification_PurchaseAge_Below,
                isLast ? brackets[i].AgeFrom : brackets[i].AgeTo);
            purchaseLimitationTexts[i].Text = Text(
                isLast ? TextIdRubyShop.AgeVerification_PurchaseLimitation_Above : TextIdRubyShop.AgeVerification_PurchaseLimitation_Below,
                Utility.FormatNumber(brackets[i].ChargeLimit ?? 0));
        }
    }

    async Task Confirm()
    {
        if (!CanAnswer || !enableYear || !enableMonth)
            return;
        // Read once before the question, so the date that is confirmed is also the one that is
        // sent.
        var (year, month) = (yearInputText.InputText, monthInputText.InputText);
        if (await Ask<UIAgeVerificationConfirmDialog>(UIAgeVerificationConfirmDialog.AssetPath, new UIAgeVerificationConfirmDialog.Param
        {
            year = year, month = month,
        })
            && await Register(NumberOf(year)!.Value, NumberOf(month)!.Value))
            Answer(true);
    }

    async Task<bool> Register(int year, int month)
    {
        if (await NetworkManager.Ask(new UserSettingConfirmBirthdayApi { Param = { Year = year, Month = month } }) is not { } found)
            return false;
        // Comes before the register call, so declining here leaves that call unmade. Agreeing goes
        // on to register, even though the player may not spend.
        if (found.PurchaseAgeLimitation is { Charge: false }
            && !await Ask<UIAgeVerificationBelowThresholdDialog>(
                UIAgeVerificationBelowThresholdDialog.AssetPath, new AppUIStackerDefaultParam()))
            return false;
        if (await NetworkManager.Ask(new UserSettingRegisterBirthdayApi { Param = { Year = year, Month = month } }) is not { } registered)
            return false;
        // The date is registered by now, so it doesn't matter how this dialog closes: the result
        // is true either way.
        if (registered.PurchaseAgeLimitation is { Charge: true } bracket)
            await Ask<UIAgeVerificationAboveThresholdDialog>(
                UIAgeVerificationAboveThresholdDialog.AssetPath,
                new UIAgeVerificationAboveThresholdDialog.Param { ChargeLimit = bracket.ChargeLimit });
        return true;
    }

    /// <summary>However the question closes, that is an answer.</summary>
    async Task<bool> Ask<T>(string path, AppUIStackerDefaultParam param) where T : class, IQuestion<bool>
    {
        (param.enableFader, param.canHideAnimation) = (true, false);
        try
        {
            // Cancelling counts as a no. After the repeated date, that ends Confirm without an
            // Answer.
            return await Stacker!.Ask<T, bool>(path, param);
        }
        catch (OperationCanceledException)
        {
            return false;
        }
    }
}
