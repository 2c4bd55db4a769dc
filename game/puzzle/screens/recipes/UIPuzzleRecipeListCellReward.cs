/*
 * Shows a reward's icon and number, at once through Setup or tick by tick through CountUp. Numbers
 * go through UpdateText, which keeps Count and the label in step; SetText changes the label alone
 * and leaves Count as it was.
 */
using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>An icon with an amount that can count up.</summary>
public sealed class UIPuzzleRecipeListCellReward : Component
{
    public Image icon = null!;
    public Label textCount = null!;
    public bool isPlus = true;

    Tween? countTween;

    public bool IsUseComma { get; set; }
    public int Count { get; private set; }

    public void Setup(Sprite? sprite, int count)
    {
        Setup(sprite);
        UpdateText(count);
    }

    public void Setup(Sprite? sprite) => icon.ShowLoaded(sprite);
    public void SetText(string text) => textCount.Text = text;

    public void UpdateText(int count)
    {
        Count = count;
        var number = IsUseComma ? Utility.FormatNumber(count) : count.ToString();
        textCount.Text = isPlus ? $"<size=30>+</size>{number}" : number;
    }

    public async Task CountUp(int fromCount, int toCount, float duration, Action? onComplete, CancellationToken token)
    {
        // Otherwise two tweens would write to the label in turn.
        countTween?.Kill();
        if (duration > 0f)
        {
            await (countTween = Tweens.FromTo(fromCount, toCount, duration, Tick).Ease(Ease.Linear).EndWith(this));
            // A token cancelled by the end of the tween keeps onComplete from being called.
            token.ThrowIfCancellationRequested();
        }
        else
            Tick(toCount);
        onComplete?.Invoke();
    }

    void Tick(int count)
    {
        SoundEffects.Play(SE_ID.Puzzle_Result_ScoreReward_AddCount);
        UpdateText(count);
    }
}
