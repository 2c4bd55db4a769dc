using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Who is to wear it? Whoever is chosen tries it on in its dressing room.</summary>
public sealed class UIClothesChangeMewkinDialog : AppStackableUIBase<UIClothesChangeMewkinDialog.Param>
{
    public const string AssetPath = "UI/ClothesShelf/ClothesChangeMewkinDialog";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public CostumeCopy Copy = null!;
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public UIMewkinManekinGrid mewkinView = null!;
    public UISelectClothesItem clothesInfo = null!;

    CostumeCopy copy = null!;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        copy = param!.Copy;
        window.Setup(Text(TextIdGame.Clothes_Change_Dialog_Title), null, null, () => OnEscape(null));
        clothesInfo.Setup(copy.Costume);
        mewkinView.Show(
            UIMewkinManekinGrid.GetAreaMewkins(), OnClickListItem, mewkin => copy.WearChara?.UserCharaId == mewkin.UniqueCharaId);
        return null;
    }

    void OnClickListItem(UIMewkinListItemBase.Data row)
    {
        if (!row.isGrayOut)
            OnSelectMewkin(row.mewkinData).Forget();
    }

    async Task OnSelectMewkin(IMewkinData mewkin)
    {
        if (copy.WearingAreaId > 0)
        {
            var body = Text(TextIdGame.Clothes_Change_Confirm, ServerDataManager.I.Area.Get(copy.WearingAreaId)?.Name);
            if (await CommonUI.I.OpenDialogAsync(
                UIDialog.Type.OKNo, UIMewkinDetail.DialogTitle, body, token: DestroyToken) != UIDialog.Result.YES)
                return;
        }
        var stacker = Stacker!;
        var wish = new UIMewkinDetail.Param
        {
            mewkinData = mewkin,
            userCharaModel = copy.Costume,
            wearAreaId = copy.WearingAreaId,
            wearerId = copy.WearChara?.UserCharaId,
        };
        using (CommonUI.KeepTouchesOff())
            await stacker.PopTo<UIClothesShelf>();
        UIOpen.OpenMewkinDetail(wish);
    }
}

/// <summary>Whoever wears the costume already is told apart.</summary>
public sealed class UIClothesChangeMewkinCell : UIMewkinManekinListItem
{
    public SceneObject usedObj = null!;

    public override void Refresh()
    {
        base.Refresh();
        usedObj.SetActive(CurrentData is { isGrayOut: true });
    }
}

/// <summary>The costume in question, and how many of it there are.</summary>
public sealed class UISelectClothesItem : Component
{
    public UIThumbnailBase thumbnail = null!;
    public Label nameText = null!;
    public UIItemAmount itemAmount = null!;

    public void Setup(UserCharaModel costume)
    {
        thumbnail.SetIcon(costume.CharaModel);
        nameText.Text = costume.CharaModel!.Name;
        itemAmount.UpdateData(costume.Amount, 0, 0f);
    }
}
