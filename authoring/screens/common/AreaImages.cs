using Engine.Rendering;
using SkiaSharp;

namespace Authoring.Screens;

/// <summary>What the interface shows differently in each area: every island has a face and coins of its own.</summary>
sealed class AreaImages : IContent
{
    public void Declare(ContentList list)
    {
        Add(list, 101, "coin", "island", "#BFE8F5", "#A5D66B", "#6FB552");
        Add(list, 102, "coin-maple", "island-maple", "#FFDDB4", "#F3BB3F", "#E2713A");
        // Where a picture of its own is wanted, as on a ticket in somebody's paw.
        AddTexture(list, "item/icn_itm_coin_0101", "coin");
        AddTexture(list, "item/icn_itm_coin_0102", "coin-maple");
        AddTexture(list, "item/icn_itm_token_000001", "elixir");
        AddTexture(list, "item/icn_itm_token_000002", "elixir-paid");
    }

    static void AddTexture(ContentList list, string path, string icon) => list.Add(path, () => Icons.Paint(icon).Texture);

    static void Add(ContentList list, int area, string coin, string island, string sky, string near, string far)
    {
        var (head, plate) = ($"ui/book/head_{area:D4}", $"ui/book/number_{area:D4}");
        list.BuiltIn(head, () => Painter.Draw(540, 130, canvas => PaintHills(canvas, Color.Hex(sky), Color.Hex(near), Color.Hex(far))));
        list.BuiltIn(
            plate,
            () => Painter.Draw(120, 40, canvas => canvas.Fill(Painter.Round(2, 2, 116, 36, 18), Color.Hex(near).WithAlpha(0.45f))));
        list.Add($"ui/areaimage/areaimage_{area:D4}", () => new AreaImageResourceHolder
        {
            areaId = area,
            atlas =
            [
                Picture("UI_Icon_Coin_S", coin), Picture("UI_Icon_Coin_M", $"{coin}-large"),
                Picture("UI_Icon_Exp_S", "exp"), Picture("UI_Icon_Exp_TextCount", "exp"),
                Picture("UI_Icon_RepairMission_M", "make"), Picture("island", island),
                new() { Name = "UI_Collection_HeaderBG", Sprite = ContentBuild.Get<Sprite>(head) },
                new() { Name = "UI_Collection_Number_BG", Sprite = ContentBuild.Get<Sprite>(plate) },
            ],
        });
    }

    /// <summary>The island's colours, above the pages of the book.</summary>
    static void PaintHills(SKCanvas canvas, Color sky, Color near, Color far)
    {
        canvas.Fill(Painter.Round(0, 0, 540, 130, 0), sky, Style.Paper);
        canvas.Fill("M0 96 Q90 44 200 80 Q310 34 420 74 Q490 54 540 72 V130 H0 Z", far.WithAlpha(0.7f));
        canvas.Fill("M0 112 Q140 78 280 104 Q420 82 540 108 V130 H0 Z", near);
    }

    static AreaImageResourceHolder.NamedSprite Picture(string name, string icon) => new() { Name = name, Sprite = Icons.Get(icon) };
}
