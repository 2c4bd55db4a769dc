using System.Collections;
using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Tells that the player can't rise any further here, or that there is room to rise again.</summary>
public sealed class UILevelCapDialog : AppStackableUIBase<UILevelCapDialog.Param>, INoticeScreen
{
    public enum Type { Limit = 0, Open = 1 }

    public sealed class Param : AppUIStackerDefaultParam
    {
        public Type Type;
        public Action? OnClose;

        public Param() => enableFader = true;
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public Label levelText = null!;
    public Label description = null!;

    Param param = null!;

    public static string AssetPath(Type type) => type == Type.Open ? "UI/LevelUp/LvUpCapOpenDialog" : "UI/LevelUp/LvUpCapDialog";

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        window.Setup(Text(TextIdCommon.CommonDialogTitle), null, OnClickClose, null);
        var (data, user) = (ServerDataManager.I, ServerDataManager.I.User!);
        if (this.param.Type == Type.Open)
        {
            levelText.Text = $"{user.GetLevelMax()}";
            description.Text = Text(TextIdGame.Dialog_LevelCapOpen, user.GetLevelMax());
            return null;
        }
        var area = data.Area.Get(user.CurrentAreaId)!;
        levelText.Text = $"{area.MaxLevel}";
        // On the last island nothing comes next: the way there is all that one can be told of.
        description.Text = data.Area.Get(area.NextAreaId) is { } next
            ? Text(TextIdGame.Dialog_LevelCap, area.Name, next.Name)
            : Text(TextIdGame.Dialog_LevelCap_LastArea, area.Name);
        return null;
    }

    public void OnClickClose() => OnEscape(null);

    public override IEnumerator? OnClose()
    {
        param.OnClose?.Invoke();
        return null;
    }
}
