/*
 * Opens and closes the first picture by resizing the mask it is put under. StartAnimation moves
 * the picture below the mask, and Hide gives it back to the mask's parent. MaxMaskSize must be set
 * before the first start, since both directions use it.
 */
using Engine.UI;
using Mewkin2.Puzzle;

namespace Mewkin2;

/// <summary>The picture that opens, behind a mask of its own.</summary>
public sealed class UIPuzzleRatingConversionBG : Component
{
    /// <summary>The first one is in use.</summary>
    public RectTransform[] bgObjs = [];

    public RectTransform maskObj = null!;

    Vector2 defaultMaskSize;
    Tween? currentTween;

    public Vector2 MaxMaskSize { get; set; }

    protected override void OnCreate()
    {
        defaultMaskSize = maskObj.Size;
        foreach (var picture in bgObjs)
            if (picture.Owner.Get<UIFullScreenBG>() is { } background && picture.Owner.Get<Image>() is { } image)
                background.SetSprite(image.Sprite);
    }

    public void StartAnimation(float x, float y)
    {
        maskObj.Owner.SetActive(true);
        maskObj.Position = new Vector3(x, y, 0);
        bgObjs[0].Owner.SetActive(true);
        bgObjs[0].SetParent(maskObj);
        Grow(defaultMaskSize, MaxMaskSize);
    }

    /// <summary>
    /// Closes from MaxMaskSize whatever the size is now, and hides the picture once the tween has
    /// ended; the caller isn't made to wait.
    /// </summary>
    public void EndAnimation(Action? onComplete) => Grow(MaxMaskSize, defaultMaskSize).OnComplete(() =>
    {
        Hide();
        onComplete?.Invoke();
    });

    Tween Grow(Vector2 from, Vector2 to)
        => currentTween = Tweens.FromTo(from, to, Data.PuzzleConfig.ConversionTransitionTime, size => maskObj.Size = size).EndWith(this);

    public void CancelAnimation()
    {
        currentTween?.Kill(complete: true);
        currentTween = null;
        maskObj.Size = defaultMaskSize;
        Hide();
    }

    void Hide()
    {
        // A picture that isn't under the mask stays where it is, so hiding twice doesn't move it
        // again.
        if (bgObjs[0].Parent == maskObj)
            bgObjs[0].SetParent(maskObj.Parent);
        bgObjs[0].Owner.SetActive(false);
        maskObj.Owner.SetActive(false);
    }
}
