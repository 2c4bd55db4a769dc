/*
 * Opens a second picture over the screen for a large enough count and closes it again.
 * StartAnimation waits, puts mask and image at the given point and grows both, while ratingBG
 * opens a mask of its own at the same time; EndAnimation runs this backwards. IsConversion joins
 * the two calls: it is set once the start delay is over, and without it EndAnimation returns at
 * once.
 */
using Engine.UI;
using Mewkin2.Puzzle;

namespace Mewkin2;

/// <summary>For a large group another picture opens from where it lay, until it fills the screen, and closes again.</summary>
public sealed class UIPuzzleRatingConversion : Component
{
    const int None = -1;

    public static readonly Vector2 MaxMaskSize = new(14000, 14000);

    /// <summary>By level; <see cref="None"/> leaves a level out.</summary>
    static readonly int[] ConversionEffectIds = [.. Enumerable.Repeat(EffectId.Puzzle_Rating_Conversion_S, 5)];

    public UIPuzzleRatingConversionBG ratingBG = null!;
    public RectTransform maskObj = null!;
    public RectTransform scaleImage = null!;

    ThresholdTable ratingLvCounts = null!;
    Vector2 defaultMaskSize;
    Tween? currentTween;

    public bool IsConversion { get; private set; }

    protected override void OnCreate()
    {
        ratingLvCounts = ThresholdTable.Of(Data.PuzzleConfig.CreateItemBGEffectCounts, ConversionEffectIds);
        defaultMaskSize = maskObj.Size;
        // ratingBG grows to this size; left at its zero default, its mask would shrink instead of
        // open.
        ratingBG.MaxMaskSize = MaxMaskSize;
    }

    /// <summary>
    /// ConversionEnableLv counts from 1 and IndexOf from 0: with an enable level of 4, the count
    /// must lie at index 3 or above.
    /// </summary>
    public bool CheckEnable(int count)
        => ratingLvCounts.Find(count) is not (null or None) && ratingLvCounts.IndexOf(count) >= Data.PuzzleConfig.ConversionEnableLv - 1;

    public async Task StartAnimation(int count, float x, float y, CancellationToken token)
    {
        if (ratingLvCounts.Find(count) is not { } effectId || effectId == None)
            return;
        await Wait.Seconds(Data.PuzzleConfig.ConversionStartDelay, token);
        IsConversion = true;
        ratingBG.StartAnimation(x, y);
        foreach (var part in (RectTransform[])[scaleImage, maskObj])
        {
            part.Owner.SetActive(true);
            part.Position = new Vector3(x, y, 0);
        }
        PuzzleEffectManager.PlayShared(effectId, maskObj.Parent!, Vector3.Zero)?.Transform.SetParent(maskObj);
        await Grow(defaultMaskSize, MaxMaskSize);
        // The tween isn't given the token, so a cancellation while it runs shows here, after it
        // has ended.
        token.ThrowIfCancellationRequested();
    }

    public async Task EndAnimation(CancellationToken token)
    {
        if (!IsConversion)
            return;
        // The closing itself takes the transition time, so that is taken off the wait: a delay of
        // 2 s and a transition of 0.5 s wait 1.5 s.
        await Wait.Seconds(Data.PuzzleConfig.ConversionEndDelay - Data.PuzzleConfig.ConversionTransitionTime, token);
        IsConversion = false;
        ratingBG.EndAnimation(null);
        await Grow(MaxMaskSize, defaultMaskSize);
        Hide();
        token.ThrowIfCancellationRequested();
    }

    Tween Grow(Vector2 from, Vector2 to)
        => currentTween = Tweens.FromTo(from, to, Data.PuzzleConfig.ConversionTransitionTime, SetSize).EndWith(this);

    void SetSize(Vector2 size) => scaleImage.Size = maskObj.Size = size;

    void Hide()
    {
        scaleImage.Owner.SetActive(false);
        maskObj.Owner.SetActive(false);
    }

    public void CancelAnimation()
    {
        // Completing jumps to the tween's last size, MaxMaskSize if it was opening, so the default
        // size is set afterwards.
        currentTween?.Kill(complete: true);
        currentTween = null;
        SetSize(defaultMaskSize);
        Hide();
        ratingBG.CancelAnimation();
    }
}
