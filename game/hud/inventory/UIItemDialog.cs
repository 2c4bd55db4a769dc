using System.Collections;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The player's bag, opened from the island.</summary>
public sealed class UIItemDialog : AppStackableUIBase<UIItemDialog.Param>
{
    public const string AssetPath = "UI/ItemDialog/Dialog_ItemDialog";

    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <summary>Opened from the menu. Nothing depends on it: the menu itself remembers to come back.</summary>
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
