using Authoring.Art;
using Engine.Text;
using Engine.UI;
using Engine.Video;
using Multilingual;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>Small dialogs and covers that features open now and then.</summary>
sealed class SmallDialogs : IContent
{
    const string TicketPath = "UI/Common/ExItemList/ExItemListItem",
        SortPath = "UI/Common/Dialog/Dialog_Sort/SortItem",
        SortFilterPath = "UI/Common/Dialog/Dialog_Sort/SortFilterItem";

    public void Declare(ContentList list)
    {
        list.Screen<UIDialogAccountUserID>(UIDialogAccountUserID.AssetPath, MakeUserId);
        list.Screen<UIDialogItemInformation>(UIDialogItemInformation.AssetPath, MakePackage);
        list.Screen<UIExItemList>(UIExItemList.AssetPath, MakeTickets);
        list.BuiltIn(TicketPath, static () => Template.From(MakeTicket()));
        list.Screen<UISortDialog>(UISortDialog.AssetPath, MakeSorts);
        list.BuiltIn(SortPath, static () => Template.From(MakeSort()));
        list.Screen<UISortFilterDialog_Old>(UISortFilterDialog_Old.AssetPath, MakeSortFilter);
        list.BuiltIn(SortFilterPath, static () => Template.From(MakeSortFilterItem()));
        list.Screen<UICompleteDialog>(UICompleteDialog.AssetPath, MakeComplete);
        list.Screen<UIMoviePlay>(
            UIMoviePlay.AssetPath,
            static (top, screen) => (screen.rawImage, screen.videoPlayer, _) = MakeMovie(top, screen.OnPressSkip));
        list.Screen<UITitleMovie>(
            UITitleMovie.AssetPath,
            static (top, screen) => (screen.rawImage, screen.videoPlayer, screen.skipButton) = MakeMovie(top, screen.OnSkip));
    }

    static void MakeUserId(SceneObject top, UIDialogAccountUserID dialog)
    {
        top.Dim();
        dialog.window = top.GrowingFrame(Style.SmallFrame.X, "ユーザーID");
        var panel = dialog.window.Owner;
        dialog.transition = panel.PopTransition();
        panel.Paragraph("Why", "あなたの なまえと ばんごうです。", Style.Small.Centered(), Style.Faint);
        dialog.userNameText = panel.Line("Id", 120).Surface("Well", Place.Fill(), "well").Owner
            .Text("Text", Place.Fill(24, 8, 24, 8), "", Style.Number.Centered() with { Size = 48 });
        dialog.userCodeText = panel.Paragraph("Code", "", Style.Number.Centered());
        var buttons = panel.Line("Buttons", 124);
        buttons.Button("Copy", Place.Center(0, 0, 460, 116), Style.Go, "なまえを コピー").Calls(dialog.OnClickCopy);
        dialog.doneCopyTextObj = buttons.Plate("Done", Place.At(1, 1, 0, 30, 260, 52), "コピーしました", Style.Leaf).Owner.Transform.Parent!.Owner;
    }

    static void MakePackage(SceneObject top, UIDialogItemInformation dialog)
    {
        (dialog.window, dialog.transition) = top.GrowingDialog(Style.SmallFrame.X, "しょうひん");
        var panel = dialog.window.Owner;
        dialog.iconImage = panel.FramedPicture(240);
        dialog.nameText = panel.Paragraph("Name", "", Style.Body.Centered() with { Size = 44, Weight = FontWeight.ExtraBold });
        dialog.infoText = panel.Paragraph("Info", "");
    }

    static void MakeTickets(SceneObject top, UIExItemList screen)
    {
        (screen.window, screen.transition) = top.Dialog(new Vector2(Style.MediumFrame.X, 1300), "");
        var panel = screen.window.Owner;
        screen.scrollView = panel.List("Tickets", Place.Fill(36, 220, 36, 84));
        screen.window.FitsList(screen.scrollView);
        screen.listItem = ContentBuild.Get<Template>(TicketPath);
        screen.textCaution = panel.Text("Caution", Place.Bottom(36, 160, 64), "", Style.Small, Style.Faint);
    }

    static SceneObject MakeTicket()
    {
        var top = Kit.New("Ticket", Place.Center(0, 0, 800, 156));
        var cell = top.Add<UIExItemListItem>();
        top.Surface("Card", Place.Fill(-8, -8, -8, -8), "card").TouchTarget = false;
        cell.icon = top.Picture("Icon", Place.At(0, 0.5f, 28, 0, 112, 112), null);
        cell.icon.KeepAspect = true;
        top.Text("Left", Place.Fill(172, 76, 240, 16), "のこり", Style.Body);
        cell.itemDetailText = top.Text("Amount", Place.At(1, 0, -36, 16, 200, 56), "", Style.Number, Style.Mark);
        cell.textRemainTime = top.Text("Remaining", Place.Fill(400, 76, 36, 16), "", Style.Number);
        cell.textRemainDetailTime = top.Text("Until", Place.Fill(172, 20, 36, 84), "", Style.Small, Style.Faint);
        return top;
    }

    static void MakeSorts(SceneObject top, UISortDialog dialog)
    {
        top.Dim();
        dialog.window = top.Frame(new Vector2(Style.SmallFrame.X, 900), "");
        var panel = dialog.window.Owner;
        dialog.m_Transition = panel.PopTransition();
        dialog.scrollView = panel.List("Sorts", Place.Fill(36, 190, 36, 84));
        dialog.listItem = ContentBuild.Get<Template>(SortPath);
        panel.Button("Ok", Place.At(0.5f, 0, 0, 52, 420, 116), Style.Go, "きめる").Calls(dialog.window.OnClickOk);
    }

