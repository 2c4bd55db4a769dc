using Mewkin2.Net;

namespace Mewkin2;

// The whole line, with what each of them wishes for.
public sealed partial class UIStoreTop
{
    const string Path_Balloon = "UI/Store/StoreOrderBalloon";
    const float SlideFadeTime = 0.3f;

    /// <summary>From this place on they are seen only when the view goes there.</summary>
    const int FarInLine = 4;

    public SceneObject orderBalloonRoot = null!;

    List<UIStoreOrderBalloon>? orderBalloons;

    /// <summary>What was said before there were balloons.</summary>
    readonly Dictionary<int, UserStoreOrder> reserveOpenDict = [];
    bool isCenter = true;
    Tween? slideTween;

    void InitOrderBalloons()
    {
        orderBalloons = [];
        var template = Assets.Load<Template>(Path_Balloon);
        foreach (var (i, place) in (storeControl.Playable?.AreaData?.LinePos ?? []).Index())
        {
            var balloon = template.Instantiate<UIStoreOrderBalloon>(orderBalloonRoot.Transform);
            balloon.Init(place, i, this);
            orderBalloons.Add(balloon);
            if (reserveOpenDict.ContainsKey(i))
                ShowBalloon(i + 1);
        }
    }

    public void ShowBalloon(int index)
    {
        if (Array.Find(ServerDataManager.I.UserStore.GetStoreOrders(StoreId) ?? [], order => order.Index == index) is not { } order)
            return;
        if (orderBalloons?.ElementAtOrDefault(index - 1) is { } balloon)
        {
            balloon.Setup(order);
            if (index < FarInLine || !isCenter)
                balloon.Show(isImmediate: false);
        }
        else
            reserveOpenDict[index - 1] = order;
        storeSlide.UpdateArrowVisible();
    }

    public void HideBalloon(string userStoreOrderId)
    {
        foreach (var balloon in orderBalloons ?? [])
            if (balloon.UserStoreOrder?.UserStoreOrderId == userStoreOrderId)
                balloon.Hide(isImmediate: false, needDataReset: true);
    }

    public void UpdateBalloonPosition()
    {
        foreach (var balloon in orderBalloons ?? [])
            balloon.UpdatePosition();
    }

    void ChangeBalloonVisible(bool isCenter)
    {
        foreach (var balloon in orderBalloons?.Skip(FarInLine - 1) ?? [])
            if (isCenter)
                balloon.Hide(isImmediate: false, needDataReset: false);
            else
                balloon.Show(isImmediate: false);
    }

    /// <summary>The view is at the counter, or along the line.</summary>
    public void OnChangedCenter(bool isCenter)
    {
        if (isCenter == this.isCenter)
            return;
        this.isCenter = isCenter;
        storeControl.ChangeVisibleUIModel(isCenter, isImmediate: false);
        if (isCenter)
        {
            UpdateBalloonPosition();
            WorkerMewkin?.Show();
            ShowHeaderFooter(Title);
        }
        else
        {
            WorkerMewkin?.Hide();
            HideHeaderFooter();
        }
        ChangeBalloonVisible(isCenter);
        ChangeSlideContentsVisible(isCenter, isImmediate: false);
    }

    void ChangeSlideContentsVisible(bool isVisible, bool isImmediate)
    {
        slideTween?.Kill();
        SetSlideContents(isVisible && isImmediate);
        var alpha = isVisible ? 1f : 0f;
        if (isImmediate)
            slideContentsGroup.Alpha = alpha;
        else
            slideTween = Tweens.FromTo(1f - alpha, alpha, SlideFadeTime, value => slideContentsGroup.Alpha = value).EndWith(this)
                .OnComplete(() => SetSlideContents(isVisible));
    }

    void SetSlideContents(bool isTouchable)
    {
        (slideContentsGroup.Interactable, slideContentsGroup.BlocksTouches) = (isTouchable, isTouchable);
        dropItem.SetTouchEnabled(isTouchable && !isExchanging);
    }
}
