/*
 * Switches a warning line between a number with an icon and a row of material icons. Setup derives
 * three flags, at most one of them true, and sets the elements by them; LoadMaterials then asks
 * for icons, whose callbacks fill the slots. The setup counter ties the two together, so that a
 * callback of an earlier call is dropped.
 */
using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>A line that tells what a house still lacks: Mewkins before materials, materials before coins.</summary>
public sealed class UIAssignWarningInfo : Component
{
    public sealed class Param
    {
        public int Mewkin_RemainNeedAmount;
        public List<int> notEnoughMaterialIds = [];
        public int Coin_Shortage;
    }

    const TextIdFacilityAndExpedition ShortageFormat = TextIdFacilityAndExpedition.WarningInfo;

    public SceneObject root = null!;
    public SceneObject mewkin_Icn = null!;
    public Label tmp_RemainNeedAmount = null!;
    public Image[] material_Icons = [];
    public Image coin_Icon = null!;

    int setup;

    public void Setup(Param param)
    {
        // Icons of what was missing before may still be on their way.
        setup++;
        var isMewkin = param.Mewkin_RemainNeedAmount > 0;
        var isMaterial = !isMewkin && param.notEnoughMaterialIds.Count > 0;
        // Each flag rules out those after it: with 2 Mewkins and 500 coins missing, only the 2 is
        // shown.
        var isCoin = !isMewkin && !isMaterial && param.Coin_Shortage > 0;
        root.SetActive(isMewkin || isMaterial || isCoin);
        mewkin_Icn.SetActive(isMewkin);
        coin_Icon.Owner.SetActive(isCoin);
        tmp_RemainNeedAmount.Owner.SetActive(isMewkin || isCoin);
        tmp_RemainNeedAmount.Text = Text(ShortageFormat, isMewkin ? param.Mewkin_RemainNeedAmount : param.Coin_Shortage);
        foreach (var icon in material_Icons)
            icon.Owner.SetActive(false);
        if (isMaterial)
            LoadMaterials(param.notEnoughMaterialIds);
    }

    void LoadMaterials(List<int> ids)
    {
        // The callbacks of one call share arrived, so slots fill from the first on in order of
        // arrival, and an icon that never comes leaves no gap.
        var (number, arrived) = (setup, 0);
        foreach (var id in ids.Take(material_Icons.Length))
            ServerDataManager.I.Item.Get(id)?.LoadIcon(icon =>
            {
                if (!this.IsAlive() || number != setup)
                    return;
                var image = material_Icons[arrived++];
                Utility.DrawSprite(image, icon);
                image.Owner.SetActive(true);
            });
    }
}
