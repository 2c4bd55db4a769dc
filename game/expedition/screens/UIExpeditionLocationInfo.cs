/*
 * Shows the destination that UIExpeditionTop hands to Setup, or the hint to choose one when it
 * gets null. Setup also tells the header how many coins are needed, and it takes that need back
 * when the choice is gone. The rows are filled by UIExpeditionListItem, whose IsUnknown also
 * serves the full reward list.
 */
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The chosen destination in short: how long it takes, what it costs, and what others have found there.</summary>
public sealed class UIExpeditionLocationInfo : Component
{
    public const int InfoTransitionSEID = 6016;

    public Label locationNameLabel = null!, descriptionLabel = null!, timeLabel = null!, coinLabel = null!;
    public Button startAdventureButton = null!;

    /// <summary>One of the two shows: what there is to tell, or the hint to choose.</summary>
    public SceneObject enableRoot = null!, emptyRoot = null!;

    /// <summary>What is worth the way.</summary>
    public UIExpeditionListItem[] listItems = [];

    /// <summary>
    /// Changed by Setup alone. SetEmpty leaves it as it is, so a screen can start out empty without
    /// a sound.
    /// </summary>
    bool isOpen;
    Tween? sequence;

    public void Setup(Expedition? expedition, bool isSelectMewkin)
    {
        // Sounds when a destination appears after none, or when null is passed. Going from one
        // destination straight to another is silent here.
        if (expedition is null || !isOpen)
            SoundEffects.Play(InfoTransitionSEID);
        isOpen = expedition is not null;
        SetEmpty(!isOpen);
        if (expedition is null)
            Header?.ChangeCurrencyEnoughState(UIGameTopHeader.ViewType.Coin, 0, isShowBadge: false);
        else
            UpdateView(expedition, isSelectMewkin);
    }

    static UIGameTopHeader? Header => GameUI.I.Top.OrNull()?.Header;

    public void SetEmpty(bool isEmpty)
    {
        enableRoot.SetActive(!isEmpty);
        emptyRoot.SetActive(isEmpty);
    }

    void UpdateView(Expedition expedition, bool isSelectMewkin)
    {
        locationNameLabel.Text = expedition.Name;
        timeLabel.Text = Utility.GetTimeTextWithSecondMarkOffColon(expedition.Seconds);
        coinLabel.Text = Utility.FormatNumber(expedition.Coin);
        descriptionLabel.Text = expedition.Description;
        // Secret rewards are left out already, and a destination without any rewards gives an
        // empty array instead of null.
        var recommended = (ServerDataManager.I.ExpeditionReward.GetByExpeditionIdExclusionSecret(expedition.ExpeditionId) ?? [])
            .Where(static reward => reward.IsRecommended).ToArray();
        // Rows without a reward get null and hide. With three rows and two recommended rewards the
        // third one goes; with five rewards the last two aren't shown.
        for (var i = 0; i < listItems.Length; i++)
            listItems[i].Setup(recommended.ElementAtOrDefault(i));
        Header?.ChangeCurrencyEnoughState(UIGameTopHeader.ViewType.Coin, expedition.Coin, isShowBadge: true);
        // Exactly enough is enough: 500 coins for a price of 500 let the button beckon. Without a
        // user the comparison with null is false.
        SetEnableBtnAnim(isSelectMewkin && ServerDataManager.I.User?.Coin >= expedition.Coin);
    }

    void SetEnableBtnAnim(bool isEnable)
    {
        // A beckoning that is cut short may leave the button at any size, so the scale is put back
        // before a new one begins.
        sequence?.Kill();
        startAdventureButton.Transform.LocalScale = Vector3.One;
        if (isEnable)
            sequence = TripButtons.Beckon(startAdventureButton);
    }
}

/// <summary>Something that may be found. What the player doesn't know yet is only a shape.</summary>
public sealed class UIExpeditionListItem : Component
{
    public UIThumbnailReward icon = null!;
    public UIItemInfoAttach? iconAttach;

    public void Setup(ExpeditionReward? rewardItem)
    {
        Owner.SetActive(rewardItem is not null);
        if (rewardItem is null)
            return;
        // Worked out at each Setup from the player's record and the time now, so a row doesn't
        // change by itself when the day does.
        var (reward, canGetMore) = (rewardItem.GetReward(), ExpeditionControl.CanGetMore(rewardItem));
        icon.Setup(reward);
        icon.SetGrayout(!canGetMore);
        // The hint takes the place of the usual information only while the limit is reached; null
        // stands for no forced hint.
        iconAttach?.SetForceHint(canGetMore ? null : Text(Multilingual.TextIdGame.UnableToGetToday));
        var isUnknown = IsUnknown(reward);
        icon.SetSilhouette(isUnknown);
        iconAttach?.ChangeNeedUnknown(isUnknown);
    }

    /// <summary>Clothes and things that the player has never had.</summary>
    public static bool IsUnknown(Reward reward) => reward is { Type: ItemCategory.CharaModel or ItemCategory.Item, IsObtained: false };
}