    static SceneObject MakeSort()
    {
        var top = MakeChoice(out var rest, out var chosen);
        var cell = top.Add<UISortDialogListItem>();
        (cell.buttonNormalRoot, cell.buttonNormalText) = (rest.Owner, Words(rest, Style.Faint));
        (cell.buttonSelectedRoot, cell.buttonSelectedText) = (chosen.Owner, Words(chosen, Style.Ink));
        top.Get<Button>()!.Calls(cell.OnClick);
        return top;
    }

    static SceneObject MakeSortFilterItem()
    {
        var top = MakeChoice(out var rest, out var chosen);
        var cell = top.Add<UISortFilterDialogListItem>();
        (cell.buttonNormalRoot, cell.buttonNormalText, cell.buttonNormalIcon) = (rest.Owner, Words(rest, Style.Faint), Badge(rest));
        cell.buttonSelectedRoot = chosen.Owner;
        cell.buttonSelectedText = Words(chosen, Style.Ink);
        cell.buttonSelectedIcon = Badge(chosen);
        top.Get<Button>()!.Calls(cell.OnClick);
        return top;

        static Image Badge(Image ground)
        {
            var badge = ground.Owner.Picture("Rank", Place.Center(0, 0, 96, 96), null);
            badge.KeepAspect = true;
            return badge;
        }
    }

    static SceneObject MakeChoice(out Image rest, out Image chosen)
    {
        var top = Kit.New("Choice", Place.Center(0, 0, 740, 120));
        rest = top.Surface("Rest", Place.Fill(-8, -8, -8, -8), "card");
        chosen = top.Surface("Chosen", Place.Fill(-8, -8, -8, -8), "card-chosen");
        top.Add<TouchArea>();
        top.Add<ButtonSE>().button = top.Add<Button>();
        return top;
    }

    static Label Words(Image ground, Color color)
        => ground.Owner.Text("Text", Place.Fill(40, 16, 40, 16), "", Style.Body.Centered(), color);

    static void MakeSortFilter(SceneObject top, UISortFilterDialog_Old dialog)
    {
        top.Dim();
        dialog.window = top.Frame(new Vector2(Style.SmallFrame.X, 1100), "");
        var panel = dialog.window.Owner;
        dialog.m_Transition = panel.PopTransition();
        dialog.tabRoot = panel.Tabs(
            "Tabs",
            Place.Top(110, 104, 56),
            TextIdSortFilter.SortFilterDialog_SortTitle.Word(),
            TextIdSortFilter.SortFilterDialog_FilterTitle.Word());
        var (rest, chosen) = (dialog.tabRoot.tabs[1].inactiveRoot!, dialog.tabRoot.tabs[1].activeRoot!);
        (dialog.filterTabTitleInactiveSelectText, dialog.filterTabTitleInactiveSelectIcon) = Title(rest);
        (dialog.filterTabTitleActiveSelectText, dialog.filterTabTitleActiveSelectIcon) = Title(chosen);
        dialog.scrollView = panel.List("Choices", Place.Fill(36, 190, 36, 236));
        dialog.listItem = ContentBuild.Get<Template>(SortFilterPath);
        panel.Button("Ok", Place.At(0.5f, 0, 0, 52, 420, 116), Style.Go, "きめる").Calls(dialog.window.OnClickOk);

        static (Label Text, Image Icon) Title(SceneObject tab)
        {
            var icon = tab.Picture("Rank", Place.At(1, 1, 0, 16, 72, 72), null);
            icon.KeepAspect = true;
            return (tab.Text("Chosen", Place.Bottom(0, 30), "", Style.Small.Centered()), icon);
        }
    }

    static void MakeComplete(SceneObject top, UICompleteDialog dialog)
    {
        top.Dim();
        top.Add<Button>().Calls(dialog.OnTapToClose);
        var life = top.Box("Life", Place.Center(0, 60, 900, 700));
        dialog.animator = life.Add<SimpleTweenSequencePlayer>();
        (dialog.animator.list, dialog.animator.isPlayOnEnable) = ([Moves.PopIn(), Moves.PopOut()], false);
        life.Picture("Cat", Place.Center(0, 210, 520, 520), PaintedMewkin.Host.Glad.Cut(520));
        life.Ribbon("Ribbon", Place.Center(0, -90, 860, 150), "できあがり！");
        life.Text("Tap", Place.Center(0, -240, 700, 60), "タップして つづける", Style.Body.Centered().Outlined(Style.Shadow), Style.OnDark);
    }

    static (RawImage Image, VideoPlayer Player, Button Skip) MakeMovie(SceneObject top, Action skip)
    {
        top.Picture("Ground", Place.Fill(-4, -4, -4, -4), null, Style.Paper).TouchTarget = true;
        var image = top.Box("Movie", Place.Fill()).Add<RawImage>();
        (image.TouchTarget, image.Enabled, image.KeepAspect) = (false, false, true);
        return (image, top.Add<VideoPlayer>(), top.Button("Skip", Place.At(1, 1, -48, -48, 280, 112), Style.No, "スキップ").Calls(skip));
    }
}
