using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A Mewkin in a list. What the row says, the cell shows: lists change their rows, and refresh the cells.</summary>
public abstract class UIMewkinListItemBase : ScrollViewItemBase<UIMewkinListItemBase.Data>
{
    public sealed class Data(IMewkinData mewkinData, Action<Data> onClick)
    {
        public IMewkinData mewkinData = mewkinData;
        public Action<Data> onClick = onClick;
        public Action<Data>? onLongTap;
        public bool isSelected;

        /// <summary>It can't be chosen at present.</summary>
        public bool isGrayOut;

        /// <summary>It says when it has work.</summary>
        public bool IsShowWorkingSign = true;
    }

    public Button button = null!;
    public SceneObject selectedFrame = null!;
    public Label nameText = null!;

    public ButtonLongTap longTap = null!;

    public Data? CurrentData { get; private set; }

    protected override void OnCreate() => longTap.longTappedAction += OnLongTap;

    public sealed override bool UpdateData(Data? row)
    {
        CurrentData = row;
        if (row is null)
            return false;
        nameText.Text = row.mewkinData.CharaName;
        OnCompleteUpdateData(row);
        Refresh();
        return false;
    }

    /// <summary>Shows somebody else from now on.</summary>
    protected abstract void OnCompleteUpdateData(Data row);

    /// <summary>The row may have changed.</summary>
    public virtual void Refresh() => selectedFrame.SetActive(CurrentData is { isSelected: true });

    void OnLongTap()
    {
        if (CurrentData is not { onLongTap: { } tell } row)
            return;
        longTap.IsAnswered = true;
        tell(row);
    }

    /// <summary>The end of a long tap is none.</summary>
    public void OnClick()
    {
        if (!longTap.IsAnswered)
            CurrentData?.onClick(CurrentData);
    }
}
