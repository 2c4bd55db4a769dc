using Engine.UI;

namespace Mewkin2;

/// <summary>A flat picture of a Mewkin, with a line of words where it has some.</summary>
public class Mewkin2DIcon : MewkinIconBase
{
    public Image image = null!;
    public Label? noraSubText;
    public Image? noraImageRoot;

    /// <summary>A picture that has to be made first doesn't come with a jerk.</summary>
    const float Arrival = 0.15f;

    IMewkinData? cachedChara;
    Tween? arriving;
    UISelectChara.SubMessageType messageType;

    public Label? SubText => messageType == UISelectChara.SubMessageType.Nora ? noraSubText : null;
    public Image? ImageRoot => messageType == UISelectChara.SubMessageType.Nora ? noraImageRoot : null;

    protected override void SetupIcon(IMewkinData data, UISelectChara.SubMessageType type, string? subMessage)
    {
        arriving?.Kill(complete: true);
        image.Enabled = false;
        messageType = type;
        cachedChara = data;
        arriving = null;
        if (type == UISelectChara.SubMessageType.None)
            noraImageRoot?.Owner.SetActiveCheck(false);
        else if (!string.IsNullOrEmpty(subMessage) && SubText is { } text)
        {
            text.Text = subMessage;
            text.Owner.SetActiveCheck(true);
            ImageRoot?.Owner.SetActiveCheck(true);
        }
        var isLate = false;
        ServiceLocator<ICharaManager>.Instance?.IconCache.Get(data, picture =>
        {
            // The cell may show somebody else by now.
            if (cachedChara != data || !image.IsAlive())
                return;
            (image.Sprite, image.Enabled) = (picture, true);
            if (isLate)
                FadeIn();
        });
        isLate = true;
    }

    void FadeIn()
    {
        var color = image.Color;
        image.Color = color.WithAlpha(0);
        arriving = image.ColorTo(color, Arrival);
    }
}
