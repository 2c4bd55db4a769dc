/*
 * Registers the sample pages for Mewkins and builds their scene trees. Declare pairs a show name
 * with a lambda that calls a builder below, so a tree is made when the lambda runs and nothing is
 * shared between two runs. Most builders return a finished root that Template.From wraps.
 * MakeModels instead gets its root from MewkinContent.Tree and fills it in place.
 */
using Authoring.Characters;
using Authoring.Models;
using Engine.Animation;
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
        list.BuiltIn("show/mewkin-live-cell", () => Template.From(MakeLiveCell()));
        list.BuiltIn("show/mewkin-models", () => MewkinContent.Tree("MewkinModelPage", MakeModels));
        list.BuiltIn("show/mewkin-icons", () => Template.From(MakeIcons()));
        list.BuiltIn("show/stamp", () => Template.From(MakeStamp()));
    }

    static SceneObject MakeList()
    {
        var top = Kit.New("MewkinListPage");
        var panel = top.Panel("Panel", Place.Column(984, 160, 240), "なかまたち");
        var list = panel.List("List", Place.Fill(24, 40, 24, 96));
        // The list comes with a vertical layout helper, and the ! relies on that. It goes before
        // the grid helper is added, so that two helpers don't lay out the same content.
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

    /// <summary>For those whom the player knows from the island.</summary>
    static SceneObject MakeLiveCell()
    {
        var cell = Kit.New("MewkinLiveCell", Place.Center(0, 0, 214, 290));
        // The component sits on the root and is handed the parts as they are made. A part that
        // isn't assigned here stays unknown to it, although it would still be drawn.
        var icon = cell.Add<Mewkin3DIcon>();
        icon.baseImage = cell.Card("Card", Place.Fill());
        icon.image = cell.LiveMewkin("Mewkin", Place.Bottom(60, 196));
        icon.nameText = cell.Text("Name", Place.Bottom(10, 44, 12), "", (Style.Small with { Wrap = false }).Centered());
        return cell;
    }

    /// <summary>Three who belong to the layout itself, each dressed as it says.</summary>
    static void MakeModels(Transform root)
    {
        var top = root.Owner.Box("Page", Place.Fill());
        var panel = top.Panel("Panel", Place.Center(0, 0, 984, 620), "きょうの あんないがかり");
        (int Skin, int Head, int Body, int Eye, int Glasses)[] looks =
        [
            (1, 1107, 1207, 2, 0), (2, 1109, 1209, 0, 1401), (3, 1102, 1202, 4, 0),
        ];
        for (var i = 0; i < looks.Length; i++)
        {
            // With i from 0 to 2 the stands are centred at -290, 0 and 290. Being 260 wide, they
            // leave gaps of 30 between them.
            var stand = panel.Box($"Place{i}", Place.Center((i - 1) * 290, -20, 260, 400)).MewkinStand(400);
            var model = CharaContent.AddModel(stand, MewkinContent.BareSkin()).Owner;
            var shown = model.Add<UIMewkinModel>();
            (shown.modelControl, shown.simpleAnimation) = (model.Get<CharaModelControl>()!, model.Get<Animator>()!);
            // The ids are plain values put on a bare model, so one row of the table is one look.
            // The second row, for example, gives skin 2, head 1109, body 1209, eyes 0 and
            // accessory 1401.
            shown.skinId = looks[i].Skin;
            shown.headModelId = looks[i].Head;
            shown.bodyModelId = looks[i].Body;
            shown.eyeModelId = looks[i].Eye;
            shown.faceAccessoryId = looks[i].Glasses;
        }
    }

    static SceneObject MakeIcons()
    {
        var top = Kit.New("MewkinIconPage");
        var panel = top.SamplePanel("なかまの えしゃしん");
        // Four cells fill a line exactly: 4 × 208 + 3 × 24 = 904, which is the panel's 984 less 40
        // on both sides. Twenty icons thus make five lines, and a wider cell or gap would drop a
        // column.
        var grid = panel.Box("Icons", Place.Fill(40, 40, 40, 96)).Add<GridLayout>();
        (grid.CellSize, grid.Spacing) = (new Vector2(208, 250), new Vector2(24, 16));
        for (var i = 0; i < 20; i++)
            grid.Owner.MewkinIcon($"Icon{i}", Place.Center(0, 0, 208, 250));
        return top;
    }

    static SceneObject MakeStamp()
    {
        var top = Kit.New("StampPage");
        var panel = top.Panel("Panel", Place.Center(0, 0, 860, 420), "きょうの おねがい");
        panel.Text("Wish", Place.Fill(64, 40, 320, 96), "まるパンを ５こ つくって ほしいニャ。", Style.Body);
        // The wish keeps 320 units free on its right, and the stamp's 72 + 220 = 292 fit in there
        // without covering the words.
        panel.Stamp("Stamp", Place.At(1, 0.5f, -72, -16, 220, 220));
        return top;
    }
}
