using Engine.Text;
using Engine.UI;
using Multilingual;

namespace Authoring.Screens;

/// <summary>The question before rubies are spent.</summary>
sealed class RubyQuestion : IContent
{
    public void Declare(ContentList list)
        => list.Screen<UIGoldUseConfirmDialog>(UIGoldUseConfirmDialog.AssetPath, static (top, dialog) => Make(top, dialog));

    /// <param name="addWares">Shows what is bought, below its name.</param>
    public static void Make(SceneObject top, UIGoldUseConfirmDialog dialog, Action<SceneObject>? addWares = null)
    {
        top.Dim();
        dialog.window = top.GrowingFrame(Style.SmallFrame.X, TextIdCommon.CommonDialogTitle.Word(), canClose: false);
        var panel = dialog.window.Owner;
        panel.Get<VerticalLayout>()!.Spacing = 28;
        dialog.m_Transition = panel.PopTransition();
        dialog.nameTexts = [panel.Paragraph("Name", "", Style.Body.Centered() with { Size = 44, Weight = FontWeight.ExtraBold })];
        dialog.nameSuffixTexts = [panel.Paragraph("Suffix", "")];
        dialog.offerPeriodTexts = [panel.Paragraph("Period", "", Style.Small.Centered(), Style.Faint)];
        addWares?.Invoke(panel);

        var sum = panel.Line("Sum", 300);
        sum.Surface("Paper", Place.Fill(-8, -8, -8, -8), "card").TouchTarget = false;
        dialog.paidOnlyRootObj = sum;
        dialog.paidOnlyInfo = new UIGoldUseConfirmDialog.CurrencyInfo
        {
            usedValueText = Value("つかう ルビー", 20, Style.Mark), beforeValueText = Value("いまの ルビー", 112, Style.Ink),
            afterValueText = Value("のこる ルビー", 204, Style.Ink),
        };

        var law = panel.Line("Law", 64);
        var link = law.Text("Link", Place.Fill(), TextIdSetting.System_Information_Commercial.Word(), Style.Small.Centered(), Style.Sea);
        link.TouchTarget = true;
        law.Add<Button>().Calls(dialog.OnClickUnspecifiedCommercialLaw).Target = link;

        var buttons = panel.Line("Buttons", 124);
        buttons.Button("Cancel", Place.At(0, 0.5f, 8, 0, 350, 116), Style.No, "やめる").Calls(dialog.window.OnClickCancel);
        buttons.Button("Ok", Place.At(1, 0.5f, -8, 0, 350, 116), Style.Go, "つかう", Icons.Get("ruby"))
            .Calls(dialog.window.OnClickOk).Marked(MarkerName.Lottery_Popup_ExecButton);

        Label Value(string heading, float from, Color color)
        {
            var line = sum.Box(heading, Place.Top(from, 76, 36));
            line.Text("Heading", Place.Fill(0, 0, 280, 0), heading, Style.Body);
            line.Picture("Ruby", Place.At(1, 0.5f, -196, 0, 60, 60), Icons.Get("ruby"));
            return line.Text("Value", Place.At(1, 0.5f, 0, 0, 190, 64), "", Style.Number, color);
        }
    }
}
