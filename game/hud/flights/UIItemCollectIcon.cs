using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Something that the player has got: it appears over the place where it was found, and flies to where it is counted.</summary>
public sealed partial class UIItemCollectIcon : Component
{
    /// <summary>The trail that a flying icon leaves.</summary>
    public enum TrailType
    {
        Default = 0,
        Exp = 1,
        Coin = 2,
        MissionPaper = 3,
    }

    /// <summary>The layers, by the kind of trail.</summary>
    static readonly UIItemCollectingRoot.ItemCollectRootType[] Trail_RootType =
    [
        UIItemCollectingRoot.ItemCollectRootType.Item, UIItemCollectingRoot.ItemCollectRootType.Exp,
        UIItemCollectingRoot.ItemCollectRootType.Coin, UIItemCollectingRoot.ItemCollectRootType.MissionPaper,
    ];

    public sealed class ShowParam(ItemCategory itemCategory)
    {
        public readonly ItemCategory ItemCategory = itemCategory;

        /// <summary>The point of the island over which it appears, unless there is a point of the screen.</summary>
        public Vector3 WorldPosition;

        public Vector2? ScreenPosition;
        public Vector2? ScreenOffset;

        /// <summary>Where it flies to.</summary>
        public RectTransform? Target;

        public Sprite? IconSprite;

        /// <summary>Called when it leaves.</summary>
        public Action<UIItemCollectIcon>? PreAnimCallback;

        /// <summary>Called once it is there, or was taken away on its way.</summary>
        public Action<UIItemCollectIcon>? PostAnimCallback;

        public TrailType TrailType;

        /// <summary>Seen even though another screen covers the island.</summary>
        public bool IsForceShow;

        /// <summary>In front of the screens.</summary>
        public bool IsFrontLayer;

        /// <summary>How much larger it is at the start.</summary>
        public float StartScale = 1.3f;

        public UIItemCollectIconAnimation.AnimationType AnimationType;
    }

    public Image iconImage = null!;
    public CanvasGroup canvasGroup = null!;
    public UIItemCollectIconAnimation animation = null!;
    public UIItemCollectIconTargetFollowing following = null!;

    /// <summary>The trails, by their kind.</summary>
    public UIItemCollectTrail[] trails = [];

    ShowParam? param;

    /// <summary>Somebody has taken it from the pool.</summary>
    public bool IsUse { get; set; }

    public bool IsMoving => animation.IsMoving;
    public bool IsForceShow => param?.IsForceShow == true;
    public Image IconImage => iconImage;

    /// <summary>Of where it started; nearer ones are drawn in front.</summary>
    public float DistanceToCamera => following.DistanceToCamera;

    static UIGameTopHeader Header => GameUI.I.Top.Header;

    /// <summary>It opens for whatever falls in.</summary>
    bool IsForBasket => param?.Target is { } target && target == Header.GetCollectTargetRectTransform();

    /// <summary>Appears and flies at once.</summary>
    public void Show(ShowParam param)
    {
        this.param = param;
        Owner.SetActive(true);
        Transform.SetParent(GetLayer(param), keepWorld: false);
        following.SetSecreenOffset(param.ScreenOffset);
        if (param.ScreenPosition is { } place)
            following.SetScreenPosition(place);
        else
            following.SetPosition(param.WorldPosition);
        iconImage.Sprite = param.IconSprite;
        iconImage.Enabled = true;
        SetVisible(true);
        param.PreAnimCallback?.Invoke(this);
        if (IsForBasket)
            Header.StartCollectAnimation();
        animation.MoveToTarget(param, trails[(int)param.TrailType], Arrive);
    }

    static RectTransform GetLayer(ShowParam param) => param.IsFrontLayer ? GameUI.I.ItemCollectingRootFront!
        : GameUI.I.ItemCollectingRoot!.Owner.Get<UIItemCollectingRoot>()!.GetRootTransform(Trail_RootType[(int)param.TrailType]);

    void Arrive()
    {
        if (IsForBasket)
            Header.PlayCollectAnimation();
        if (param is { ItemCategory: ItemCategory.Coin })
            Header.PlayCoinAddAnimation();
        Hide(isImmediate: false);
    }

    /// <summary>Ends the flight, wherever it is. Otherwise the trail may fade first.</summary>
    public void Hide(bool isImmediate)
    {
        animation.Stop();
        var arrived = param;
        param = null;
        iconImage.Enabled = false;
        arrived?.PostAnimCallback?.Invoke(this);
        if (isImmediate || arrived is null)
            PutAway();
        else
            DelayHide(trails[(int)arrived.TrailType]).Forget();
    }

    /// <summary>It is taken again only afterwards.</summary>
    async Task DelayHide(UIItemCollectTrail trail)
    {
        await trail.End(DestroyToken);
        if (param is null)
            PutAway();
    }

    void PutAway()
    {
        foreach (var trail in trails)
            trail.Clear();
        IsUse = false;
        Owner.SetActive(false);
    }

    /// <summary>Out of sight it flies on.</summary>
    public void SetVisible(bool isVisible) => canvasGroup.Alpha = isVisible ? 1f : 0f;
}
