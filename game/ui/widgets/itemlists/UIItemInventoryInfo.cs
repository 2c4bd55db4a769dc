/*
 * Places a popup at a list cell and runs its tweens. Setup copies name and amount at once, starts
 * loading the icon, moves to the cell and calls Show; Show and Hide both go through Play, which
 * picks the tween by index.
 */
using Engine.UI;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>Pops up over an item with its name and how many there are.</summary>
public sealed class UIItemInventoryInfo : Component
{
    const int ShowIndex = 0, HideIndex = 1;

    public Label nameText = null!;
    public Image image = null!;
    public Label numberText = null!;
    public SimpleTweenSequencePlayer? transitionTween;

    readonly LatestIcon latest = new();

    public void Setup(UIItemListItem cell, Action? onComplete = null)
    {
        nameText.Text = cell.ItemName;
        numberText.Text = cell.Amount.ToString();
        latest.Load(cell.UserItem?.Item, icon =>
        {
            // The picture may arrive after this object is gone; when there is none, the one before
            // it stays.
            if (this.IsAlive() && icon is not null)
                image.Sprite = icon;
        });
        Transform.Position = cell.Transform.Position;
        Show(onComplete);
    }

    public void Show(Action? onComplete = null) => Play(ShowIndex, onComplete);

    public void Hide(Action? onComplete = null) => Play(HideIndex, () =>
    {
        Owner.SetActive(false);
        onComplete?.Invoke();
    });

    void Play(int index, Action? onEnd)
    {
        // Without a tween the object's visibility stays as it is and onEnd isn't called.
        if (transitionTween is null)
            return;
        Owner.SetActive(true);
        transitionTween.Play(new TweenAnimationPlayParameter { targetDataIndex = index, onEnd = onEnd });
    }
}
