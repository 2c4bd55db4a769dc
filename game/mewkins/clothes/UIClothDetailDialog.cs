using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;
using static Multilingual.TextIdGame;

namespace Mewkin2;

/// <summary>Tells what a costume is, how many of it the player has, and where it is worn.</summary>
public sealed class UIClothDetailDialog : AppStackableUIBase<UIClothDetailDialog.Param>, ILookUpScreen
{
    public const string AssetPath = "UI/FacilityDeco/ClothDetailDialog";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public Param(CharaModel model) => (CharaModel, IsDialog) = (model, true);

        public CharaModel CharaModel { get; }

        /// <summary>None while the player has never had one.</summary>
        public UserCharaModel? UserCharaModel { get; init; }

        /// <summary>Where this copy is worn; 0 for nowhere.</summary>
        public int wearingAreaId { get; init; }

        /// <summary>Finds somebody to wear it; without it there is no button for that.</summary>
        public Action? onChangeClothes { get; init; }
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public UIThumbnailBase thumbnail = null!;
    public Label nameText = null!;
    public UIItemAmount itemAmount = null!;

    /// <summary>Whoever wears it has a motion of its own.</summary>
    public Label playDescriptionText = null!;
    public Image rarityIcon = null!;

    /// <summary>For the head, for the body, and for the face.</summary>
    public SceneObject[] typeInfoRoots = [];

    public SceneObject changeClothesBtnObj = null!;
    public SceneObject wearingCharaInfoObj = null!;
    public UIThumbnailBase wearingCharaAreaIcon = null!;
    public Label wearingCharaAreaText = null!;

    Param param = null!;

    /// <summary>For rewards and shops: there is nothing to do but read.</summary>
    public static void OpenDialog(int charaModelId)
    {
        var data = ServerDataManager.I;
        if (data.CharaModel.Get(charaModelId) is { } model)
            CommonUI.I.Stacker.Open<UIClothDetailDialog>(
                AssetPath, new Param(model) { UserCharaModel = data.UserCharaModel.Get(charaModelId) }).Forget();
    }

    public static void Open(UIStacker stacker, CostumeCopy copy, Action onChangeClothes)
        => stacker.Push<UIClothDetailDialog>(AssetPath, new Param(copy.Costume.CharaModel!)
        {
            UserCharaModel = copy.Costume,
            wearingAreaId = copy.WearingAreaId,
            onChangeClothes = onChangeClothes,
        });

    public override UITransitionBase GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        var model = this.param.CharaModel;
        window.Setup(Text(ClothDetail_Title), null, null, () => OnEscape(null));
        changeClothesBtnObj.SetActive(this.param.onChangeClothes is not null);
        nameText.Text = model.Name;
        thumbnail.SetIcon(model);
        itemAmount.UpdateData(this.param.UserCharaModel?.Amount ?? 0, 0, 0f);
        playDescriptionText.Owner.SetActive(model.IsMotionModel);
        playDescriptionText.Text = Text(ClothDetail_AppendMotion);
        rarityIcon.Sprite = CommonUI.I.GetDetailRaritySprite(Math.Max(1, (int)model.Rarity));
        SetType(model.Type);
        UpdateWearingCharaInfo(ServerDataManager.I.Area.Get(this.param.wearingAreaId));
        return null;
    }

    void SetType(CharaModelType type)
    {
        CharaModelType[][] kinds = [[CharaModelType.Head], [CharaModelType.Body, CharaModelType.WholeBody], [CharaModelType.FaceAccessory]];
        for (var i = 0; i < typeInfoRoots.Length; i++)
            typeInfoRoots[i].SetActive(kinds[i].Contains(type));
    }

    void UpdateWearingCharaInfo(Area? area)
    {
        wearingCharaInfoObj.SetActive(area is not null);
        if (area is null)
            return;
        wearingCharaAreaIcon.SetIcon(area);
        wearingCharaAreaText.Text = Text(Cloth_Detail_WearingMewkin, area.Name);
    }

    public void OnClickChangeClothes() => param.onChangeClothes?.Invoke();
}
