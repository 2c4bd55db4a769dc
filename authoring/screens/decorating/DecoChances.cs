using Engine.Text;
using Engine.UI;

namespace Authoring.Screens;

/// <summary>The table that tells why things for many are worth their room.</summary>
sealed class DecoChances : IContent
{
    public const string Title = "みつけもの";

    const string RowPath = UIDecoRewardRateDialog.AssetPath + "Row", HeadPath = UIDecoRewardRateDialog.AssetPath + "Head";
    const int MostPlayers = 4, RowHeight = 108, Margin = 32;

    static readonly float[] widths = [400, 296];

    static float Width => widths.Sum() + 2 * Margin;

    public void Declare(ContentList list)
    {
        list.Screen<UIDecoRewardRateDialog>(UIDecoRewardRateDialog.AssetPath, Make);
        list.Screen<UIScrollViewTableListItem>(RowPath, MakeRow, Place.Center(0, 0, Width, RowHeight));
        list.Screen<UIScrollViewTableColumnNameItem>(
            HeadPath,
            static (top, _) => top.Text("Name", Place.Fill(), "", Style.Small.Centered() with { Weight = FontWeight.Bold }, Style.Faint),
            Place.Center(0, 0, 100, 56));
    }

    static void Make(SceneObject top, UIDecoRewardRateDialog dialog)
    {
        (dialog.window, dialog.transition) = top.GrowingDialog(Style.SmallFrame.X, Title);
        var panel = dialog.window.Owner;
        panel.Paragraph("How", "あそんでいると、ときどき なにか みつけます。\nみんなで あそぶほど よく みつかります。", Style.Body.Centered() with { Size = 34 });
        var owner = panel.Line("Table", 64 + MostPlayers * RowHeight + 48);
        var table = dialog.table = owner.Add<UIScrollViewTable>();
        table.columnNameLayoutGroup = Columns(owner.Box("Head", Place.At(0.5f, 1, 0, 0, Width, 56)));
        table.scrollView = owner.Surface("Well", Place.Fill(0, 0, 0, 64), "well").Owner.List("Rows", Place.Fill(), spacing: 0, margin: 24);
        (table.listItem, table.columnNameItem) = (ContentBuild.Get<Template>(RowPath), ContentBuild.Get<Template>(HeadPath));
        (dialog.columnNames, dialog.accentColor) = (["あそぶ なかま", "みつかりやすさ"], Style.Paper);
    }

    static void MakeRow(SceneObject top, UIScrollViewTableListItem row)
    {
        row.backGroundImage = top.Surface("Ground", Place.Fill(20, 0, 20, 0), "tag");
        row.layoutGroup = Columns(top.Box("Columns", Place.Fill()));
        var players = row.layoutGroup.Owner.Box(
            "Players", Place.Center(0, 0, widths[0], RowHeight)).Add<UIScrollViewTableListItemContentMultiIconGauge>();
        players.multiIconGauge = players.Owner.IconGauge("Cats", Place.Fill(24, 0, 0, 0), MostPlayers, 88, "cat", "cat-happy");
        var chance = row.layoutGroup.Owner.Box(
            "Chance", Place.Center(0, 0, widths[1], RowHeight)).Add<UIScrollViewTableListItemContentPercentText>();
        chance.numberText = chance.Owner.Text("Text", Place.Fill(), "", Style.Number.Centered() with { Size = 48 });
        (row.contents, row.contentWidths, row.width) = ([players, chance], widths, Width);
    }

    static HorizontalLayout Columns(SceneObject owner)
    {
        var layout = owner.Add<HorizontalLayout>();
        (layout.Padding, layout.Align) = (new Vector4(Margin, 0, Margin, 0), new Vector2(0, 0.5f));
        return layout;
    }
}
