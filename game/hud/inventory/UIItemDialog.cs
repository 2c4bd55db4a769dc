using System.Collections;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The player's bag, opened from the island.</summary>
public sealed class UIItemDialog : AppStackableUIBase<UIItemDialog.Param>
{
    public const string AssetPath = "UI/ItemDialog/Dialog_ItemDialog";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public bool IsFromMenu { get; set; }
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public UIItemDialog_Body body = null!;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        if (GameUI.IsValid)
            GameUI.I.Top.OrNull()?.Left.CloseItemInventory();
        window.Setup(null, () => OnEscape(null));
        body.Initiazlie();
        return null;
    }
}
