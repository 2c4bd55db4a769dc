/*
 * Builds the dialogs around spending, and those that show what a pass gives. The first class
 * covers the question of age with its three answers, the confirmation of a payment, and the list
 * of what a building needs; the second covers two bonus dialogs. Answers that differ only in
 * whether one may refuse share MakeAnswer, and the bonus dialogs share Make, which returns its
 * panel so that more can be added. Sums, limits and names are left empty for the running dialogs,
 * and clicks go to the dialog or its window.
 */
using Engine.UI;
using Multilingual;

namespace Authoring.Screens;

/// <summary>The questions that come before somebody spends rubies or money.</summary>
sealed class MoneyDialogs : IContent
{
    public void Declare(ContentList list)
    {
        list.Screen<UIAgeVerificationInputDialog>(UIAgeVerificationInputDialog.AssetPath, MakeBirthday);
        // A lambda is needed because a method with an optional parameter can't be passed directly
        // where a delegate with two parameters is expected. The type of the dialog also settles
        // TParam.
        list.Screen<UIAgeVerificationConfirmDialog>(
            UIAgeVerificationConfirmDialog.AssetPath, static (top, dialog) => MakeAnswer(top, dialog));
        list.Screen<UIAgeVerificationBelowThresholdDialog>(
            UIAgeVerificationBelowThresholdDialog.AssetPath, static (top, dialog) => MakeAnswer(top, dialog));
        // Here the player can only agree, so the dialog has neither a button for no nor a way to
        // close it.
        list.Screen<UIAgeVerificationAboveThresholdDialog>(
            UIAgeVerificationAboveThresholdDialog.AssetPath, static (top, dialog) => MakeAnswer(top, dialog, canRefuse: false));
        list.Screen<UIContinuousBuyConfirm>(UIContinuousBuyConfirm.AssetPath, MakePayment);
        list.Screen<UIDialogShopBuildInfo>(UIDialogShopBuildInfo.AssetPath, MakeBuildInfo);
    }

    static void MakeBirthday(SceneObject top, UIAgeVerificationInputDialog dialog)
    {
        // The number of rows in the table of limits. Both lists of texts are made from it, so the
        // age at an index belongs to the limit at the same index.
        const int brackets = 2;
        (dialog.window, dialog.transition) = top.Dialog(new Vector2(Style.MediumFrame.X, 1170), "");
        var panel = dialog.window.Owner;
        panel.Text("Question", Place.Top(104, 60, 60), "いつ 生まれましたか？", Style.Body.Centered() with { Size = 44 });
        // The local function Number builds into panel, so panel has to be set before this call.
        // Position and width, -200 and 300, match the wheel for years below, just as 130 and 190
        // match the one for months; move them in pairs.
        dialog.yearInputText = Number("Year", -200, 300, "2000", 4);
        panel.Text("YearWord", Place.At(0.5f, 1, -12, -204, 60, 100), "年", Style.Body.Centered());
        dialog.monthInputText = Number("Month", 130, 190, "1", 2);
        panel.Text("MonthWord", Place.At(0.5f, 1, 262, -204, 60, 100), "月", Style.Body.Centered());
        dialog.yearWheel = panel.NumberWheel("Years", Place.At(0.5f, 1, -200, -324, 300, 288));
        dialog.monthWheel = panel.NumberWheel("Months", Place.At(0.5f, 1, 130, -324, 190, 288));
        // Begins at 660, below the wheels, which end at 324 + 288 = 612. Its rows start at 78 and
        // 158 and are 64 high, so the second ends at 222 of 260.
        var table = panel.Surface("Limits", Place.Top(660, 260, 60), "well").Owner;
        table.Text("Heading", Place.Top(16, 50, 32), "この島で あそぶのに", Style.Small.Centered(), Style.Faint);
        dialog.purchaseAgeTexts =
        [
            .. Enumerable.Range(0, brackets).Select(i => table.Text($"Age{i}", Place.At(0, 1, 40, -78 - i * 80, 340, 64), "", Style.Body)),
        ];
        dialog.purchaseLimitationTexts = [.. Enumerable.Range(0, brackets)
            .Select(i => table.Text($"Limit{i}", Place.At(1, 1, -40, -78 - i * 80, 400, 64), "", Style.Number with { Size = 36 }))];
        panel.Button("No", Place.At(0, 0, 56, 60, 360, 116), Style.No, "やめる").Calls(dialog.window.OnClickCancel);
        dialog.okBtn = panel.Button("Yes", Place.At(1, 0, -56, 60, 360, 116), Style.Go, TextIdPhoto.ExplainConfirmGalaryYes.Word())
            .Calls(dialog.window.OnClickOk);

        // Makes a field that shows a figure but isn't typed into directly: the form is disabled,
        // and the UIInputText on the box around it, with a touch area of its own, holds the form
        // and its label.
        UIInputText Number(string name, float x, float width, string example, int length)
        {
            var owner = panel.Box(name, Place.At(0.5f, 1, x, -204, width, 100));
            owner.Add<TouchArea>();
            var input = owner.Add<UIInputText>();
            input.form = owner.Input("Form", Place.Fill(), example, length);
            (input.form.Enabled, input.text) = (false, input.form.Label!);
            return input;
        }
    }

