using Engine.Rendering;
using Engine.UI;

namespace Authoring.Screens;

/// <summary>All icons at a glance: ./play --show icons.</summary>
sealed class IconPages : IContent
{
    public void Declare(ContentList list)
    {
        list.BuiltIn("show/icons-menus", () => Template.From(Make("メニュー", Icons.Names.Select(static n => (n, Icons.Get(n))), 8)));
        list.BuiltIn("show/icons-items", () => Template.From(MakeRecords("もちもの", Under(RecordIcons.ItemIcons + "1"), 8)));
        list.BuiltIn("show/icons-facilities", () => Template.From(MakeRecords("たてもの", Under(PlacedHouse.Icons), 4)));
        list.BuiltIn("show/icons-decorations", () => Template.From(MakeRecords("かざり", Under(PlacedDecorations.Icons), 9)));
        list.BuiltIn(
            "show/icons-others",
            () => Template.From(MakeRecords("そのほか", RecordIcons.OtherPaths.Concat(Under("chara/icn_chr_1")).Distinct(), 6)));

        // Things bring their own; which there are is known when all have spoken.
        IEnumerable<string> Under(string start) => list.Items.Select(static item => item.Path)
            .Where(path => path.StartsWith(start, StringComparison.Ordinal)).Order(StringComparer.Ordinal);
    }

    static SceneObject MakeRecords(string title, IEnumerable<string> paths, int columns)
        => Make(title, paths.Select(static p => (p[(p.LastIndexOf('_') + 1)..], ContentBuild.Get<Sprite>(p))), columns);

    static SceneObject Make(string title, IEnumerable<(string Name, Sprite Icon)> icons, int columns)
    {
        var top = Kit.New("IconPage");
        var panel = top.Panel("Panel", Place.Column(1000, 190, 120), title);
        var grid = panel.Box("Icons", Place.Fill(32, 20, 32, 96)).Add<GridLayout>();
        var cell = (936 - (columns - 1) * 16f) / columns;
        (grid.CellSize, grid.Spacing) = (new Vector2(cell, cell + 36), new Vector2(16, 8));
        foreach (var (name, icon) in icons)
        {
            var owner = grid.Owner.Box(name, Place.Center(0, 0, cell, cell + 36));
            var thumb = owner.Thumb("Thumb", Place.At(0.5f, 1, 0, 0, cell, cell), icon);
            if (Icons.IsSign(name))
                thumb.Frame.Sprite = Skins.Get("round-calm");
            owner.Text(
                "Name", Place.Bottom(0, 32), name, Style.Small.Centered() with { Size = 22, SmallestSize = 14, Wrap = false },
                Style.Faint);
        }
        return top;
    }
}
