using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

// What the cat tells: a few tips out of many, one after the other. A tap brings the next.
public partial class UITips
{
    /// <summary>How many of them it tells in one life.</summary>
    const int TipCount = 4;

    /// <summary>A tip, and a picture for those who don't read yet.</summary>
    [Serializable]
    public struct TipsInfo
    {
        public string text;
        public SceneObject imageObj;
    }

    public Label tipsLabel = null!;
    public TipsInfo[] tipsInfos = [];
    public UIIndicator indicator = null!;

    /// <summary>Seconds that a tip stays.</summary>
    public float viewTime = 5f;

    public Image bodyImage = null!;

    /// <summary>The faces that the cat makes before it tells the next tip; the last one comes with it, and stays.</summary>
    public Sprite[] bobyAnimSprites = [];

    /// <summary>Seconds that it makes them.</summary>
    public float animTime = 0.5f;

    TipsInfo[] tips = [];
    int currentIndex;
    float viewingTime;
    bool isChanging;

    protected override void OnStart()
    {
        SetTipsTextAsRandom();
        indicator.SetCount(tips.Length);
        indicator.ChangeIndexEvent += Show;
        Show(0);
    }

    void SetTipsTextAsRandom() => tips = [.. tipsInfos.OrderBy(static _ => GlobalRandom.Value).Take(TipCount)];

    public void Show(int index)
    {
        if (index < 0 || index >= tips.Length)
            return;
        tips[currentIndex].imageObj.SetActive(false);
        tips[index].imageObj.SetActive(true);
        (currentIndex, viewingTime, tipsLabel.Text) = (index, 0f, tips[index].text);
        indicator.SetActiveIndex(index);
    }

    public void NextTips() => Change().Forget();

    async Task Change()
    {
        isChanging = true;
        tipsLabel.Enabled = false;
        SoundEffects.Play(SE_ID.UI_TipsChange);
        foreach (var face in bobyAnimSprites.SkipLast(1))
        {
            bodyImage.Sprite = face;
            await Wait.UnscaledSeconds(animTime / bobyAnimSprites.Length, DestroyToken);
        }
        bodyImage.Sprite = bobyAnimSprites.LastOrDefault() ?? bodyImage.Sprite;
        Show((currentIndex + 1) % tips.Length);
        tipsLabel.Enabled = true;
        isChanging = false;
    }

    public void OnTap() => viewingTime = viewTime;

    /// <summary>While the start is covered nobody reads.</summary>
    protected override void OnUpdate()
    {
        if (!isShown || isChanging || tips.Length == 0 || CommonUI.I.SplashStacker.OrNull() is { IsEmpty: false })
            return;
        viewingTime += Clock.UnscaledDelta;
        if (viewingTime >= viewTime)
            NextTips();
    }
}
