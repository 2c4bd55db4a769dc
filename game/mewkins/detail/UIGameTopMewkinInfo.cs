using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Presents one Mewkin for a few seconds, and offers to follow it, to listen, or to dress it.</summary>
public sealed class UIGameTopMewkinInfo : Component
{
    /// <summary>Seconds after the last call.</summary>
    const float AutoClose = 4f;

    public UITransitionBase transition = null!;
    public SceneObject root = null!;
    public UIMewkinManekin mewkinIcon = null!;
    public Label nameLabel = null!;
    public Button btnWatch = null!;
    public Button? btnTalk;

    Tween? autoCloseTween;

    public PlayerMewkin? Mewkin { get; private set; }
    public UITransitionState TransitionState => transition.CurrentState;

    protected override void OnCreate()
    {
        root.SetActive(false);
        InputManager.OnTapUpGlobal += OnTapField;
    }

    protected override void OnDestroy() => InputManager.OnTapUpGlobal -= OnTapField;

    /// <summary>Whoever is touched on the island says its name, also while it plays, unless it has something to tell.</summary>
    void OnTapField(Vector2 position, SceneObject? touched)
    {
        if (touched.OrNull()?.FindInParents<PlayerMewkin>() is { IsExplorable: true, Call: null } mewkin && GameManager.I.IsGameTop)
            Open(mewkin);
    }

    public void Open(PlayerMewkin mewkin)
    {
        autoCloseTween?.Kill();
        autoCloseTween = Tweens.Call(AutoClose, Close).EndWith(this);
        btnTalk?.Interactable = btnWatch.Interactable = ServiceLocator<ITutorials>.Instance is not { IsTutorial: true };
        if (Mewkin != mewkin)
            Present(mewkin).Forget();
    }

    /// <summary>Whoever is shown makes room first.</summary>
    async Task Present(PlayerMewkin mewkin)
    {
        var isChange = Mewkin is not null;
        Mewkin = mewkin;
        if (isChange)
            await TaskSteps.Await(this, transition.HideAndWait(), DestroyToken);
        if (Mewkin != mewkin)
            return;
        root.SetActive(true);
        mewkinIcon.Setup(mewkin);
        nameLabel.Text = mewkin.Name;
        transition.Show();
    }

    public void Close()
    {
        autoCloseTween?.Kill();
        if (Mewkin is null)
            return;
        Mewkin = null;
        transition.Hide(() => root.SetActive(Mewkin is not null));
    }

    /// <summary>It belongs to the whole main screen.</summary>
    public void ChangeVisible(bool isVisible)
    {
        if (!isVisible)
            Close();
    }

    /// <summary>Whoever calls on somebody hears a story too, only that nothing is learned from it.</summary>
    public void OnClickBtnTalk()
    {
        var mewkin = Mewkin;
        Close();
        if (mewkin is not { IsExplorable: true })
            return;
        // It still answers the touch, or has gone to play: the player comes first.
        if (!mewkin.IsFree && !mewkin.IsTapState)
            mewkin.ForceFree();
        GameManager.StartTalk(new TalkUISceneBase.TalkUIParam(mewkin, TalkType.Chat)
        {
            TargetUID = mewkin.Data.UserCharaId,
            StrTalkId = mewkin.Data.FreeTalkAssetNames is [var talk, ..] ? talk : "",
            IsGetExp = false,
        });
    }

    public void OnClickBtnDetail()
    {
        if (Mewkin is not { } mewkin)
            return;
        Close();
        UIOpen.OpenMewkinDetail(new UIMewkinDetail.Param { mewkinData = mewkin.Data });
    }

    public void OnClickBtnView()
    {
        var mewkin = Mewkin;
        Close();
        if (mewkin.OrNull() is { } followed)
            UIZoom.Follow(followed, firstDistance: 10f);
    }
}
