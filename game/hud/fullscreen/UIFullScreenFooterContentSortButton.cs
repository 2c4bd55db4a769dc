using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Puts a full-screen frame's list in order.</summary>
public sealed class UIFullScreenFooterContentSortButton : UIFullScreenFooterContentBase<UIFullScreenFooterContentSortButton.Param>
{
    public const string AssetPath = "UI/FullScreenFooterContent/FullScreenFooterContentButtonSort";

    public sealed class Param : DefaultParam
    {
        /// <summary>Where the dialog opens.</summary>
        public UIStacker Stacker = null!;

        public UISortDialog.Param SortDialogParam = null!;

        /// <summary>Gets whether the list begins with the least.</summary>
        public Action<bool>? OnClickOrder;
    }

    public UISortButtonOld sortButton = null!;

    protected override void OnInitialize(Param param)
        => sortButton.Setup(param.Stacker, param.SortDialogParam, param.OnClickOrder, isSortAscending: false);
}
