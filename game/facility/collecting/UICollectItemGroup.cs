using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// What one house gives to the player. Products fly home at once, coins wait over the house until somebody takes them, and
/// experience follows either.
/// </summary>
public sealed class UICollectItemGroup : Component
{
    const int CoinIcons = 6;

    /// <summary>Seconds from one coin to the next.</summary>
    const float Interval = 0.1f;

    /// <summary>How far beside the house products start, in the island's units.</summary>
    const float FromHouse = 1f;

    /// <summary>Seen and touched while coins wait.</summary>
    public SceneObject waitingCoins = null!;
    public UIItemCollectIconTargetFollowing following = null!;

    public Vector3 collectExpOffset = new(0f, 1.4f, 0f);

    string houseId = "";
    Vector3 worldPosition;
    Quaternion rotation = Quaternion.Identity;
    int coin, showAreaId;
    bool isVisible = true;

    static UIGameTop Top => GameUI.I.Top;

    /// <summary>Coins are there to be taken.</summary>
    public bool IsActive => coin > 0;

    /// <summary>It outlasts the house's island, and so only remembers which house it was.</summary>
    public void Setup(FacilityControl facility) => houseId = facility.Data!.UserFacilityId;

    public void SendCollectApi(Action? onComplete) => FacilityManager.I.ItemCollect.CollectItems(onComplete, houseId);

    /// <summary>Where the house stands now.</summary>
    public void SetPosition(Vector3 worldPosition, Quaternion rotation)
    {
        (this.worldPosition, this.rotation, showAreaId) = (worldPosition, rotation, PlayerArea.Id);
        following.SetPosition(worldPosition);
    }

    /// <param name="sprite">The product.</param>
    /// <param name="count">How many of it.</param>
    /// <param name="onArrive">Called when the last one is in the basket.</param>
    public void ShowItem(Sprite? sprite, int count, Action? onArrive)
    {
        var left = Math.Clamp(count, 1, UIItemInventory.MostIcons);
        Top.ItemInventory.ShowItem(
            ItemCategory.Item, worldPosition + Vector3.Transform(Vector3.UnitX, rotation) * FromHouse, sprite, left, _ =>
            {
                if (--left == 0)
                    onArrive?.Invoke();
            });
    }

    /// <summary>They wait for a tap, or for whoever collects for the player.</summary>
    public void ShowCoin(int coin)
    {
        this.coin += coin;
        Refresh();
    }

    void Refresh() => waitingCoins.SetActive(isVisible && coin > 0);

    public void OnTap()
    {
        if (isVisible)
            Collect().Forget();
    }

    /// <summary>Coins leave one after the other; experience goes with whatever was given. Ends when the last one has left.</summary>
    public async Task Collect(CancellationToken token = default)
    {
        var coins = coin > 0 ? CoinIcons : 0;
        coin = 0;
        Refresh();
        for (var i = 0; i < coins; i++)
        {
            ThrowCoin();
            await Wait.Seconds(Interval, token);
        }
        Top.ItemInventory.ShowExp(new UIItemInventory.ShowExpParam(worldPosition + collectExpOffset, 1), token).Forget();
    }

    void ThrowCoin() => Top.ItemInventory.Show(new UIItemCollectIcon.ShowParam(ItemCategory.Coin)
    {
        WorldPosition = worldPosition, Target = Top.Header.CoinRect, IconSprite = CommonUI.I.CoinSprite,
        TrailType = UIItemCollectIcon.TrailType.Coin,
        PostAnimCallback = static _ => Top.Header.UpdateCoinNum(isAnimation: true, UIGameTopHeader.CoinTweenDuration),
    });

    /// <summary>Nothing waits over other screens, or on an island that the player has left.</summary>
    public void SetVisible(bool isVisible)
    {
        this.isVisible = isVisible && showAreaId == PlayerArea.Id;
        Refresh();
    }
}
