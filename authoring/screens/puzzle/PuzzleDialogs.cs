using Engine.Text;
using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Authoring.Screens;

/// <summary>Questions and answers around a game.</summary>
sealed class PuzzleDialogs : IContent
{
    const string Window = "window";

    public void Declare(ContentList list)
    {
        list.Screen<UIPuzzleResumeDialog>(UIPuzzleResumeDialog.AssetPath, MakeResume);
        list.Screen<UIPuzzleRetryDialog>(UIPuzzleRetryDialog.AssetPath, static (top, dialog) => MakeRetry(top, dialog));
        list.Screen<UIPuzzleRetryNoticeDialog>(UIPuzzleRetryNoticeDialog.AssetPath, MakeRetryNotice);
        list.Screen<UIPuzzlePause>(UIPuzzlePause.AssetPath, MakePause);
        list.Screen<UIPuzzleUseSkillItem>(UIPuzzleUseSkillItem.AssetPath, MakeUse);
        list.Screen<UIPuzzleEmptySkillDialog>(UIPuzzleEmptySkillDialog.AssetPath, MakeEmpty);
        list.Screen<UIPuzzleSkillItemDetailDialog>(UIPuzzleSkillItemDetailDialog.AssetPath, MakeDetail);
        list.Screen<UIPuzzleSkillItemDialog>(UIPuzzleSkillItemDialog.AssetPath, MakeHelpers);
        list.Screen<UIPuzzleGradeUpDialog>(UIPuzzleGradeUpDialog.AssetPath, MakeGradeUp);
    }

    static SceneObject Start(
        SceneObject top, string title, out UIWindow window, out UITransitionTweenAnimation transition, float width = 888)
    {
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        window = top.GrowingFrame(width, title);
        transition = window.Owner.PopTransition();
        return window.Owner;
    }

    /// <summary>Two buttons in a line: back at the left, on at the right.</summary>
    static Button YesNo(SceneObject panel, string yes, Action onYes, string no, Action onNo)
    {
        var line = panel.Line("Buttons", 124);
        line.Button("No", Place.At(0, 0.5f, 20, 0, 330, 116), Style.No, no).Calls(onNo);
        return line.Button("Yes", Place.At(1, 0.5f, -20, 0, 370, 116), Style.Go, yes).Calls(onYes);
    }

    static Label TextOf(Button button) => button.Owner.FindByName("Text")!.Get<Label>()!;

    static void MakeResume(SceneObject top, UIPuzzleResumeDialog dialog)
    {
        var panel = Start(top, "", out dialog.window, out var transition);
        dialog.transition = transition;
        dialog.titleText = dialog.window.headerText!;
        dialog.ticket = panel.Line("Ticket", 290).PuzzleTicket("Card", Place.Center(0, 0, 226, 278));
        dialog.bodyText = panel.Paragraph("Body", "");
        dialog.okText = TextOf(YesNo(panel, "", dialog.OnClickOk, "あとで", dialog.OnClickClose));
    }

    static SceneObject MakeRetry(SceneObject top, UIPuzzleRetryDialogBase dialog)
    {
        top.Box("Behind", Place.Fill()).Add<TouchArea>();
        dialog.window = top.GrowingFrame(888, "");
        var panel = dialog.window.Owner;
        panel.Tag(Window);
        dialog.sequencePlayer = panel.Moving(Moves.PopIn(Window), Moves.PopOut(Window));
        panel.Line("Picture", 210).Picture("Cat", Place.Center(0, 0, 220, 220), Icons.Get("cat-sad"));
        dialog.body = panel.Paragraph("Body", "");
        var line = panel.Line("Buttons", 124);
        line.Button("GiveUp", Place.At(0, 0.5f, 0, 0, 300, 116), Style.No, "やめる").Calls(dialog.OnClickCancel);
        dialog.retryButton = BoardHeader.RetryWords(
            line.Button("Retry", Place.At(1, 0.5f, 0, 0, 430, 116), Style.Go, "").Calls(dialog.OnClickRetry));
        return panel;
    }

    static void MakeRetryNotice(SceneObject top, UIPuzzleRetryNoticeDialog dialog)
    {
        var line = MakeRetry(top, dialog).Line("Balance", 110);
        line.Transform.SiblingIndex = dialog.body.Transform.SiblingIndex + 1;
        line.Tag("balance");
        dialog.textGoldCount = line.CurrencyPill("Rubies", Place.Center(0, 0, 320, 96), "ruby", "");
        dialog.goldTransition = line.Moving(Moves.PopIn("balance"));
    }

