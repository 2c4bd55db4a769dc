using System.Collections;
using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The player chooses who goes on a trip.</summary>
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
    const int DefaultListPool = 24;

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public ScrollView scrollView = null!;
    public UIExpeditionAssignListItem cellTemplate = null!;

    /// <summary>How many could go, and how many of those who may do.</summary>
    public Label charaCountLabel = null!, selectCountLabel = null!;
    public SceneObject emptyListObj = null!;
    public Button changeExecuteButton = null!;

    readonly List<PlayerMewkin> selectData = [];
    Param currentParam = null!;

    public override UITransitionBase GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        currentParam = param!;
        window.Setup(Title, null, null, OnClickCancel);
        PlayerMewkin[] candidates = [.. param!.selectedCharaList, .. (ServiceLocator<ICharaManager>.Instance?.GetAllExplorableMewkin() ?? []).Except(param.selectedCharaList)];
        selectData.Clear();
        selectData.AddRange(param.selectedCharaList);
        charaCountLabel.Text = Utility.FormatNumber(candidates.Length);
        emptyListObj.SetActive(candidates.Length == 0);
        scrollView.Build([.. candidates.Select(mewkin => new UIExpeditionAssignListItem.Data(mewkin, this))], cellTemplate.Owner, DefaultListPool, ScrollView.DefaultScrollPosition);
        ShowChoice();
        return null;
    }

    public override IEnumerator? OnClose()
    {
        currentParam.OnClose?.Invoke();
        return null;
    }

    public bool IsSelected(PlayerMewkin mewkin) => selectData.Contains(mewkin);

    /// <summary>When all places are taken, nobody else can come along.</summary>
    public bool GrayOutCheck(PlayerMewkin mewkin) => selectData.Count >= currentParam.maxCount && !IsSelected(mewkin);

    /// <summary>With room for one only, the other one stays at home.</summary>
    public void OnClickListItem(PlayerMewkin mewkin)
    {
        if (!selectData.Remove(mewkin))
        {
            if (currentParam.maxCount == 1)
                selectData.Clear();
            if (GrayOutCheck(mewkin))
                return;
            selectData.Add(mewkin);
        }
        ShowChoice();
    }

    void ShowChoice()
    {
        selectCountLabel.Text = $"{selectData.Count}/{currentParam.maxCount}";
        changeExecuteButton.Interactable = IsChanged;
        foreach (var cell in Owner.FindAll<UIExpeditionAssignListItem>())
            cell.ShowChoice();
    }

    bool IsChanged => selectData.Count != currentParam.selectedCharaList.Count || selectData.Exists(mewkin => !currentParam.selectedCharaList.Contains(mewkin));

    public void OnClickDecide()
    {
        currentParam.OnDecide?.Invoke([.. selectData]);
        base.OnEscape(null);
    }

    /// <summary>A choice isn't lost by mistake.</summary>
    public void OnClickCancel()
    {
        if (!IsChanged)
        {
            base.OnEscape(null);
            return;
        }
        var body = WorkTexts.Get(TextIdFacilityAndExpedition.AssignAlertDialog_Expedition_Change_Cancel);
        Ask(body).Forget();
    }

    async Task Ask(string body)
    {
        if (await CommonUI.I.OpenDialogAsync(UIDialog.Type.OKNo, TextHolder.I.Get(Category.Common, TextIdCommon.CommonDialogTitle), body) == UIDialog.Result.YES && this.IsAlive())
            base.OnEscape(null);
    }

    public override void OnEscape(Action? onComplete)
    {
        onComplete?.Invoke();
        OnClickCancel();
    }
}

/// <summary>Somebody who would like to go.</summary>
public sealed class UIExpeditionAssignListItem : ScrollViewItemBase<UIExpeditionAssignListItem.Data>
{
    public sealed record Data(PlayerMewkin Mewkin, UIExpeditionAssignList List);

    const float Pale = 0.45f;

    public UIMewkinManekin face = null!;
    public Label nameText = null!;
    public SceneObject selectedRoot = null!;
    public CanvasGroup canvasGroup = null!;

    Data? data;

    public override bool UpdateData(Data? data)
    {
        this.data = data;
        if (data is not { Mewkin.IsGone: false })
            return false;
        face.Setup(data.Mewkin);
        nameText.Text = data.Mewkin.Data.Name;
        ShowChoice();
        return false;
    }

    public void ShowChoice()
    {
        if (data is null)
            return;
        selectedRoot.SetActive(data.List.IsSelected(data.Mewkin));
        canvasGroup.Alpha = data.List.GrayOutCheck(data.Mewkin) ? Pale : 1f;
    }

    public void OnClick()
    {
        if (data is not null)
            data.List.OnClickListItem(data.Mewkin);
    }
}
