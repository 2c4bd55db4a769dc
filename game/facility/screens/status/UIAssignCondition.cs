/*
 * Shows a balloon with a line of text and looping pictures for a mood picked from a success
 * percentage. Setup chooses the Param, stops what ran before and opens the balloon; when that has
 * reached full size, its completion starts the pictures. Tweens started on the way go into
 * emotionTweenList, from which ResetAnim kills them at the next Setup and on destruction.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>A balloon in which a Mewkin shows what it thinks of its chances.</summary>
public sealed class UIAssignCondition : Component
{
    public enum Emotion
    {
        Joy = 0,
        Cry = 1,
    }

    /// <summary>How a mood looks: its pictures pop up one after the other, and fade together.</summary>
    [Serializable]
    public sealed class Param
    {
        public SceneObject EmotionRoot = null!;
        public string serifTxt = "";
        public Color baloonColor = Color.White;

        /// <summary>The pictures grow upwards only.</summary>
        public bool isScaleYOnly;

        public Ease animEase = Ease.OutBounce;
        public float animationTime = 0.2f, delay = 0.05f;
        public float disappearStartWaitTime = 1f;
        public Ease disappearEase = Ease.Linear;
        public float disappearTime = 0.3f;
    }

    /// <summary>
    /// The lowest percentage that gives Joy: 50 still cries, 51 is glad.
    /// </summary>
    const int GoodChance = 51;
    const float OpenTime = 0.3f;

    public Image bgBalloon = null!;
    public Label serifLabel = null!;

    /// <summary>Shows this one whatever the chances are; -1 for none.</summary>
    public int emotionCheckIdx = -1;

    /// <summary>One for each <see cref="Emotion"/>.</summary>
    public List<Param> emotionMaster = [];

    readonly List<Tween> emotionTweenList = new(3);
    Param? param;

    public static Emotion GetEmotion(int successPercentage) => successPercentage < GoodChance ? Emotion.Cry : Emotion.Joy;

    public void Setup(int successPercentage) => Setup(GetEmotion(successPercentage));

    public void Setup(Emotion emotion)
    {
        // Without a forced index the enum value is the index, so the list has to be in the order
        // of Emotion. If there is no entry at the index, whatever was shown before stays
        // untouched.
        if (emotionMaster.ElementAtOrDefault(emotionCheckIdx >= 0 ? emotionCheckIdx : (int)emotion) is not { } mood)
            return;
        // Has to run before new tweens are added, since it kills and forgets whatever the list
        // holds.
        ResetAnim();
        param = mood;
        SetActiveView(true);
        UpdateView(mood);
        PlayOpenAnimation(() => PlayEmotionAnim(param));
    }

    public void SetActiveView(bool visible) => Owner.SetActiveCheck(visible);

    public void UpdateView(Param param) => (serifLabel.Text, bgBalloon.Color) = (param.serifTxt, param.baloonColor);

    public void ResetAnim()
    {
        foreach (var mood in emotionMaster)
            mood.EmotionRoot.OrNull()?.SetActiveCheck(false);
        foreach (var tween in emotionTweenList)
            tween.Kill();
        emotionTweenList.Clear();
    }

    public void PlayOpenAnimation(Action? onComplete)
    {
        Transform.LocalScale = Vector3.Zero;
        emotionTweenList.Add(Transform.ScaleTo(1f, OpenTime).OnComplete(() => onComplete?.Invoke()));
    }

    public void PlayEmotionAnim(Param param)
    {
        param.EmotionRoot.SetActiveCheck(true);
        // The loop below and earlier plays leave pictures switched off, so the search has to
        // include inactive ones.
        var parts = param.EmotionRoot.FindAll<Image>(inactive: true);
        for (var i = 0; i < parts.Count; i++)
        {
            parts[i].Owner.SetActiveCheck(false);
            emotionTweenList.Add(Animate(parts[i], param, i, parts.Count));
        }
    }

    /// <summary>
    /// The two intervals that depend on index add up to the same for all pictures, so their loops
    /// stay in step. With 3 pictures and the default times they start at 0, 0.05 and 0.1 s, begin
    /// to fade together at 1.3 s and start again at 1.6 s.
    /// </summary>
    Tween Animate(Image part, Param param, int index, int count)
    {
        var hidden = param.isScaleYOnly ? new Vector3(1, 0, 1) : Vector3.Zero;
        // Each round has to begin by restoring scale and colour, because the fade before it left
        // the picture at full size with no alpha.
        return new TweenSequence()
            .Call(() =>
            {
                (part.Transform.LocalScale, part.Color) = (hidden, Color.White);
                part.Owner.SetActiveCheck(true);
            })
            .Interval(param.delay * index)
            .Append(Tweens.FromTo(hidden, Vector3.One, param.animationTime, scale => part.Transform.LocalScale = scale)
                .Ease(param.animEase))
            .Interval(param.delay * (count - index - 1) + param.disappearStartWaitTime)
            .Append(Tweens.FromTo(1f, 0f, param.disappearTime, alpha => part.Color = Color.White.WithAlpha(alpha))
                .Ease(param.disappearEase))
            .Loops(Tween.Endless).EndWith(part);
    }

    protected override void OnDestroy() => ResetAnim();
}
