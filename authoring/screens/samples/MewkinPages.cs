using System.Numerics;
using Engine;
using Engine.UI;
using Vorneth.CanvasUIExtension.Scroll;

namespace Authoring.Screens;

/// <summary>A shelf full of Mewkins: ./play --show mewkin-list.</summary>
sealed class MewkinPages : IContent
{
    public void Declare(ContentList list)
    {
        list.BuiltIn("show/mewkin-list", () => Template.From(MakeList()));
        list.BuiltIn("show/mewkin-cell", () => Template.From(MakeCell()));
    }

    static SceneObject MakeList()
    {
        var top = Kit.New("MewkinListPage");
        var panel = top.Panel("Panel", Place.Column(984, 160, 240), "なかまたち");
        var list = panel.List("List", Place.Fill(24, 40, 24, 96));
        list.Get<VerticalScrollViewLayoutHelper>()!.DestroyNow();
        var grid = list.Owner.Add<GridScrollViewLayoutHelper>();
        (grid.spacing, grid.padding, grid.m_ColumnCount) = (new Vector2(16), new(16, 16, 16, 16), 4);
        (grid.m_Axis, grid.m_Anchor) = (GridScrollViewLayoutHelper.Axis.Horizontal, GridScrollViewLayoutHelper.Anchor.Center);
        return top;
    }

    static SceneObject MakeCell()
    {
        var cell = Kit.New("MewkinCell", Place.Center(0, 0, 214, 290));
        cell.Card("Card", Place.Fill());
        cell.Mewkin("Mewkin", Place.Bottom(60, 196));
        cell.Text("Name", Place.Bottom(10, 44, 12), "", (Style.Small with { Wrap = false }).Centered());
        return cell;
    }
}