    static void MakePause(SceneObject top, UIPuzzlePause dialog)
    {
        var panel = Start(top, "いまの ようす", out dialog.window, out var transition, 936);
        dialog.transition = transition;
        dialog.windowBg = dialog.window.Owner.FindByName("Paper")!.Get<Image>()!;
        var won = panel.Line("Won", 150);
        dialog.noItemsRoot = won.Text(
            "Nothing", Place.Fill(), "まだ なにも あつまっていません。\nおなじ ピースを つないで タップ！", Style.Body.Centered(), Style.Faint).Owner;
        var row = won.Add<HorizontalLayout>();
        (row.Spacing, row.Align) = (20, new Vector2(0.5f));
        dialog.noItemsRoot.Add<LayoutElement>().Ignore = true;
        dialog.listItems = [.. Enumerable.Range(0, 4).Select(i =>
        {
            var well = won.Surface($"Thing{i}", Place.Center(0, 0, 150, 150), "well").Owner;
            var item = well.Add<UIPuzzlePauseListItem>();
            item.icon = well.Picture("Icon", Place.Fill(16, 30, 16, 6), null);
            item.icon.KeepAspect = true;
            item.amount = well.Text("Amount", Place.Bottom(2, 46, 10), "", (Style.Number with { Size = 34 }).Outlined(Color.White));
            return item;
        })];
        dialog.scoreBonus = ScoreBar(panel.Line("Score", 230));
        dialog.mewkinCells = [];
        panel.Line("Buttons", 124).Button("Again", Place.Center(0, 0, 520, 116), Style.Calm, "はじめから やりなおす", Icons.Get("turn"))
            .Calls(dialog.OnClickReload);
    }

    static UIPuzzlePauseScoreBonus ScoreBar(SceneObject owner)
    {
        const int Steps = 5;
        var bar = owner.Add<UIPuzzlePauseScoreBonus>();
        owner.Text("Label", Place.Top(0, 48), "スコアボーナス", Style.Body.Centered());
        bar.scoreSlider = owner.Gauge("Gauge", Place.Bottom(60, 40), 0);
        var on = new List<Label>();
        var off = new List<Label>();
        var scores = new List<Label>();
        for (var i = 0; i < Steps; i++)
        {
            var at = (i + 0.5f) / Steps;
            var reached = owner.Plate($"Reached{i}", Place.At(at, 0, 0, 108, 128, 56), "", Style.Go.Bottom);
            on.Add(reached);
            off.Add(owner.Plate($"Ahead{i}", Place.At(at, 0, 0, 108, 128, 56), ""));
            scores.Add(owner.Text($"Points{i}", Place.At(at, 0, 0, 8, 150, 44), "", Style.Small.Centered()));
        }
        (bar.bonusOnText, bar.bonusOffText, bar.scoreText) = ([.. on], [.. off], [.. scores]);
        (bar.bonusOnObj, bar.bonusOffObj) = ([.. on.Select(PlateOf)], [.. off.Select(PlateOf)]);
        return bar;
    }

    static SceneObject PlateOf(Label label) => label.Transform.Parent!.Owner;

    static void MakeUse(SceneObject top, UIPuzzleUseSkillItem dialog)
    {
        var panel = Start(top, TextIdGame.ItemDialog_PuzzleSkill_Name.Word(), out dialog.window, out var transition);
        dialog.transition = transition;
        dialog.useInfoText = panel.Paragraph("Info", "");
        dialog.useCountText = panel.Paragraph("Count", "", Style.Body.Centered() with { Size = 44 });
        YesNo(panel, "つかう", dialog.OnClickOk, "やめる", dialog.OnClickClose);
    }

    static void MakeEmpty(SceneObject top, UIPuzzleEmptySkillDialog dialog)
    {
        var panel = Start(top, TextIdGame.ItemDialog_PuzzleSkill_Name.Word(), out dialog.window, out var transition);
        dialog.transition = transition;
        dialog.icon = panel.Line("Picture", 200).Surface("Well", Place.Center(0, 0, 200, 200), "well").Owner
            .Picture("Icon", Place.Fill(20, 20, 20, 20), null);
        dialog.emptyText = panel.Paragraph("Text", "");
        YesNo(
            panel, TextIdGame.Dialog_Button_ToRubyShop.Word(), dialog.OnClickOk,
            TextIdPuzzleUI.RewardList_Chain_Close_Btn.Word(), dialog.OnClickClose);
    }

