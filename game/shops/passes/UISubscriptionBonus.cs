/*
 * Shows a subscription pass of the player: its name, description, time left and a help page.
 * OnOpen loads the texts, looks up the first pass of the subclass's PassType, sets up the window
 * and then calls Fill, which a subclass can extend. UISubscriptionStoreBonus needs only its type,
 * while UISubscriptionLoginBonus also builds a cell for each reward of its card. The pass found
 * stays in userPassData for OnTapHelp.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Tells what one of the player's passes gives, and for how long.</summary>
public abstract class UISubscriptionBonus : AppStackableUIBase<AppUIStackerDefaultParam>
{
    public UIWindow uiWindow = null!;
    public UITransitionBase transition = null!;
    public Label subscriptionNameText = null!, explainText = null!;
    public UIRemainingTimeText remainingText = null!;
    public UIRemainingPeriod remainigPeriod = null!;

    /// <summary>
    /// Null until OnOpen has looked it up, and still null afterwards if the player has no pass of
    /// this type.
    /// </summary>
    protected UserSubscriptionPass? userPassData;

    /// <summary>What the dialog is about.</summary>
    protected abstract SubscriptionPassType PassType { get; }

    public sealed override UITransitionBase GetTransition() => transition;

    public sealed override IEnumerator OnOpen(AppUIStackerDefaultParam? param)
    {
        // Must finish first, since the title below is made from these texts.
        yield return TaskSteps.Run(static () => TextHolder.I.LoadAwaitable([Category.Subscription]));
        userPassData = ServerDataManager.I.UserSubscriptionPass.GetAll().FirstOrDefault(pass => pass.PassType == PassType);
        // Both callbacks only leave, as there is nothing to answer. Without a pass the window
        // still opens, titled "No Data".
        uiWindow.Setup(userPassData is { } held ? Text(TextIdSubscription.Detail_Title_Format, held.Name) : "No Data", null, Leave, Leave);
        Fill(userPassData);
    }

    void Leave() => OnEscape(null);

    /// <summary>
    /// Also called with null: the texts are then blank and both time displays get null.
    /// </summary>
    protected virtual void Fill(UserSubscriptionPass? pass)
    {
        (subscriptionNameText.Text, explainText.Text) = (pass?.Name ?? "", pass?.Description ?? "");
        remainingText.Setup(pass?.ExpireAt);
        remainigPeriod.Setup(pass?.ExpireAt);
    }

    public void OnTapHelp()
    {
        if (userPassData is { } pass)
            Stacker!.Push<UIDialogWebView>(UIDialogWebView.AssetPath, new UIDialogWebView.Param(
                pass.MasterData.WebViewUrl, Text(TextIdSetting.Top_Button_Help), UIDialogWebView.ButtonType.Close));
    }
}

/// <summary>More tickets for the ship from each customer.</summary>
public sealed class UISubscriptionStoreBonus : UISubscriptionBonus
{
    public const string AssetPath = "UI/Common/Dialog/Dialog_M_SubscriptionDetail";

    protected override SubscriptionPassType PassType => SubscriptionPassType.TokenAmountUp;
}

/// <summary>A card of daily gifts of its own.</summary>
public sealed class UISubscriptionLoginBonus : UISubscriptionBonus
{
    public const string AssetPath = "UI/Common/Dialog/Dialog_L_SubscriptionDetail_LoginBonus";

    public Transform loginBonusCellsRoot = null!;
    public SceneObject loginBonusCellTemplate = null!;
    public float loginBonusCellScale = 1f;

    protected override SubscriptionPassType PassType => SubscriptionPassType.LoginBonus;

    protected override void Fill(UserSubscriptionPass? pass)
    {
        base.Fill(pass);
        // Clears the cells of an earlier fill. The children are copied to an array because
        // destroying them changes the collection being walked.
        foreach (var old in loginBonusCellsRoot.Children.ToArray())
            old.Owner.DestroyNow();
        // Comes after the clearing, so without a pass or a card the root stays empty.
        if (pass is null || ServerDataManager.I.SubscriptionPassLoginBonus.Get(pass.SubscriptionPassId)?.LoginBonus is not { } card)
            return;
        foreach (var reward in card.Rewards ?? [])
        {
            var day = loginBonusCellTemplate.Copy(loginBonusCellsRoot);
            day.SetActive(true);
            day.Transform.LocalScale = new Vector3(loginBonusCellScale);
            var cell = day.Get<UILoginBonusCell>()!;
            // Each cell gets the same number, one past the recorded Day: 3 gives 4, and with no
            // record it is 1.
            cell.Setup(reward, (card.UserLoginBonus?.Day ?? 0) + 1);
            cell.Show();
        }
    }
}
