using System.Collections;
using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;
using EditModeType = Mewkin2.MultipleEditModeUtility.EditModeType;

namespace Mewkin2;

/// <summary>
/// Rearranges the island: things are moved one by one and taken off the shelf, or many at once are put away by sweeping
/// over them.
/// </summary>
public sealed partial class UIMultipleEditModeTop : AppStackableUIBase<UIMultipleEditModeTop.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <summary>What the camera looks at first.</summary>
        public Vector3? StartPos;
    }

    /// <summary>How the screen looks while the player works in one way.</summary>
    [Serializable]
    public sealed class EditModeParam
    {
        public EditModeType Type;

        /// <summary>What is only there then.</summary>
        public SceneObject Root = null!;

        public Color TitleBaseColor = Color.White, FrameColor = Color.White;
    }

    public const string AssetPath = "UI/MultipleEditModeTop/MultipleEditModeTop";

    public UITransitionBase transition = null!;
    public EditModeParam[] editModeParamList = [];

    /// <summary>Around the island as long as whatever is touched is put away.</summary>
    public Image frame = null!;

    public Image titleBase = null!;
    public Label titleText = null!;

    /// <summary>What is hidden at the moment.</summary>
    public Label subTitleText = null!;

    /// <summary>One for each mode, by its number.</summary>
    public UITabRoot modeTabs = null!;

    public Toggle hideModeToggle = null!;
    public Toggle floorModeToggle = null!;
    public UIMultipleEditModeShelfTop shelfTop = null!;

    /// <summary>Lead to the storage, where more is told about each thing. They make room for what is in hand.</summary>
    public UITransitionBase decoButtonAnimation = null!, facilityButtonAnimation = null!;

    EditModeType currentEditModeType;
    Vector2 releasedAt;
    bool isClosing;

    EditModeParam CurrentEditModeParam => Array.Find(editModeParamList, mode => mode.Type == currentEditModeType)!;

    static UIEditButtons Ring => GameUI.I.editButtons;

    public override UITransitionBase GetTransition() => transition;

    public override IEnumerator OnOpen(Param? param)
    {
        yield return TaskSteps.Run(static () => TextHolder.I.LoadAwaitable([Category.MultipleEditMode]));
        ServiceLocator<IGameHud>.Instance?.CloseItemCollecting();
        ServiceLocator<IGameHud>.Instance?.Show(false);
        MultipleEditModeUtility.Begin(param?.StartPos, OnSelectObject);
        shelfTop.Init();
        (Ring.OnSetTarget, Ring.OnUnsetTarget) = (OnSetTarget, OnUnsetTarget);
        modeTabs.ChangeTab((int)EditModeType.Remodeling);
        ChangeMode(EditModeType.Remodeling);
        modeTabs.OnClick.Add(OnClickTab);
        InputManager.OnTapLeaveGlobal += OnTapLeave;
    }

    UITransitionBase[] StorageButtons => [decoButtonAnimation, facilityButtonAnimation];

    public override IEnumerator? OnShow()
    {
        ServiceLocator<ITutorials>.Instance?.IfNeedPlayFeatureTutorial(FeatureTutorialType.EditMode);
        return null;
    }

    void OnClickTab(int tab)
    {
        var type = (EditModeType)tab;
        if (type == currentEditModeType)
            return;
        EndEdit();
        if (storageObjectList.Count == 0)
        {
            ChangeMode(type);
            return;
        }
        // The other tab is chosen again until the player has answered.
        modeTabs.ChangeTab((int)currentEditModeType);
        OpenConfirm(
            TextIdMultipleEditMode.ChangeRemodelingModeConfirmMessage,
            TextIdMultipleEditMode.ChangeRemodelingModeConfirmButtonText, () =>
            {
                modeTabs.ChangeTab(tab);
                ChangeMode(type);
            }).Forget();
    }

    void ChangeMode(EditModeType type)
    {
        currentEditModeType = type;
        foreach (var mode in editModeParamList)
            mode.Root.SetActiveCheck(mode.Type == type);
        (titleBase.Color, frame.Color) = (CurrentEditModeParam.TitleBaseColor, CurrentEditModeParam.FrameColor);
        frame.Owner.SetActiveCheck(type == EditModeType.Storage);
        foreach (var button in StorageButtons)
            button.Owner.SetActiveCheck(type == EditModeType.Remodeling && SettingUtil.EditModeEnable(SettingUtil.EditModeType.ShowShelf));
        MultipleEditModeUtility.Change(type);
        shelfTop.Fold(false);
        shelfTop.UpdateShelf();
        SetupStorageButtons();
        ChangeTitleText();
    }

    void ChangeTitleText()
    {
        titleText.Text = Text(currentEditModeType == EditModeType.Storage
            ? TextIdMultipleEditMode.StorageTitleText
            : TextIdMultipleEditMode.RemodelingTitleText)
            + Text(TextIdMultipleEditMode.TitleEndText);
        var notes = new List<string>(2);
        if (hideModeToggle.IsOn)
            notes.Add(Text(TextIdMultipleEditMode.HideModeTitleText));
        if (floorModeToggle.IsOn)
            notes.Add(Text(TextIdMultipleEditMode.FloorModeTitleText));
        subTitleText.Text = string.Join("/", notes);
        subTitleText.Transform.Parent!.Owner.SetActiveCheck(notes.Count > 0);
    }

    public void OnClickChangeHideMode(bool isOn)
    {
        MultipleEditModeUtility.ChangeHideMode(isOn);
        ChangeTitleText();
    }

    public void OnClickChangeFloorMode(bool isOn)
    {
        if (Ring.TargetObj is { IsFloor: false })
            EndEdit();
        ChangeFloorMode(isOn);
    }

    void ChangeFloorMode(bool isOn)
    {
        MultipleEditModeUtility.ChangeFloorMode(isOn);
        if (isOn)
            shelfTop.OnStartFloorMode();
        ChangeTitleText();
    }

    /// <summary>What is being moved goes back to where it was.</summary>
    static void EndEdit() => Ring.Cancel(ignorePrevState: true);

    void OnSetTarget()
    {
        shelfTop.ChangeShow(false);
        foreach (var button in StorageButtons)
            button.ChangeShowAnimation(false);
        if (floorModeToggle.IsOn && Ring.TargetObj is { IsFloor: false })
        {
            floorModeToggle.SetWithoutEvent(false);
            ChangeFloorMode(false);
        }
        CameraManager.I.Control.BringIntoView(Ring.TargetObj!, Ring.LastCopy);
    }

    void OnUnsetTarget()
    {
        releasedAt = InputManager.GetTouchPosition();
        ShowShelf().Forget();
    }

    /// <summary>Only the server's answer tells what is left on it.</summary>
    async Task ShowShelf()
    {
        using (CommonUI.KeepTouchesOff())
            await Task.WhenAny(Ring.Saving);
        if (!this.IsAlive() || Ring.HasTargettingObj)
            return;
        shelfTop.ChangeShow(true);
        foreach (var button in StorageButtons)
            button.ChangeShowAnimation(true);
        if (SettingUtil.EditModeEnable(SettingUtil.EditModeType.ShowShelf))
            shelfTop.Fold(false);
        shelfTop.UpdateShelf();
    }

    public void OnClickBack() => OnEscape(null);

    /// <summary>
    /// A tap on bare ground: the player is done, unless it is the second of two that put something down. While things are picked,
    /// it was meant for one of them.
    /// </summary>
    void OnTapLeave()
    {
        if (Stacker is { IsProcessing: false } stacker && stacker.Peek == this && InputManager.I.IsGroundTap
            && storageObjectList.Count == 0 && !Ring.HasTargettingObj && !IsSecondTap && !DecoManager.I.MoveControl.IsMoveDrag)
            OnEscape(null);
    }

    bool IsSecondTap => shelfTop.IsAway && InputManager.IsSamePlace(InputManager.I.TapPos, releasedAt);

    public override void OnEscape(Action? onComplete)
    {
        EndEdit();
        if (storageObjectList.Count == 0 || isClosing)
            base.OnEscape(onComplete);
        else
        {
            OpenConfirm(
                TextIdMultipleEditMode.BackTopConfirmMessage, TextIdMultipleEditMode.BackTopConfirmButtonText,
                () => base.OnEscape(null)).Forget();
            onComplete?.Invoke();
        }
    }

    public override IEnumerator? OnClose()
    {
        isClosing = true;
        InputManager.OnTapLeaveGlobal -= OnTapLeave;
        PutAllBack();
        (Ring.OnSetTarget, Ring.OnUnsetTarget) = (null, null);
        MultipleEditModeUtility.End();
        TextHolder.I.Unload([Category.MultipleEditMode]);
        return null;
    }
}