    static void MakeDetail(SceneObject top, UIPuzzleSkillItemDetailDialog dialog)
    {
        var panel = Start(top, "", out dialog.window, out var transition);
        dialog.transition = transition;
        var head = panel.Line("Head", 200);
        dialog.thumbnailBase = head.FramedIcon("Icon", Place.At(0, 0.5f, 0, 0, 200, 200));
        dialog.labelCategoryName = head.Text("Kind", Place.At(0, 1, 230, -10, 480, 44), "", Style.Small, Style.Faint);
        dialog.textName = head.Text(
            "Name", Place.At(0, 0.5f, 230, 0, 500, 70), "", Style.Body with { Size = 46, Weight = FontWeight.ExtraBold });
        dialog.itemAmount = head.Amount("Amount", Place.At(1, 0, -10, 0, 200, 60), Style.Number);
        dialog.labelEffect = panel.Paragraph("Effect", "", Style.Small.Centered(), Style.Faint);
        dialog.textDescription = panel.Paragraph("Description", "");
    }

    static void MakeHelpers(SceneObject top, UIPuzzleSkillItemDialog dialog)
    {
        var panel = Start(top, TextIdGame.ItemDialog_PuzzleSkill_Name.Word(), out dialog.window, out var transition, 936);
        dialog.transition = transition;
        panel.Paragraph("What", "こまったときに パズルで つかえます。", Style.Body.Centered(), Style.Faint);
        var line = panel.Line("Helpers", 230);
        dialog.thumbnails = [.. Enumerable.Range(0, 3).Select(index =>
        {
            var card = line.Card($"Helper{index}", Place.Center((index - 1) * 260, 0, 230, 230)).Owner;
            var thumbnail = card.Helper(Place.Fill(40, 56, 40, 24));
            card.Add<Button>().Click.Bind(dialog.OnClickThumbnail, index);
            return thumbnail;
        })];
        panel.Line("Buttons", 124)
            .Button("Shop", Place.Center(0, 0, 460, 116), Style.Go, TextIdGame.Dialog_Button_ToRubyShop.Word(), Icons.Get("shop"))
            .Calls(dialog.OnClickItemShop);
    }

    static void MakeGradeUp(SceneObject top, UIPuzzleGradeUpDialog dialog)
    {
        var panel = Start(top, "", out dialog.window, out var transition, 936);
        dialog.transition = transition;
        var cards = panel.Line("Tickets", 330);
        dialog.ownedTicket = cards.PuzzleTicket("Owned", Place.Center(-240, 0, 226, 278));
        cards.Picture("Arrow", Place.Center(-60, 0, 100, 100), Icons.Get("next"), Style.Go.Bottom);
        dialog.upgradeTicket = cards.PuzzleTicket("Better", Place.Center(120, 0, 226, 278));
        dialog.gradeUpButton = cards.IconButton("Up", Place.At(1, 0.5f, 0, 76, 124, 116), Style.Calm, Icons.Get("plus"))
            .Sounds(ButtonSE.SEType.RaiseAndLower).Calls(dialog.OnClickGradeUp);
        dialog.gradeDownButton = cards.IconButton("Down", Place.At(1, 0.5f, 0, -76, 124, 116), Style.Calm, Icons.Get("minus"))
            .Sounds(ButtonSE.SEType.RaiseAndLower).Calls(dialog.OnClickGradeDown);
        dialog.upgradeRarityText = panel.Paragraph("Grade", "", Style.Body.Centered() with { Size = 44 });
        var tokens = panel.Line("Tokens", 90);
        tokens.Picture("Icon", Place.Center(-330, 0, 84, 84), Icons.Get("elixir"));
        dialog.beforeTokenAmountText = tokens.Text("Before", Place.Center(-210, 0, 130, 80), "", Style.Number.Centered());
        tokens.Picture("Arrow", Place.Center(-110, 0, 64, 64), Icons.Get("next"), Style.Faint);
        dialog.afterTokenAmountText = tokens.Text("After", Place.Center(30, 0, 200, 80), "", Style.Number.Centered());
        tokens.Text("CostLabel", Place.Center(200, 0, 130, 60), "つかう", Style.Small, Style.Faint);
        dialog.upgradeCostText = tokens.Text("Cost", Place.Center(320, 0, 110, 80), "", Style.Number.Centered());
        dialog.okButton = panel.Line("Buttons", 124).Button("Ok", Place.Center(0, 0, 480, 116), Style.Go, "グレードアップ！")
            .Calls(dialog.OnClickOK);
    }
}
