using Engine.UI;

namespace Mewkin2;

/// <summary>A flat picture of a Mewkin, with a line of words where it has some.</summary>
public class Mewkin2DIcon : MewkinIconBase
{
    public Image image = null!;
    public Label? noraSubText;
    public Image? noraImageRoot;

    IMewkinData? cachedChara;
    UISelectChara.SubMessageType messageType;

    public Label? SubText => messageType == UISelectChara.SubMessageType.Nora ? noraSubText : null;
    public Image? ImageRoot => messageType == UISelectChara.SubMessageType.Nora ? noraImageRoot : null;

    protected override void SetupIcon(IMewkinData data, UISelectChara.SubMessageType type, string? subMessage)
    {
        (image.Enabled, messageType, cachedChara) = (false, type, data);
        if (type == UISelectChara.SubMessageType.None)
            noraImageRoot?.Owner.SetActiveCheck(false);
        else if (!string.IsNullOrEmpty(subMessage) && SubText is { } text)
        {
            text.Text = subMessage;
            text.Owner.SetActiveCheck(true);
            ImageRoot?.Owner.SetActiveCheck(true);
        }
        ServiceLocator<ICharaManager>.Instance?.IconCache.Get(data, picture =>
        {
            // The cell may show somebody else by now.
            if (cachedChara == data && image.IsAlive())
                (image.Sprite, image.Enabled) = (picture, true);
        });
    }
}
