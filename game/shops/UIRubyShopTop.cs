using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The list of star rubies that the server sells. Where it sells none, the player reads how one comes by them.</summary>
public sealed partial class UIRubyShopTop : AppStackableUIBase<UIRubyShopTop.Param>
{
    public const string AssetPath = "UI/RubyShop/RubyShopTop";

    public class Param : AppUIStackerDefaultParam
    {
        public Action? OnClose;
    }

    const int CellCount = 9;

    public UIWindow window = null!;
    public UITransitionBase transitionPopup = null!;
    public ScrollView scrollView = null!;
    public SceneObject cellTemplate = null!;
    public Label textRubyAmount = null!;

    /// <summary>Shown while nothing is for sale.</summary>
    public SceneObject waysRoot = null!;

    Param? param;

    public override UITransitionBase GetTransition() => transitionPopup;

    public override IEnumerator OnOpen(Param? param)
    {
        this.param = param;
        CommonUI.I.OwnAPIErrors = OnAPIError;
        yield return TaskSteps.Run(static () => TextHolder.I.LoadAwaitable([Category.RubyShop]));
        window.Setup(Text(TextIdRubyShop.Title_Top), null, null, () => OnEscape(null));
        textRubyAmount.Text = $"{ServerDataManager.I.UserGold?.Sum ?? 0}";
        Show([]);
        RequestList().Forget();
    }

    async Task RequestList()
    {
        if (await NetworkManager.Ask(new PaymentsListApi()) is { IapProducts: { Length: > 0 } products } && this.IsAlive())
            Show(products);
    }

    public void Show(IapProduct[] products)
    {
        waysRoot.SetActiveCheck(products.Length == 0);
        scrollView.Owner.SetActiveCheck(products.Length > 0);
        if (products.Length > 0)
            scrollView.Build(products, cellTemplate, CellCount);
    }

    public void OnClickProduct(IapProduct product) => Buy().Forget();

    /// <summary>All questions that come before money is spent. Then it turns out that no store is there that could take any.</summary>
    async Task Buy()
    {
        if (IsUIStackProcessing)
            return;
        if (ServerDataManager.I.UserSetting is { IsBirthday: false } && !await UIAgeVerificationInputDialog.Open())
            return;
        if (ServiceLocator<ISpendingGuard>.Instance is { HasQuestions: true } guard && !await guard.Agree())
            return;
        await CommonUI.I.TellComingSoon();
    }

    /// <summary>The rules of star rubies.</summary>
    public void OnClickTerms() => Stacker!.Push<UIDialogWebView>(UIDialogWebView.AssetPath, new UIDialogWebView.Param(
        WebPageUrls.Payments, Text(TextIdRubyShop.Title_Top),
        UIDialogWebView.ButtonType.Close) { enableFader = true, canHideAnimation = false });

    /// <summary>What they are good for.</summary>
    public void OnClickPackages()
    {
        if (Stacker!.Get<RubyItemShop>() is not null)
            OnEscape(null);
        else
            UIOpen.OpenRubyItemShop();
    }

    /// <summary>Most rubies are rewards.</summary>
    public void OnClickMission() => GoToMissions().Forget();

    async Task GoToMissions()
    {
        // Whatever waited to be paid for won't be now.
        param?.OnClose = null;
        await UIOpen.GoTo(TransitionDestinationType.MissionList, null);
    }

    public override IEnumerator? OnClose()
    {
        GiveErrorsBack();
        TextHolder.I.Unload([Category.RubyShop]);
        param?.OnClose?.Invoke();
        return null;
    }
}
