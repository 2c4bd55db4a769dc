using Mewkin2;

namespace Authoring.Screens;

/// <summary>What the interface shows differently in each area: every island has a face and coins of its own.</summary>
sealed class AreaImages : IContent
{
    public void Declare(ContentList list)
    {
        Add(list, 101, "coin", "island");
        Add(list, 102, "coin-maple", "island-maple");
    }

    static void Add(ContentList list, int area, string coin, string island) => list.Add($"ui/areaimage/areaimage_{area:D4}", () => new AreaImageResourceHolder
    {
        areaId = area,
        atlas =
        [
            Picture("UI_Icon_Coin_S", coin), Picture("UI_Icon_Coin_M", $"{coin}-large"),
            Picture("UI_Icon_Exp_S", "exp"), Picture("UI_Icon_Exp_TextCount", "exp"),
            Picture("UI_Icon_RepairMission_M", "make"), Picture("island", island),
        ],
    });

    static AreaImageResourceHolder.NamedSprite Picture(string name, string icon) => new() { Name = name, Sprite = Icons.Get(icon) };
}