    /// <summary>
    /// Builds an age answer with a body text and one or two buttons. When canRefuse is false, three
    /// things change together: the window can't be closed, the button for no is left out, and the
    /// one for yes moves to the middle and grows from 350 to 400.
    /// </summary>
    static void MakeAnswer<TParam>(SceneObject top, UIAgeVerificationAnswer<TParam> dialog, bool canRefuse = true) where TParam : class
    {
        (dialog.window, dialog.transition) = top.Dialog(Style.SmallFrame, "", canClose: canRefuse);
        var panel = dialog.window.Owner;
        dialog.bodyText = panel.Text("Words", Place.Fill(60, 200, 60, 100), "", Style.Body.Centered());
        if (canRefuse)
            panel.Button("No", Place.At(0, 0, 52, 56, 350, 116), Style.No, TextIdCommon.Return.Word()).Calls(dialog.window.OnClickCancel);
        panel.Button(
            "Yes", canRefuse ? Place.At(1, 0, -52, 56, 350, 116) : Place.At(0.5f, 0, 0, 56, 400, 116), Style.Go,
            TextIdEmbedded.YES.Word()).Calls(dialog.window.OnClickOk);
    }

    static void MakePayment(SceneObject top, UIContinuousBuyConfirm dialog)
    {
        // Panel brings no dimming and no transition, so both are added here, the dimming first so
        // that it lies behind the window. For the same reason the buttons call the dialog itself
        // and not a window.
        top.Dim();
        var panel = top.Panel("Window", Place.Center(0, 0, 888, 830), TextIdCommon.CommonDialogTitle.Word());
        dialog.m_Transition = panel.PopTransition();
        dialog.icon = panel.FramedIcon("Thing", Place.At(0.5f, 1, 0, -104, 230, 230));
        var words = panel.Box("Words", Place.Top(356, 72, 60));
        dialog.m_PriceIcon = words.Currency("Currency", Place.Center(-210, 0, 68, 68));
        words.Text("Text", Place.Center(40, 0, 400, 60), "スタールビーを つかいます", Style.Body.Centered());
        // Shares its place with the box "Bought" below, as a payment shows either both kinds of
        // ruby or only bought ones. Both boxes are active here, so the dialog has to hide one.
        dialog.bothGoldRootObj = panel.Box("Both", Place.Top(446, 170, 90));
        dialog.bothFreeGoldInfo = Line(dialog.bothGoldRootObj, "もらった ルビー", 0);
        dialog.bothPaidGoldInfo = Line(dialog.bothGoldRootObj, "買った ルビー", 84);
        dialog.goldOnlyRootObj = panel.Box("Bought", Place.Top(446, 170, 90));
        // Starts at 40 and not at 0, which puts the single row near the middle of a box made for
        // two.
        dialog.paidGoldOnlyInfo = Line(dialog.goldOnlyRootObj, "買った ルビー", 40);
        panel.Button("No", Place.At(0, 0, 52, 56, 350, 116), Style.No, "やめる").Calls(dialog.OnClickNo);
        panel.Button("Yes", Place.At(1, 0, -52, 56, 350, 116), Style.Go, "つかう", Icons.Get("ruby")).Calls(dialog.OnClickOK);

        // Makes a row that reads heading, old amount, arrow, new amount, measured from the right
        // edge. The new amount takes 0 to 140, the arrow 150 to 202 and the old amount 216 to 356,
        // so the heading stops at 360.
        static UIContinuousBuyConfirm.CurrencyInfo Line(SceneObject holder, string heading, float from)
        {
            var line = holder.Box(heading, Place.Top(from, 76));
            line.Text("Heading", Place.Fill(0, 0, 360, 0), heading, Style.Body);
            line.Picture("Arrow", Place.At(1, 0.5f, -150, 0, 52, 52), Icons.Get("next"), Style.Faint);
            return new()
            {
                beforeValueText = line.Text("Before", Place.At(1, 0.5f, -216, 0, 140, 64), "", Style.Number),
                afterValueText = line.Text("After", Place.At(1, 0.5f, 0, 0, 140, 64), "", Style.Number, Style.Mark),
            };
        }
    }

