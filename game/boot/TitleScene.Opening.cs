using Engine.Animation;
using Engine.Particles;
using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The title screen with the island behind it.</summary>
public partial class TitleScene
{
    /// <summary>What the Mewkin before the island does when it is touched, and what rises from it.</summary>
    public const string PetClip = "Purr", PetEffect = "hearts";

    Camera titleCamera = null!;
    SceneObject model3DRoot = null!;
    Transform modelEffectRoot = null!;
    ClipPlayer cameraPosAnimator = null!, modelAnimator = null!;

    /// <summary>
    /// One picture behind the splash, while the server is asked: the title then appears without delay, and so does the
    /// player's island, which is drawn in the same ways. More of them would only take time from the rest.
    /// </summary>
    async Task ReadyIsland()
    {
        var camera = Find("TitleCamera").Get<Camera>()!;
        camera.Enabled = true;
        await Wait.NextFrame(DestroyToken);
        camera.Enabled = false;
    }

    async Task<UITitle> OpenTitle()
    {
        var title = await CommonUI.I.Stacker.Open<UITitle>(UITitle.AssetPath, new UITitle.Param
        {
            IsRegisted = !m_ExecuteRegister && !UserAuth.IsRefused, OnClickAction = ClickTitle,
        });
        Init3D();
        titleCamera.Transform.Position = cameraPosAnimator.Transform.Position;
        titleCamera.Enabled = true;
        return title;
    }

    /// <summary>The task of the first tap, once the title is in sight.</summary>
    async Task<Task> ShowTitleWithSound(UITitle title)
    {
        var clicked = NextTap();
        using (CommonUI.KeepTouchesOff())
        {
            await AppGameSceneManager.Instance!.Covered;
            await Task.WhenAll(
                CommonUI.I.Tips.SetFade(isIn: false, enableShadow: true),
                CommonUI.I.TransitionCloud.HideCloud(),
                title.ShowUI());
            SoundManager.I.BGM.PlayOnLoaded(OpeningBGM);
        }
        InGameScene.Foresee();
        return clicked;
    }

    /// <summary>Ends with the next tap on the title screen.</summary>
    Task NextTap()
    {
        var tap = new TaskCompletionSource();
        m_ClickTitleObserves.Add(tap);
        return tap.Task;
    }

    /// <summary>The player declined something: the title stands ready once more.</summary>
    Task AnotherTap()
    {
        var tap = NextTap();
        CommonUI.I.Stacker.Get<UITitle>()?.StartSequence();
        return tap;
    }

    void ClickTitle()
    {
        TaskCompletionSource[] waiting = [.. m_ClickTitleObserves];
        m_ClickTitleObserves.Clear();
        foreach (var tap in waiting)
            tap.SetResult();
    }

    void Init3D()
    {
        titleCamera = Find("TitleCamera").Get<Camera>()!;
        model3DRoot = Find("mdl_ter_title");
        modelEffectRoot = Below("eff_visb").Transform;
        ShowEffects();
        cameraPosAnimator = Below("camera_pos").Get<ClipPlayer>()!;
        modelAnimator = Below("anm_root").Get<ClipPlayer>()!;
    }

    static SceneObject Find(string name)
        => World.Current.FindByName(name) ?? throw new InvalidOperationException($"the title's scene has no '{name}'");

    SceneObject Below(string name)
        => model3DRoot.FindByName(name) ?? throw new InvalidOperationException($"the title's model has no '{name}'");

    /// <summary>The clips move the effects' root up when their time has come.</summary>
    void ShowEffects() => modelEffectRoot.Owner.SetActiveCheck(modelEffectRoot.LocalPosition.Y > 0f);

    /// <summary>Flies towards the island; ends after the given seconds, which need not be the whole way.</summary>
    async Task MoveCameraModel(float seconds)
    {
        cameraPosAnimator.Play("In");
        modelAnimator.Play("In");
        SoundEffects.Play(TitleINSE);
        FollowCamera().Forget();
        await Wait.Seconds(seconds, DestroyToken);
    }

    /// <summary>Whoever has to wait may pet the Mewkin. Afterwards it looks up again.</summary>
    async Task Pet()
    {
        SoundEffects.Play(SE_ID.Placement_Mewkin_Pick_Girl);
        Below(PetEffect).Get<ParticleSystem>()!.Play();
        if (IsPetted)
            return;
        modelAnimator.CrossFade(PetClip, 0.15f);
        await Wait.Until(() => !IsPetted, DestroyToken);
        if (modelAnimator.Playing?.Name == PetClip)
            modelAnimator.CrossFade(modelAnimator.Clip, 0.3f);
    }

    bool IsPetted => modelAnimator is { IsPlaying: true, Playing.Name: PetClip };

    async Task FollowCamera()
    {
        while (model3DRoot.IsAlive())
        {
            if (cameraPosAnimator.IsPlaying)
                titleCamera.Transform.Position = cameraPosAnimator.Transform.Position;
            ShowEffects();
            await Wait.NextFrame();
        }
    }
}
