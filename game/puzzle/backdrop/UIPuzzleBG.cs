/*
 * Draws the layers behind the board and changes them for celebrations and skills. SetBG comes
 * first, since SetRewardLastBG needs the data it stores. A celebration calls SetRewardLastBG,
 * PlayBGOut, PlayFadeOUT and PlayBGIn from UIPuzzleBGScrollEffect. StartSkill and EndSkill form a
 * pair through mewkinHome, which remembers where the mascot was taken from and is empty while it
 * is at home.
 */
using Engine.UI;
using Mewkin2.Net;
using Mewkin2.Puzzle;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>The picture behind the board. It darkens for skills, and makes room when a large group is celebrated.</summary>
public sealed class UIPuzzleBG : Component
{
    /// <summary>
    /// Play casts these to the index of a sequence in the player, so a changed number starts
    /// another sequence.
    /// </summary>
    public enum TweenSequenceID
    {
        BG_OUT_GREAT = 0,
        BG_OUT_EXCELLENT = 1,
        BG_OUT_FANTASTIC = 2,
        BG_IN = 3,
        FADE_OUT = 4,
        FADE_IN = 5,
    }

    const float BgFadeTime = 0.4f;

    public UIFullScreenBG bgImage = null!;
    public UIFullScreenBG rewardLastImage = null!;
    public CanvasGroup rewardLastImageCanvasGroup = null!;
    public Image upsideImage = null!;
    public Image mobileImage = null!;
    public Image mobileMaskImage = null!;
    public Image overlayImage = null!;

    /// <summary>By <see cref="TweenSequenceID"/>.</summary>
    public SimpleTweenSequencePlayer? tweenSequencePlayer;

    public Transform effectRoot = null!;

    /// <summary>Holds the mascot, within the picture.</summary>
    public SceneObject mewkinRoot = null!;

    public CanvasUIPuzzleHeaderMewkin headerMewkin = null!;
    public UIFade maskBgFade = null!;
    public UIFade mobileFade = null!;
    public UIFade overlayFade = null!;

    PuzzleBg? puzzleBGData;
    PuzzlePassRarity puzzlePassRarity = PuzzlePassRarity.Normal;
    (Transform? Parent, int Place) mewkinHome;

    public Transform EffectRoot => effectRoot;

    static PuzzleSkillConfig Config => Data.PuzzleSkillConfig;

    /// <summary>Its parts keep the proportions in which they were painted together.</summary>
    public void SetBG(PuzzleBg? bgData, PuzzlePassRarity rarity)
    {
        (puzzleBGData, puzzlePassRarity) = (bgData, rarity);
        // Without data the old pictures stay, but the stored asset is already null, so
        // SetRewardLastBG does nothing from then on.
        if (bgData?.GetBgByTicket(rarity) is not { } data)
            return;
        bgImage.Show(data.Bg);
        // The mobile and its mask get the same sprite, so that their shapes match. A layer without
        // a sprite is switched off.
        foreach (var (image, sprite) in new[]
        {
            (upsideImage, data.UpsideBg),
            (mobileImage, data.Mobile),
            (mobileMaskImage, data.Mobile),
            (overlayImage, data.Overlay),
        })
            if (sprite is null)
                image.Enabled = false;
            else
                image.DrawSprite(sprite);
    }

    public void SetRewardLastBG(int deleteCellCount)
    {
        if (puzzleBGData is null)
            return;
        rewardLastImage.SetSprite(puzzleBGData.GetRewardBGSprite(deleteCellCount, puzzlePassRarity));
        // The new picture starts unseen. PlayFadeIn and PlayBGIn read this alpha later to learn
        // how much of it is showing.
        rewardLastImageCanvasGroup.Alpha = 0f;
    }

    void Play(TweenSequenceID sequence) => tweenSequencePlayer?.Play((int)sequence);

