using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;
using static Multilingual.TextIdFacilityAndExpedition;

namespace Mewkin2;

/// <summary>Tells why nobody can work, and leads to what helps.</summary>
public sealed class UIAssignAlertDialog : AppStackableUIBase<UIAssignAlertDialog.Param>
{
    public enum Type
    {
        Facility = 0,
        BuildGuide = 1,
        MewkinNeed = 2,
        MewkinAssign = 3,
        DecoBonus = 4,
    }

    public sealed class Param : AppUIStackerDefaultParam
    {
        public Type Type;
        public IFacility? Facility;

        /// <summary>The player closed the dialog and wants nothing of what it offered.</summary>
        public Action? OnClickClose;

        /// <summary>Closes the screen below and goes on with what it is given.</summary>
        public Action<Action>? CloseUIAction;

        /// <summary>Opens the list of workers on the screen below.</summary>
        public Action? OpenAssignUI;

        /// <summary>Whom the player may want to look at.</summary>
        public PlayerMewkin? PlayerMewkin;
    }

    public const string AssetPath = "UI/Assign/Assign_AlertDialog";

    const float LookDistance = 10f, LookTime = 0.3f;

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public Label cautionText = null!, hintText = null!;
    public UIThumbnailBase thumbnailBuilding = null!;

    /// <summary>Somebody of this island, who feels for the player.</summary>
    public UIMewkinManekin mewkinManekin = null!;

    public Button cancelButton = null!, acceptButton = null!, shopButton = null!, subButton = null!;
    public Label shopButtonText = null!, subButtonText = null!;

    Param param = null!;
    Action? subAction;

    public override UITransitionBase GetTransition() => transition;

    /// <param name="onClickClose">Called when the player wants nothing of what is offered.</param>
    public static IFuture<UIAssignAlertDialog> Open(Param param, Action? onClickClose)
    {
        (param.IsDialog, param.OnClickClose) = (true, onClickClose);
        return GameUI.I.Stacker.Open<UIAssignAlertDialog>(AssetPath, param);
    }

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        window.Setup(OnClickButton, OnClickButton);
        SetTexts();
        var isFacility = this.param.Type is Type.Facility or Type.BuildGuide;
        thumbnailBuilding.Owner.SetActive(isFacility);
        mewkinManekin.Owner.SetActive(!isFacility);
        if (isFacility)
            thumbnailBuilding.SetIcon(this.param.Facility);
        else if (GetDefaultMewkin() is { } chara)
            mewkinManekin.Setup(UIMewkinManekin.Param.Of(chara.CharaId));
        SetButtons();
        return null;
    }

    static Chara? GetDefaultMewkin()
    {
        var all = ServerDataManager.I.Chara.GetAllByList();
        return all.FirstOrDefault(static chara => chara.AreaDefault && chara.AreaId == PlayerArea.Id) ?? all.FirstOrDefault();
    }

    public override IEnumerator? OnShow()
    {
        SoundEffects.Play(SE_ID.UI_DefaultOpenDialog);
        return null;
    }

    void SetTexts()
    {
        var (caution, hint) = param.Type switch
        {
            Type.Facility => (AssignAlertDialog_Facility_Coution, AssignAlertDialog_Facility_Hint),
            Type.BuildGuide => (AssignAlertDialog_Facility_Coution, AssignAlertDialog_BuildGuide_Hint),
            Type.MewkinNeed => (AssignAlertDialog_MewkinNeed_Coution, AssignAlertDialog_MewkinNeed_Hint),
            Type.MewkinAssign => (AssignAlertDialog_MewkinAssign_Coution, AssignAlertDialog_MewkinAssign_Hint),
            _ => (AssignAlertDialog_DecoBonus_Body, AssignAlertDialog_DecoBonus_Hint),
        };
        cautionText.Text = Text(caution, param.Facility?.Name);
        hintText.Text = Text(hint);
    }

    void SetButtons()
    {
        acceptButton.Owner.SetActive(param.Type == Type.Facility);
        cancelButton.Owner.SetActive(param.Type != Type.Facility);
        shopButton.Owner.SetActive(param.Type == Type.MewkinNeed);
        subButton.Owner.SetActive(param.Type is Type.BuildGuide or Type.MewkinAssign or Type.DecoBonus);
        shopButtonText.Text = Text(TextIdGame.Dialog_Lack_Item_ToShop_Button_Short);
        (subAction, subButtonText.Text) = param.Type switch
        {
            Type.MewkinAssign => (OnClickOpenAssignUI, Text(TextIdCommon.ToAssignUIButton)),
            Type.DecoBonus => (OnClickCheckMewkin, Text(AssignAlertDialog_DecoBonus_Button)),
            _ => ((Action)OnClickBuildGuide, Text(AssignAlertDialog_BuildGuide_Button)),
        };
    }

    /// <summary>Exactly one thing follows: what the player chose, or the plain end.</summary>
    void Leave(Action? next) => base.OnEscape(next);

    public override void OnEscape(Action? onComplete) => Leave(() =>
    {
        param.OnClickClose?.Invoke();
        onComplete?.Invoke();
    });

    public void OnClickButton() => OnEscape(null);
    public void OnClickSub() => subAction?.Invoke();

    public void OnClickOpenMewkinShop() => Leave(() => param.CloseUIAction?.Invoke(static () => UIOpen.OpenShop(ShopItemCategory.Chara)));

    void OnClickOpenAssignUI() => Leave(param.OpenAssignUI);

    void OnClickBuildGuide() => Leave(static () => (GameUI.I.Stacker.Peek as UIAssign)?.OnClickLevelupButton());

    void OnClickCheckMewkin() => Leave(() =>
    {
        if (CameraManager.I.Control.CurrentState is CameraControlStateFacilityBase view)
            view.IsNeedFinishZoomOut = false;
        param.CloseUIAction?.Invoke(() => LookAt(param.PlayerMewkin).Forget());
    });

    /// <summary>Straight from the house to whoever is somewhere else.</summary>
    static async Task LookAt(PlayerMewkin? mewkin)
    {
        await Wait.Until(static () => !CameraManager.IsValid || CameraManager.I.Control.CurrentState is not IFacilityViewCamera);
        // That of the port goes back to where it came from.
        if (CameraManager.IsValid)
            await CameraManager.I.Control.ComeBack();
        if (mewkin.IsAlive() && CameraManager.IsValid)
            await CameraManager.I.Control.MoveLookAtAndDistance(
                mewkin.Transform.Position, LookDistance, LookTime, Engine.Ease.InOutQuad, autoXRotation: true,
                resetYRotation: true);
    }
}
