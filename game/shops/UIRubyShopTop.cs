using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

// The list of star rubies that the server sells. Where it sells none, the player reads how one comes by them.
public sealed partial class UIRubyShopTop : AppStackableUIBase<UIRubyShopTop.Param>
{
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
        yield return TaskSteps.Run(static () => TextHolder.I.LoadAwaitable([Category.RubyShop]));
        window.Setup(TextHolder.I.Get(Category.RubyShop, TextIdRubyShop.Title_Top), null, null, () => OnEscape(null));
        textRubyAmount.Text = $"{ServerDataManager.I.UserGold?.Sum ?? 0}";
        Show([]);
        RequestList().Forget();
    }

    async Task RequestList()
    {
        if (await DecoManager.Ask(new PaymentsListApi()) is { IapProducts: { Length: > 0 } products } && this.IsAlive())
            Show(products);
    }

    public void Show(IapProduct[] products)
    {
        waysRoot.SetActiveCheck(products.Length == 0);
        scrollView.Owner.SetActiveCheck(products.Length > 0);
        if (products.Length > 0)
            scrollView.Build(products, cellTemplate, CellCount);
    }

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
        TextHolder.I.Unload([Category.RubyShop]);
        param?.OnClose?.Invoke();
        return null;
    }
}
