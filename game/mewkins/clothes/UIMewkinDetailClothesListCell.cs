using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>One costume of a list, or the way to take off what is worn there.</summary>
public sealed class UIMewkinDetailClothesListCell : ScrollViewItemBase<UIMewkinDetailClothesListCell.Param>
{
    public sealed class Param : ISortableData, ISortableCharaModelData
    {
        /// <summary>Counts the cells of the same costume from 1; 0 for the one that takes off.</summary>
        public int Index;

        /// <summary>None for the one that takes off.</summary>
        public CostumeCopy? Copy;

        /// <summary>The Mewkin that the list is for wears it.</summary>
        public bool IsWearCurrentChara;

        /// <summary>Somebody else wears it, here or on another island.</summary>
        public bool IsWearOtherChara => !IsWearCurrentChara && Copy is { WearingAreaId: > 0 };

        /// <summary>Stands for a bare head or body.</summary>
        public Sprite? DefaultSprite;

        public Action<Param>? OnPushed;
        public Func<Param, bool>? IsSelected;

        public UserCharaModel? UserCharaModel => Copy?.Costume;
        public CharaModel? Model => UserCharaModel?.CharaModel;

        public DateTime SortLastUseTime => SortDate;
        public int Used => IsWearCurrentChara ? 2 : IsWearOtherChara ? 1 : 0;

        /// <summary>Begins with its kind, so that each kind stays together, and copies hang side by side.</summary>
        public int SortId => Model?.CharaModelId ?? 0;

        public string SortName => Model?.Name ?? "";
        public int SortNum => Index;
        public DateTime SortDate => UserCharaModel?.ObtainedAt ?? default;
        public int SortRarity => (int)(Model?.Rarity ?? 0);
        public int SortParamTotal => 0;
        public int SortParam(int id) => 0;
    }

    /// <summary>Seconds after which a new costume counts as seen; its badge stays until the cell shows something else.</summary>
    const float NoticeTime = 0.1f;

    public SceneObject removeRoot = null!;
    public SceneObject enableRoot = null!;
    public UIThumbnailBase thumbnailBase = null!;
    public SceneObject selectedFrame = null!;

    /// <summary>Another Mewkin wears it, or the one that the list is for.</summary>
    public SceneObject wearingIcon = null!;
    public SceneObject wearingSelfIcon = null!;

    /// <summary>How many hang in the wardrobe.</summary>
    public UIItemAmount itemAmount = null!;
    public SceneObject noticeBadge = null!;
    public Image rarityIcon = null!;
    public SceneObject motionIconObj = null!;
    public ButtonLongTap longTap = null!;

    CancellationTokenSource? noticeBadgeCancellation;

    public Param? CurrentParam { get; private set; }

    protected override void OnCreate() => longTap.longTappedAction += OnLongTap;

    protected override void OnDestroy() => noticeBadgeCancellation?.Cancel();

    public override bool UpdateData(Param? param)
    {
        noticeBadgeCancellation?.Cancel();
        CurrentParam = param;
        if (param is null)
            return false;
        var (costume, model) = (param.UserCharaModel, param.Model);
        enableRoot.SetActive(costume is not null);
        removeRoot.SetActive(costume is null);
        if (model is null)
            thumbnailBase.SetIcon(param.DefaultSprite);
        else
            thumbnailBase.SetIcon(model, icon =>
            {
                if (icon is null && CurrentParam == param)
                    thumbnailBase.SetIcon(param.DefaultSprite);
            });
        itemAmount.UpdateData(costume is null ? 0 : costume.Amount - costume.UseAmount, 0, 0f);
        wearingIcon.SetActive(param.Used == 1);
        wearingSelfIcon.SetActive(param.Used == 2);
        rarityIcon.Sprite = CommonUI.I.GetDetailRaritySprite(Math.Max(1, param.SortRarity));
        rarityIcon.Enabled = costume is not null;
        motionIconObj.SetActive(model is { IsMotionModel: true });
        ShowNotice(param.Copy);
        ReloadSelected();
        return false;
    }

    void ShowNotice(CostumeCopy? copy)
    {
        var isNew = copy is not null
            && ServerDataManager.I.UserCharaModel.NeedNoticeBadge(null, copy.Costume.UserCharaModelId, copy.Number);
        noticeBadge.SetActive(isNew);
        if (isNew)
            See(copy!, (noticeBadgeCancellation = new CancellationTokenSource()).Token).Forget();
    }

    static async Task See(CostumeCopy copy, CancellationToken token)
    {
        try
        {
            await Wait.Seconds(NoticeTime, token);
        }
        catch (OperationCanceledException)
        {
            return;
        }
        ServerDataManager.I.UserCharaModel.RemoveNoticeBadge(copy.Costume.UserCharaModelId, copy.Number);
    }

    public void ReloadSelected()
        => selectedFrame.SetActive(CurrentParam is { UserCharaModel: not null } param && param.IsSelected?.Invoke(param) == true);

    public void OnPushCell()
    {
        // A finger that stayed wanted to know the name.
        if (longTap.IsAnswered || CurrentParam is not { } param)
            return;
        noticeBadge.SetActive(false);
        param.OnPushed?.Invoke(param);
    }

    /// <summary>Tells what it is called.</summary>
    public void OnLongTap()
    {
        if (CurrentParam?.Model is not { } model)
            return;
        longTap.IsAnswered = true;
        var cell = Owner.RectTransform;
        var above = cell.Size.Y / 2 * Canvas.ScaleAt(cell);
        GameUI.I.FrontUI.Open(
            FrontUIType.HintWindow,
            new UIHintWindow.HintParam(model.Name, new Vector2(cell.Position.X, cell.Position.Y + above)));
    }
}
