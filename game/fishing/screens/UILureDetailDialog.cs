/*
 * Shows a sheet with a row for each known lure and its fish. Show builds the rows the first time
 * and then plays the transition; Hide plays the way out. UILureDetailList fills one row from a
 * lure and the player's own record of it, which decides between the full picture and a shadow with
 * a hint.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Every lure with the fish that like it.</summary>
public sealed class UILureDetailDialog : Component
{
    public UITransitionBase transition = null!;
    public CanvasGroup canvasGroup = null!;
    public Vorneth.CanvasUIExtension.ScrollView scrollRect = null!;
    public UILureDetailList uiLureDetailListTemplate = null!;

    /// <summary>How many lures have room at once.</summary>
    public int rows = 1;

    /// <summary>
    /// Init must run just once: it shortens the sheet from its current height, so a second run
    /// could shorten it again.
    /// </summary>
    bool isFilled;

    void Init()
    {
        isFilled = true;
        UILureDetailList.Data[] lures =
        [
            .. ServerDataManager.I.Lure.GetKnown().Select(static known => new UILureDetailList.Data(known.Lure, known.Own)),
        ];
        // The sheet covers no more water than it must.
        var free = Math.Max(0, rows - Math.Max(1, lures.Length)) * uiLureDetailListTemplate.Owner.RectTransform.Size.Y;
        // With rows at 3, one lure cuts two row heights and four lures cut nothing. No lures count
        // as one, so that a row's room is left.
        Owner.RectTransform.SetSize(1, Owner.RectTransform.Size.Y - free);
        scrollRect.Build(lures, uiLureDetailListTemplate.Owner);
    }

    public void Setup(bool isShow) => canvasGroup.BlocksTouches = isShow;

    public void Show()
    {
        Owner.SetActive(true);
        if (!isFilled)
            Init();
        // Touches are let through only when the transition has finished.
        transition.Show(() => Setup(isShow: true));
    }

    public void Hide()
    {
        // Comes before the transition, so that the sheet takes no touches on its way out.
        Setup(isShow: false);
        transition.Hide();
    }
}

/// <summary>A lure, how long it takes, and its fish.</summary>
public sealed class UILureDetailList : ScrollViewItemBase<UILureDetailList.Data>
{
    /// <param name="Lure">Which one.</param>
    /// <param name="UserLure">None when the player has never had it.</param>
    public sealed record Data(Lure Lure, UserLure? UserLure);

    static readonly Color Shadow = new(0.36f, 0.28f, 0.34f, 0.75f);

    public ImageWithLoading icon = null!;
    public UIItemInfoAttach iconAttach = null!;
    public Label timeText = null!;
    public UIFishListItem[] fishItems = [];

    public override bool UpdateData(Data? data)
    {
        // Without data, or an item for the lure, the row stays as it was.
        if (data is not { Lure: { Item: { } item } lure })
            return false;
        icon.LoadItemIcon(item);
        iconAttach.SetForceHint(data.UserLure is null ? lure.HintText : null);
        icon.Get<Image>()!.Color = data.UserLure is null ? Shadow : Color.White;
        timeText.Text = Utility.GetTimeTextWithSecondMarkOffColon(lure.UseTime);
        var fish = ServerDataManager.I.LureReward.GetAllByLureId(lure.LureId, includeSecret: false);
        for (var i = 0; i < fishItems.Length; i++)
        {
            // The number of items is fixed: with 5 items and 3 fish, the last two are switched
            // off.
            fishItems[i].Owner.SetActive(i < fish.Count);
            if (i < fish.Count)
                fishItems[i].Init(UIFishListItem.Data.Of(fish[i], data.UserLure, needUnknown: false));
        }
        return true;
    }
}