    static void MakeBuildInfo(SceneObject top, UIDialogShopBuildInfo dialog)
    {
        (dialog.window, dialog.transition) = top.Dialog(new Vector2(Style.MediumFrame.X, 480), "たてるのに いるもの");
        dialog.buildTopInfo = DeliveryScreens.AddInfo(dialog.window.Owner);
        // Has to follow AddInfo, because it replaces the place the block was given there with one
        // that suits this window.
        Place.Center(0, -10, 800, 240).Apply(dialog.buildTopInfo.Owner.RectTransform);
    }
}

/// <summary>What the player's passes give.</summary>
sealed class PassDialogs : IContent
{
    public void Declare(ContentList list)
    {
        // The height is all this dialog needs beyond the shared parts, so the returned panel isn't
        // used.
        list.Screen<UISubscriptionStoreBonus>(UISubscriptionStoreBonus.AssetPath, static (top, dialog) => Make(top, dialog, 680));
        list.Screen<UISubscriptionLoginBonus>(UISubscriptionLoginBonus.AssetPath, static (top, dialog) =>
        {
            // The grid reserves the full size of a cell, but the cell is shown at this scale, so
            // the spacing is reduced by what the shrinking leaves free. For a cell 200 wide, that
            // is 18 - 0.24 * 200 = -30: the cell fills 152 of its 200, and 48 - 30 leaves the
            // wanted 18.
            const float scale = 0.76f;
            var panel = Make(top, dialog, 1270);
            // The insets keep the days between the period text, which ends at 436 from the top,
            // and the buttons, which reach 172 from the bottom. The cell is only a pattern, handed
            // to the dialog with the grid and the scale.
            var (days, cell) = (panel.Box("Days", Place.Fill(40, 190, 40, 460)).Add<GridLayout>(), LoginBonusScreen.PlainCell(panel));
            // Small cells leave gaps of their own.
            (days.CellSize, days.Spacing) = (cell.RectTransform.SizeDelta, new Vector2(18) - (1 - scale) * cell.RectTransform.SizeDelta);
            (days.Count, days.Align) = (4, new Vector2(0.5f));
            (dialog.loginBonusCellsRoot, dialog.loginBonusCellTemplate, dialog.loginBonusCellScale) = (days.Transform, cell, scale);
        });
    }

    static SceneObject Make(SceneObject top, UISubscriptionBonus dialog, float height)
    {
        // Stops touches beside the window from reaching what lies behind; it is made first so that
        // the window stays above it.
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        dialog.uiWindow = top.Frame(new Vector2(Style.MediumFrame.X, height), "");
        var panel = dialog.uiWindow.Owner;
        dialog.transition = panel.PopTransition();
        dialog.subscriptionNameText = panel.Text("Name", Place.Top(100, 64, 60), "", Style.Body.Centered() with { Size = 44 });
        dialog.explainText = panel.Text("Words", Place.Top(176, 130, 60), "", Style.Body.Centered());
        dialog.remainingText = panel.RemainingTime("Left", Place.At(0.5f, 1, 70, -322, 280, 56));
        var period = panel.Text("Until", Place.Top(388, 48, 60), "", Style.Small.Centered(), Style.Faint);
        // The component sits on the label's own object and writes to that label, so the label has
        // to exist first.
        dialog.remainigPeriod = period.Owner.Add<UIRemainingPeriod>();
        dialog.remainigPeriod.timeText = period;
        panel.Button("Help", Place.At(0, 0, 56, 56, 360, 116), Style.Calm, "くわしく", Icons.Get("help")).Calls(dialog.OnTapHelp);
        panel.Button("Ok", Place.At(1, 0, -56, 56, 360, 116), Style.Go, "とじる").Calls(dialog.uiWindow.OnClickCancel);
        // Returned so that the login bonus can put its grid of days into the same panel.
        return panel;
    }
}
