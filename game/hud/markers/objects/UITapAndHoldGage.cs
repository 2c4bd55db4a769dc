using System.Collections;
using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>Fills step by step while a finger rests on something.</summary>
public sealed class UITapAndHoldGage : WorldSpaceUIBase
{
    public sealed class Data
    {
        /// <summary>Above what is held.</summary>
        public Vector3 WorldPos;

        /// <summary>Seconds to hold.</summary>
        public float Duration;

        public Action? OnComplete;
    }

    /// <summary>Full a little before the time is up, so that the last step is seen.</summary>
    const float FullBefore = 0.02f;

    public SceneObject rootObj = null!;
    public Image gageImage = null!;

    /// <summary>From empty to full.</summary>
    public Sprite[] gageSprites = [];

    /// <summary>Seconds before it shows: most touches are taps.</summary>
    public float delay = 0.05f;

    Vector3 worldPos;
    TweenSequence? holdSequence;
    int currentSpriteIndex;

    protected override IEnumerator? OnOpen(object? param)
    {
        var data = (Data)param!;
        worldPos = data.WorldPos;
        rootObj.SetActive(false);
        ChangeSprite(0, isForce: true, canVibration: false);
        holdSequence?.Kill();
        holdSequence = new TweenSequence()
            .Interval(delay)
            .Call(() => rootObj.SetActive(true))
            .Append(Tweens.FromTo(
                0f, 1f, Math.Max(data.Duration - delay - FullBefore, 0f),
                share => ChangeSprite(Math.Min((int)(share * gageSprites.Length), gageSprites.Length - 1))))
            .EndWith(this)
            .OnComplete(() => data.OnComplete?.Invoke());
        return null;
    }

    /// <summary>The finger feels each step.</summary>
    public void ChangeSprite(int index, bool isForce = false, bool canVibration = true)
    {
        if (index == currentSpriteIndex && !isForce)
            return;
        if (index != currentSpriteIndex && canVibration)
            VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Light);
        (currentSpriteIndex, gageImage.Sprite) = (index, gageSprites[index]);
    }

    /// <summary>Let go too early.</summary>
    protected override IEnumerator? OnClose()
    {
        holdSequence?.Kill();
        return null;
    }

    protected override void OnReturned() => holdSequence?.Kill();

    protected override Vector3 GetWorldPosition() => worldPos;
    protected override bool CanVisible() => IsInGameScene && (Manager.IsVisibleByUI || IsMultipleEdit);
}
