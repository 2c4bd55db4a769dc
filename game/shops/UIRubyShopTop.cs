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
        window.Setup(TextHolder.I.Get(Category.RubyShop, TextIdRubyShop.Title_Top), null, null, () => OnEscape(null));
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
        var setting = ServerDataManager.I.UserSetting;
        if (setting is { IsBirthday: false } && !await OpenAgeVerificationDialog())
            return;
        if (setting is { IsParentPassword: true } && await OpenParentalPassDialog() == "")
            return;
        if (setting is { IsStopper: true } && !await OpenStopperDialog())
            return;
        await CommonUI.I.TellComingSoon();
    }

    async Task<bool> OpenAgeVerificationDialog()
    {
        try
        {
            return await Stacker!.Ask<UIAgeVerificationInputDialog, bool>(UIAgeVerificationInputDialog.AssetPath, new AppUIStackerDefaultParam { enableFader = true });
        }
        catch (OperationCanceledException)
        {
            return false;
        }
    }

    /// <returns>What the player wrote, for the server to judge; nothing if they left.</returns>
    async Task<string> OpenParentalPassDialog()
    {
        var answer = "";
        await Stacker!.Show<UISettingDetailPassword>(UISettingDetailPassword.AssetPath, new UISettingDetailPassword.Param
        {
            enableFader = true, canHideAnimation = false, Labels = [TextHolder.I.Get(Category.Setting, TextIdSetting.System_Password_Label3) ?? ""],
            OnChangePassword = (password, _, close) =>
            {
                if (password.Length == UISettingInputPassword.Length)
                {
                    answer = password;
                    close();
                }
                else
                    CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, TextHolder.I.Get(Category.Common, TextIdCommon.CommonDialogTitle), TextHolder.I.Get(Category.Setting, TextIdSetting.System_Password_Miss_Format)).Forget();
            },
        });
        return answer;
    }

    static async Task<bool> OpenStopperDialog()
        => await CommonUI.I.OpenDialogAsync(UIDialog.Type.YesNo, TextHolder.I.Get(Category.Setting, TextIdSetting.System_Stopper), TextHolder.I.Get(Category.RubyShop, TextIdRubyShop.Stopper_Confirm_Message), "OK") == UIDialog.Result.YES;

    /// <summary>Most rubies are rewards.</summary>
    public void OnClickMission() => GoToMissions().Forget();

    async Task GoToMissions()
    {
        await Stacker!.PopAll();
        await Wait.Until(static () => GameManager.I.IsGameTop);
        UIOpen.OpenMission();
    }

    public override IEnumerator? OnClose()
    {
        GiveErrorsBack();
        TextHolder.I.Unload([Category.RubyShop]);
        param?.OnClose?.Invoke();
        return null;
    }
}
