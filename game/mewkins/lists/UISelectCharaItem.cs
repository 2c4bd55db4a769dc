/*
 * Draws one row of UISelectChara and passes taps back to that screen, which the row carries as its
 * Owner. UpdateData fills the cell whenever it gets a row, while UpdateFrame alone is enough when
 * only the mark has moved. The cell holds no selection itself, so the screen remains the one place
 * that knows who is marked.
 */
using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;
using static Mewkin2.UISelectChara;

namespace Mewkin2;

/// <summary>Somebody who can be chosen, or can't and says why; or nobody.</summary>
public sealed class UISelectCharaItem : ScrollViewItemBase<UISelectCharaItem.Data>
{
    /// <param name="Mewkin">None for the cell of nobody.</param>
    /// <param name="Owner">Told of taps.</param>
    public sealed record Data(IMewkinData? Mewkin, UISelectChara Owner)
    {
        public SubMessageType SubType { get; init; }
        public string? SubMessage { get; init; }
        public IgnoreData? IgnoreData { get; init; }
        public bool IsRemoveCell => Mewkin is null;
    }

    const string IsInPuzzle = "パズルで選択中";

    public Button cellBotton = null!;
    public ButtonLongTap longTap = null!;
    public SceneObject selectedFrame = null!, removeCellImage = null!, grayImage = null!;
    public Mewkin2DIconWithSkillIcon mewkinIcon = null!;
    public Label ignoreTypeText = null!;

    Data? currentData;

    protected override void OnCreate()
    {
        longTap.clickedAction += OnTapped;
        longTap.longTappedAction += OnLongTapped;
    }

    public override bool UpdateData(Data? row)
    {
        currentData = row;
        // A cell without a row keeps its last look, but with currentData null it answers no taps.
        if (row is null)
            return false;
        mewkinIcon.Owner.SetActive(!row.IsRemoveCell);
        removeCellImage.SetActive(row.IsRemoveCell);
        // The cell for nobody has no Mewkin to draw; its icon is already hidden above.
        if (row.Mewkin is not null)
            mewkinIcon.Setup(row.Mewkin, row.SubType, row.SubMessage);
        grayImage.SetActive(row.IgnoreData is not null);
        ignoreTypeText.Owner.SetActive(row.IgnoreData is not null);
        // Without a reason the switch falls through to the empty text, which clears what an
        // earlier row left.
        ignoreTypeText.Text = row.IgnoreData?.Type switch
        {
            IgnoreData.IgnoreType.Working => Text(TextIdFacilityAndExpedition.IgnoreType_0),
            IgnoreData.IgnoreType.Expedition => Text(TextIdFacilityAndExpedition.IgnoreType_3),
            IgnoreData.IgnoreType.Puzzle => IsInPuzzle,
            _ => "",
        };
        // The cell may have shown another row before, so its frame has to be worked out again.
        UpdateFrame();
        return false;
    }

    public void UpdateFrame() => selectedFrame.SetActiveCheck(currentData is { } row && row.Owner.IsSelected(row.Mewkin));

    void OnTapped()
    {
        // A row with a reason in IgnoreData swallows the tap, so the present mark stays.
        if (currentData is { IgnoreData: null } row)
            row.Owner.OnTapped(row.Mewkin);
    }

    /// <summary>Also about those who can't be chosen. Of nobody there is nothing to tell.</summary>
    void OnLongTapped()
    {
        // On the cell for nobody, a long tap counts as a plain one and marks it.
        if (currentData is { Mewkin: { } mewkin } row)
            row.Owner.OnLongTapped(mewkin);
        else
            OnTapped();
    }
}
