using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>One who would like to come, in every coat there is, each under a name of its own.</summary>
public sealed class UIMewkinShopSelect : AppStackableUIBase<UIMewkinShopSelect.Param>
{
    public const string AssetPath = "UI/MewkinShop/MewkinSelectList";
    const int CellPool = 12;

    public sealed class Param : AppUIStackerDefaultParam
    {
        public ShopItemPackage Package = null!;

        /// <summary>Told the coat and the name when the player wants it to come.</summary>
        public Action<int, string>? OnBuy;
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public ScrollView scrollView = null!;
    public Template cellTemplate = null!;
    public Button buttonOK = null!;

    Param param = null!;
    UIMewkinShopSelectCell.Data? selectedCell;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        window.Setup(null, () => OnEscape(null));
        buttonOK.Interactable = false;
        scrollView.Build(MakeData(ServerDataManager.I.Chara.Get(this.param.Package.GetContentId())!), cellTemplate.Root, CellPool);
        return null;
    }

    /// <summary>The player sees at once whether there is enough.</summary>
    public override IEnumerator? OnShow()
    {
        ShopCounter.ShowPurse(param.Package);
        return null;
    }

    public override IEnumerator? OnClose()
    {
        ShopCounter.PutPurseAway(param.Package, Stacker!.Get<UIMewkinShopTop>()?.Purse ?? UIGameTopHeader.ViewType.Coin);
        return null;
    }

    /// <summary>Its own coat comes first, under its own name.</summary>
    List<UIMewkinShopSelectCell.Data> MakeData(Chara chara)
    {
        var own = chara.SelectSkinId();
        var data = new List<UIMewkinShopSelectCell.Data> { new(chara, own, chara.Name, OnSelectCell, GetSelected) };
        foreach (var skin in ServerDataManager.I.CharaSkin.GetAllByList().Where(skin => skin.Changeable && skin.CharaSkinId != own))
            data.Add(new(
                chara, skin.CharaSkinId, MewkinShopUtil.GetRandomName([.. data.Select(static other => other.Name)]),
                OnSelectCell, GetSelected));
        return data;
    }

    bool GetSelected(UIMewkinShopSelectCell.Data data) => data == selectedCell;

    void OnSelectCell(UIMewkinShopSelectCell.Data data)
    {
        selectedCell = data;
        foreach (var cell in scrollView.Owner.FindAll<UIMewkinShopSelectCell>())
            cell.UpdateFrame();
        buttonOK.Interactable = true;
    }

    public void OnPushBuy()
    {
        if (selectedCell is not { } chosen)
            return;
        Stacker!.Push<UIMewkinShopNotice>(UIMewkinShopNotice.AssetPath, new UIMewkinShopNotice.Param
        {
            Package = param.Package, CharaSkinId = chosen.SkinId, Name = chosen.Name,
            OnBuy = name => param.OnBuy?.Invoke(chosen.SkinId, name), IsDialog = true,
        });
    }
}

public sealed class UIMewkinShopSelectCell : ScrollViewItemBase<UIMewkinShopSelectCell.Data>
{
    public sealed record Data(Chara Chara, int SkinId, string Name, Action<Data> OnSelect, Func<Data, bool> IsSelected);

    public UIMewkinShopThumbnail thumbnail = null!;

    Data? data;

    public override bool UpdateData(Data? data)
    {
        this.data = data;
        if (data is not null)
            thumbnail.Setup(data.Chara, data.SkinId, data.Name, data.IsSelected(data));
        return false;
    }

    public void UpdateFrame() => thumbnail.SetSelected(data?.IsSelected(data) == true);

    public void OnPush() => data?.OnSelect(data);
}