    public void PlayBGOut(int deleteCount) => Play(GroupBand.Of(deleteCount) switch
    {
        GroupBand.Lv5 => TweenSequenceID.BG_OUT_FANTASTIC,
        GroupBand.Lv4 => TweenSequenceID.BG_OUT_EXCELLENT,
        _ => TweenSequenceID.BG_OUT_GREAT,
    });

    /// <summary>Whatever is left of the reward's picture goes with it.</summary>
    public void PlayBGIn()
    {
        Play(TweenSequenceID.BG_IN);
        // Starts from the present alpha rather than from 1, so a picture that is half shown
        // doesn't flash up first.
        Tweens.FromTo(rewardLastImageCanvasGroup.Alpha, 0f, BgFadeTime, alpha => rewardLastImageCanvasGroup.Alpha = alpha).EndWith(this);
    }

    public void PlayFadeOUT() => Play(TweenSequenceID.FADE_OUT);

    public void PlayFadeIn()
    {
        if (rewardLastImageCanvasGroup.Alpha > 0)
            Play(TweenSequenceID.FADE_IN);
    }

    public void PlayFadeOutBackground()
    {
        foreach (var fade in (UIFade[])[maskBgFade, mobileFade, overlayFade])
            fade.FadeOut(null, BgFadeTime);
    }

    public async Task PlayFadeInBackground(Action? onComplete, CancellationToken token)
    {
        foreach (var fade in (UIFade[])[maskBgFade, mobileFade, overlayFade])
            fade.FadeIn(null, BgFadeTime);
        // The fades get no callback; a wait of the same length stands for their end.
        await Wait.Seconds(BgFadeTime, token);
        onComplete?.Invoke();
    }

    /// <summary>
    /// Null means that the skill casts no shadow. StartSkill and EndSkill both ask here, so a skill
    /// added here gets both its darkening and its end.
    /// </summary>
    static Color? FadeColorOf(SkillType type) => type switch
    {
        SkillType.AdjacentExchange => Config.FadeColor,
        SkillType.MainBoost => Config.MainBoostFadeColor,
        _ => null,
    };

    /// <summary>The mascot steps in front of the shadow.</summary>
    public void StartSkill(SkillType type)
    {
        // Undo lifts the mascot in the header, a skill with a shadow lifts the one in the picture,
        // and other skills lift none.
        var mascot = type == SkillType.Undo ? headerMewkin.Transform : FadeColorOf(type) is null ? null : mewkinRoot.Transform;
        // A second start while a mascot is away is ignored; otherwise its temporary place would be
        // stored as its home, and it could not go back.
        if (mascot is null || mewkinHome.Parent is not null)
            return;
        mewkinHome = (mascot.Parent, mascot.SiblingIndex);
        mascot.SetParent(UIManager.I.LayerRoot.Parent);
        mascot.SiblingIndex = UIManager.I.LayerRoot.SiblingIndex;
        if (FadeColorOf(type) is not { } color)
            return;
        foreach (var fade in (UIFade[])[overlayFade, mobileFade])
        {
            fade.SetFadeColor(color);
            fade.FadeOut(null, BgFadeTime);
        }
    }

    public void EndSkill(SkillType type)
    {
        if (type == SkillType.Undo)
            Return(headerMewkin.Transform);
        if (FadeColorOf(type) is null)
            return;
        // The mascot goes home only when the shadow has cleared, or it would drop behind the
        // shadow while that is still dark.
        overlayFade.FadeIn(() => Return(mewkinRoot.Transform), Config.EndFadeTime);
        mobileFade.FadeIn(null, Config.EndFadeTime);
    }

    void Return(Transform mascot)
    {
        // With no home stored there is nothing to undo, so a second return is harmless.
        if (mewkinHome.Parent is not { } home)
            return;
        mascot.SetParent(home);
        // The place counts among the children of the home, so it can be set only after the parent.
        mascot.SiblingIndex = mewkinHome.Place;
        // Clearing it lets the next StartSkill lift a mascot again.
        mewkinHome = default;
    }
}
