using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// Shows one Mewkin in a list or a dialog: its name, its rarity, and the colours of
/// what it is best at. How it is pictured is up to each kind.
/// </summary>
public abstract class MewkinIconBase : Component
{
    public Label? nameText;
    public Image? rarityIcon, baseImage, gradationImage, tagImage, underGradationImage;

    public void Setup(IMewkinData data, UISelectChara.SubMessageType type = UISelectChara.SubMessageType.None, string? subMessage = null)
    {
        if (nameText is not null)
            nameText.Text = data.CharaName;
        if (rarityIcon is not null && data.CharaMaster is { } chara)
            rarityIcon.Sprite = CommonUI.I.GetCharaRaritySprite(chara.Rarity);
        if (UserCharaParamView.GetHighestParam(data) is { } best && ServerDataManager.I.CharaParam.TryGet(best.Id, out var colors))
        {
            Paint(baseImage, colors.BaseColor);
            Paint(gradationImage, colors.GradationColor);
            Paint(tagImage, colors.TagColor);
            Paint(underGradationImage, colors.TagColor);
        }
        SetupIcon(data, type, subMessage);
    }

    static void Paint(Image? image, string color)
    {
        if (image is not null)
            image.Color = Utility.StringToColor(color);
    }

    protected abstract void SetupIcon(IMewkinData data, UISelectChara.SubMessageType type, string? subMessage);
}
