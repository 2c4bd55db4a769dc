using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A reward in its box; it pops up when its turn comes.</summary>
public sealed class UITreasureBoxRewardItem : ScrollViewItemBase<UITreasureBoxRewardItem.Param>
{
    public sealed class Param
    {
        public Reward reward = null!;
        public Action<UITreasureBoxRewardItem>? OnPointerDown;
        public Action<UITreasureBoxRewardItem>? OnPointerUp;

        /// <summary>The box that shows it at present.</summary>
        public UITreasureBoxRewardItem? item;

        /// <summary>Can't be seen until its turn.</summary>
        public bool IsInitialHide;
        public bool IsRare;
        public bool IsNew;
    }

    public UIThumbnailReward thumbnailReward = null!;
    public Label amountText = null!;
    public CanvasGroup canvasGroup = null!;
    public SimpleTweenSequencePlayer transition = null!;
    public List<SceneObject> boxImagesNormal = [];
    public List<SceneObject> boxImagesRare = [];
    public SceneObject newBadgeObj = null!;
    public int ShowAnimIndex;

    /// <summary>Milliseconds from the pop to its sound.</summary>
    public int ShowAnimSEDelay;

    Param? param;

    public Reward? reward => param?.reward;

    public bool IsShowCompleted { get; private set; }

    public override bool UpdateData(Param? data)
    {
        if (param?.item == this)
            param.item = null;
        param = data;
        if (data is null)
            return false;
        data.item = this;
        foreach (var box in boxImagesNormal)
            box.SetActive(!data.IsRare);
        foreach (var box in boxImagesRare)
            box.SetActive(data.IsRare);
        thumbnailReward.Setup(data.reward);
        amountText.Text = data.reward.Type == ItemCategory.Coin ? Utility.FormatNumber(data.reward.Amount) : data.reward.Amount.ToString();
        newBadgeObj.SetActive(data.IsNew && !data.IsInitialHide);
        if (data.IsInitialHide)
            Hide();
        else
            SetVisible(true);
        return false;
    }

    public void Show(Action? onComplete = null)
    {
        if (param is null)
            return;
        param.IsInitialHide = false;
        SetVisible(true);
        transition.Play(new TweenAnimationPlayParameter
        {
            targetDataIndex = ShowAnimIndex,
            onEnd = () =>
            {
                IsShowCompleted = true;
                onComplete?.Invoke();
            },
        });
        Celebrate(param).Forget();
    }

    async Task Celebrate(Param shown)
    {
        await Wait.Seconds(ShowAnimSEDelay / 1000f, DestroyToken);
        SoundEffects.Play(SE_ID.JINGLE_LevelUpIcon);
        if (param == shown)
            newBadgeObj.SetActive(shown.IsNew);
    }

    public void ShowImmediately()
    {
        Show();
        transition.Skip();
        IsShowCompleted = true;
    }

    public void Hide() => SetVisible(false);

    /// <summary>A tap on one that is still to come shows it, as one beside it does.</summary>
    void SetVisible(bool isVisible) => (canvasGroup.Alpha, canvasGroup.BlocksTouches) = (isVisible ? 1f : 0f, isVisible);
}
