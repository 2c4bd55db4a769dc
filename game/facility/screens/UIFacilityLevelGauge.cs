using Engine.UI;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>The level of a house as a row of pips; at the highest level a mark takes their place.</summary>
public sealed class UIFacilityLevelGauge : Component
{
    const int OffIndex = 0, OnIndex = 1, EffectId = 320, CompleteEffectId = 362;

    /// <summary>Up to here the mark of the highest level can't be meant.</summary>
    const int HighestUsualLevel = 4;

    /// <summary>Its children are the pips, each with its dim and its lit picture.</summary>
    public RectTransform root = null!;

    public SceneObject? levelMax;
    public HorizontalLayout layoutGroup = null!;
    public float normalSize = 98f, bigSize = 130f;

    /// <summary>The pip of the present level stands out.</summary>
    public bool IsShowLevelBig;

    RectTransform[]? icons;
    SimpleTweenSequencePlayer[] tweens = [];

    public void Init()
    {
        if (icons is not null)
            return;
        icons = [.. root.Children.Cast<RectTransform>()];
        tweens = [.. root.Owner.FindAll<SimpleTweenSequencePlayer>(inactive: true)];
        UIEffects.Preload(EffectId, CompleteEffectId);
        levelMax.SetActiveCheck(false);
    }

    public void Setup(int level)
    {
        Init();
        root.Owner.SetActive(true);
        if (level <= HighestUsualLevel)
            levelMax.SetActiveCheck(false);
        for (var i = 0; i < icons!.Length; i++)
        {
            icons[i].Child(OnIndex).Owner.SetActive(i < level);
            icons[i].Child(OffIndex).Owner.SetActive(i >= level);
            icons[i].Size = new Vector2(IsShowLevelBig && i == level - 1 ? bigSize : normalSize);
        }
    }

    public void ChangeVisibleLevelMax(bool visible)
    {
        Init();
        levelMax.SetActiveCheck(visible);
        root.Owner.SetActive(levelMax is not { ActiveSelf: true });
    }

    /// <summary>Celebrates the pip of a level that was just reached.</summary>
    public void Flash(int level, bool isLayoutSetOnFinish, Action? onComplete)
    {
        Init();
        if (level < 1 || level > tweens.Length)
            onComplete?.Invoke();
        else
            Flash(icons![level - 1], tweens[level - 1], isLayoutSetOnFinish, onComplete).Forget();
    }

    async Task Flash(RectTransform pip, SimpleTweenSequencePlayer tween, bool isLayoutSetOnFinish, Action? onComplete)
    {
        // Drawn above its neighbours without changing places with them.
        layoutGroup.Enabled = false;
        var place = pip.SiblingIndex;
        pip.SetAsLastSibling();
        var isEffectDone = false;
        UIEffects.Play(EffectId, Transform, pip.Position, () => isEffectDone = true);
        await tween.PlayAsync(token: DestroyToken);
        await Wait.Until(() => isEffectDone, DestroyToken);
        pip.SiblingIndex = place;
        layoutGroup.Enabled = isLayoutSetOnFinish;
        onComplete?.Invoke();
    }

    /// <summary>The mark of the highest level springs out of confetti, which may go on falling.</summary>
    public void ShowCompleteEffect(Action? onComplete)
    {
        ChangeVisibleLevelMax(true);
        UIEffects.Play(CompleteEffectId, Transform, Transform.Position);
        Tweens.FromTo(0.4f, 1f, 0.4f, size => levelMax?.Transform.LocalScale = new Vector3(size)).Ease(Ease.OutBack).EndWith(this)
            .OnComplete(() => onComplete?.Invoke());
    }
}
