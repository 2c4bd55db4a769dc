using System.Collections;
using Engine.UI;
using Engine.Video;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>The player's camera: it looks at the island, takes photographs and films, and asks what shall become of them.</summary>
public sealed partial class PhotoUI : AppStackableUIBase<PhotoUI.Param>, IFullScreenUI
{
    public const string ASSET_PATH = "UI/CameraMode/CameraMode";

    public const int SeTakePhoto = 9018, SeDispose = 9019, SeRecordStart = 9020, SeRecordEnd = 9021;

    /// <summary>Seconds in which the camera comes back from a picture taken closer than the island is usually seen.</summary>
    const float TurnTime = 0.4f;

    static readonly Category[] texts = [Category.Photo];

    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <summary>Ends the whole feature, and the screen with it.</summary>
        public Func<Task>? OnBackButton;
    }

    public enum Mode
    {
        Photo = 0,
        Video = 1,
    }

    /// <summary>A part of the screen that comes and goes by motions of its own. Out of sight it is out of reach.</summary>
    [Serializable]
    public class Widget
    {
        public SimpleTweenSequencePlayer player = null!;
        public CanvasGroup group = null!;

        public void Show()
        {
            group.BlocksTouches = true;
            player.Play(0);
        }

        public void Hide(bool isAtOnce = false)
        {
            group.BlocksTouches = false;
            player.Play(1);
            if (isAtOnce)
                player.Skip();
        }
    }

    [Serializable]
    public sealed class ButtonWidget : Widget
    {
        public Button button = null!;
    }

    public CameraControlProfile m_CameraProfile = null!;
    public CanvasGroup m_Root = null!;
    public ButtonWidget m_Escape = null!;

    /// <summary>Off for photographs, on for films.</summary>
    public Widget m_TogglePhotoVideo = null!;
    public UISettingToggleSwitch m_ToggleSwitch = null!;

    /// <summary>Says why there are no films.</summary>
    public SceneObject m_NoVideoNote = null!;

    public Label m_Text = null!;
    public ButtonWidget m_Photo = null!;
    public ButtonWidget m_BeginRecordVideo = null!;
    public ButtonWidget m_EndRecordVideo = null!;

    /// <summary>Rings around the button: how much is filmed, and how much of that is packed.</summary>
    public Image m_RecordProgress = null!, m_EncodeProgress = null!;

    public ButtonWidget m_Save = null!, m_Share = null!, m_Delete = null!;
    public Widget m_ShareCampainImage = null!;
    public Image m_CampainPicture = null!;

    /// <summary>The frame around a photograph, within the place that it may fill.</summary>
    public Widget m_Preview = null!;
    public RectTransform m_PreviewPlace = null!;
    public RawImage m_PreviewImage = null!;
    public VideoPlayer m_PreviewPlayer = null!;

    /// <summary>Tells for a moment in which folder the player finds what was saved.</summary>
    public SimpleTweenSequencePlayer m_SavedNote = null!;
    public Label m_SavedText = null!;
    public string m_SavedFormat = "{0}";

    public WaterMark m_WaterMark = new();

    readonly ShareCampainInfo m_ShareCpInfo = new();
    Param m_Param = new();
    Mode m_Mode;
    CancellationTokenSource m_CancellationTokenSource = new();
    bool m_PreventEscape;

    public string Title => "";
    public override bool UseHeader => false;

    public override IEnumerator? OnOpen(Param? param)
    {
        m_Param = param ?? m_Param;
        m_Root.Alpha = 0;
        m_ShareCpInfo.Init(picture =>
        {
            m_CampainPicture.Sprite = picture;
            m_CampainPicture.Owner.SetActiveCheck(true);
        }, () => m_CampainPicture.Owner.SetActiveCheck(false)).Forget();
        var isHome = FieldManager.I.CurrentArea?.AreaId == PlayerArea.Home;
        if (isHome)
            yield return TaskSteps.Run(TurnToIsland);
        CameraManager.I.Control.StartUniqueView(
            new CameraControlStatePhotoModeView.Param { Profile = m_CameraProfile, IsHomeArea = isHome },
            CameraControl.Event.ToPhotoModeView);
        foreach (var id in (ReadOnlySpan<int>)[SeTakePhoto, SeDispose, SeRecordStart, SeRecordEnd])
            SoundEffects.Prepare(id);
        yield return TaskSteps.Run(static () => TextHolder.I.LoadAwaitable(texts));

        m_Escape.button.Click.Add(OnClickEscape);
        m_ToggleSwitch.Init(false, OnToggle);
        var canFilm = FilmTool.IsThere;
        m_TogglePhotoVideo.group.Interactable = canFilm;
        m_NoVideoNote.SetActive(!canFilm);
        GameUI.I.Top.ChangeVisible(TransitionAnchor.None);
        GameUI.I.Top.Header.ChangeVisible(UIGameTopHeader.ViewType.None);
        OnChangeToggle(m_Mode, isFirst: true, m_CancellationTokenSource.Token).Forget();
        m_Root.Alpha = 1;
    }

    /// <summary>Softly, since the player may have looked farther around than the camera can.</summary>
    static async Task TurnToIsland()
    {
        var camera = CameraManager.I.Control;
        var yaw = Math.Clamp(camera.RotationEulerY, CameraControlStatePhotoModeView.HomeMinYaw, CameraControlStatePhotoModeView.HomeMaxYaw);
        if (yaw != camera.RotationEulerY)
            await camera.TurnTo(yaw, TurnTime);
    }

    public override IEnumerator? OnShow()
    {
        m_PreventEscape = false;
        return null;
    }

    public override IEnumerator? OnHide()
    {
        m_PreventEscape = true;
        return null;
    }

    public override IEnumerator? OnClose()
    {
        var camera = CameraManager.I.Control;
        camera.SetDefaultState();
        camera.Normalize(TurnTime);
        GameUI.I.Top.Header.ChangeVisible(UIGameTopHeader.ViewType.Coin);
        return null;
    }

    protected override void OnDestroy()
    {
        m_CancellationTokenSource.Cancel();
        mix.Change(false, MixTime);
        TextHolder.I.Unload(texts);
    }

    /// <summary>The back key counts only while the button is there.</summary>
    public override void OnEscape(Action? onComplete) => Escape(onComplete).Forget();

    async Task Escape(Action? onComplete)
    {
        try
        {
            if (m_Escape.button.Interactable)
                await Suside();
        }
        finally
        {
            onComplete?.Invoke();
        }
    }

    /// <summary>Ends the photo mode.</summary>
    public Task Suside() => m_Param.OnBackButton?.Invoke() ?? Task.CompletedTask;

    void OnClickEscape()
    {
        if (!m_PreventEscape)
            Suside().Forget();
    }

    void OnToggle(bool isVideo)
    {
        m_CancellationTokenSource.Cancel();
        m_CancellationTokenSource = new CancellationTokenSource();
        m_Mode = isVideo ? Mode.Video : Mode.Photo;
        OnChangeToggle(m_Mode, isFirst: false, m_CancellationTokenSource.Token).Forget();
    }

    static Task<UIDialog.Result> Tell(TextIdPhoto body, CancellationToken token = default)
        => CommonUI.I.OpenDialogAsync(
            UIDialog.Type.OK, Text(TextIdPhoto.DialogTitle), Text(body), Text(TextIdPhoto.DialogOkButton), "", token);
}
