using System.Collections;
using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The player chooses who goes on an expedition. Whoever is chosen raises a hand.</summary>
public sealed class UIExpeditionAssignList : AppStackableUIBase<UIExpeditionAssignList.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <summary>Told in the order in which they were chosen.</summary>
        public Action<List<PlayerMewkin>>? OnDecide;
        public Action? OnClose;
        public int maxCount;
        public List<PlayerMewkin> selectedCharaList = [];
    }

    public const string AssetPath = "UI/Expedition/Expedition_Assign_List", Title = "みゅーきん選択";

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public UIMewkinManekinGrid grid = null!;

    /// <summary>How many are chosen, of those who may go.</summary>
    public Label selectCountLabel = null!;
    public Button changeExecuteButton = null!;

    readonly List<PlayerMewkin> selectData = [];
    PlayerMewkin[] candidates = [];
    Param currentParam = null!;

    public override UITransitionBase GetTransition() => transition;

    /// <summary>The latest friends come first.</summary>
    public override IEnumerator? OnOpen(Param? param)
    {
        currentParam = param!;
        window.Setup(Title, null, null, OnClickCancel);
        candidates = [.. (ServiceLocator<ICharaManager>.Instance?.GetAllExplorableMewkin() ?? []).Union(param!.selectedCharaList)];
        var friends = new SortUserData()
            .Sort(candidates.Select(static mewkin => (IMewkinData)mewkin.Data).ToList(), SortUserData.Type.Get, -1, isAscending: false);
        selectData.Clear();
        selectData.AddRange(friends.Select(Find).Where(param.selectedCharaList.Contains));
        grid.Show(friends, OnClickListItem);
        ShowChoice();
        return null;
    }

    PlayerMewkin Find(IMewkinData friend) => Array.Find(candidates, mewkin => mewkin.Data == friend)!;

    public override IEnumerator? OnClose()
    {
        currentParam.OnClose?.Invoke();
        return null;
    }

    /// <summary>When all places are taken, nobody else can come along.</summary>
    bool GrayOutCheck(PlayerMewkin mewkin) => selectData.Count >= currentParam.maxCount && !selectData.Contains(mewkin);

    void OnClickListItem(UIMewkinListItemBase.Data row)
    {
        var mewkin = Find(row.mewkinData);
        if (GrayOutCheck(mewkin))
            return;
        if (!selectData.Remove(mewkin))
            selectData.Add(mewkin);
        ShowChoice();
    }

    void ShowChoice()
    {
        selectCountLabel.Text = $"{selectData.Count}/{currentParam.maxCount}";
        changeExecuteButton.Interactable = IsChanged;
        foreach (var row in grid.DataList)
            (row.isSelected, row.isGrayOut) = (selectData.Contains(Find(row.mewkinData)), GrayOutCheck(Find(row.mewkinData)));
        grid.Refresh();
    }

    bool IsChanged => selectData.Count != currentParam.selectedCharaList.Count
        || selectData.Exists(mewkin => !currentParam.selectedCharaList.Contains(mewkin));

    public void OnClickDecide()
    {
        currentParam.OnDecide?.Invoke([.. selectData]);
        EscapeInvoke();
    }

    void EscapeInvoke() => base.OnEscape(null);

    /// <summary>A choice isn't lost by mistake.</summary>
    public void OnClickCancel()
    {
        if (IsChanged)
            Ask(Text(TextIdFacilityAndExpedition.AssignAlertDialog_Expedition_Change_Cancel)).Forget();
        else
            EscapeInvoke();
    }

    async Task Ask(string body)
    {
        if (await CommonUI.I.OpenDialogAsync(UIDialog.Type.OKNo, Text(TextIdCommon.CommonDialogTitle), body) == UIDialog.Result.YES
            && this.IsAlive())
            EscapeInvoke();
    }

    public override void OnEscape(Action? onComplete)
    {
        onComplete?.Invoke();
        OnClickCancel();
    }
}
