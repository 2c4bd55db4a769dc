using Mewkin2;

namespace Authoring.Screens;

/// <summary>What the interface shows differently in each area.</summary>
sealed class AreaImages : IContent
{
    public void Declare(ContentList list)
        => list.Add("ui/areaimage/areaimage_0101", () => new AreaImageResourceHolder
        {
            areaId = 101,
            atlas =
            [
                Picture("UI_Icon_Coin_S", "coin"), Picture("UI_Icon_Coin_M", "coin-large"),
                Picture("UI_Icon_Exp_S", "exp"), Picture("UI_Icon_Exp_TextCount", "exp"),
                Picture("UI_Icon_RepairMission_M", "make"),
            ],
        });

    static AreaImageResourceHolder.NamedSprite Picture(string name, string icon) => new() { Name = name, Sprite = Icons.Get(icon) };
}
