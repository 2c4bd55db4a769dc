using Mewkin2.Net;
using Vorneth.Net;

namespace Mewkin2;

/// <summary>
/// Brings collected products home. A loaf's road: the house's <see cref="FacilityItemPool"/> lets it fly and notes it in
/// <see cref="ItemCollectParam"/>; <see cref="CollectItems"/> moves it on to <see cref="FacilityCollectDataControllerManager"/>, which
/// asks the server for everything together, when no finger is on the screen any more. The player has the loaf as soon as that
/// request leaves, and the house forgets it with the answer.
/// </summary>
public sealed class ItemCollectControl : Component
{
    readonly FacilityCollectDataControllerManager facilityCollectDataManager = new();
    int reserveHeaderWaitCount;

    /// <summary>The finger that has begun to harvest is still down: it takes what floats over houses, and the island stays put.</summary>
    public bool IsCollectMode { get; set; }

    public ItemCollectParam ItemCollectParam { get; } = new();

    /// <summary>Hears what each request asks for.</summary>
    public Action<CollectData[]>? OnCollectItems { get; set; }

    public event Action? OnSuccessCollectItems;

    static IGameHud? Hud => ServiceLocator<IGameHud>.Instance;

    /// <summary>The server is giving out what was collected.</summary>
    public bool IsConnecting => facilityCollectDataManager.IsCommunication;

    public bool HasCollectDataByCreationId(string creationId) => facilityCollectDataManager.HasCollectDataByCreationId(creationId);

    public void AddReserveHeaderWaitCount() => reserveHeaderWaitCount++;

    public void SubReserveHeaderWaitCount()
    {
        reserveHeaderWaitCount--;
        UpdateExpWhenNothingFlies();
    }

    void UpdateExpWhenNothingFlies()
    {
        if (reserveHeaderWaitCount > 0)
            return;
        reserveHeaderWaitCount = 0;
        if (GameUI.IsValid)
            GameUI.I.Top.OrNull()?.UIExp.UpdateExp(isImmediate: false);
    }

    protected override void OnUpdate()
    {
        if (!IsCollectMode || InputManager.IsTouching)
            return;
        IsCollectMode = false;
        CollectItems(null, null);
    }

    /// <param name="onSuccess">Called when the server has given them out.</param>
    /// <param name="userFacilityId">Whose products; without an id, those of all houses.</param>
    public void CollectItems(Action? onSuccess, string? userFacilityId)
    {
        if (ItemCollectParam.GenerateRequestCollectData(userFacilityId) is not { Length: > 0 } entries)
        {
            onSuccess?.Invoke();
            return;
        }
        // A callback is what an entry is taken with.
        var isFirst = false;
        foreach (var entry in entries)
            isFirst |= facilityCollectDataManager.AddCollectData(entry, onSuccess ?? (static () => { }));
        if (!isFirst)
            return;
        if (facilityCollectDataManager.HasCollectData)
            WaitCallCollection().Forget();
        else
            facilityCollectDataManager.ClearCollectData();
    }

    async Task WaitCallCollection()
    {
        await Wait.Until(() => !InputManager.IsTouching && !facilityCollectDataManager.IsCommunication, DestroyToken);
        if (facilityCollectDataManager.HasCollectData)
            await RequestFacilityCollect();
        else
            facilityCollectDataManager.ClearCollectData();
    }

    async Task RequestFacilityCollect()
    {
        var sent = facilityCollectDataManager.StartCommunication();
        try
        {
            var gains = sent.ToDictionary(static entry => entry, FindGains);
            UpdateLocalUserItemBeforeServerSync(gains.Values.SelectMany(static gain => gain), +1);
            OnCollectItems?.Invoke(sent);
            await Request(gains);
            Forget(sent);
            facilityCollectDataManager.DoSuccess();
        }
        catch (NetworkManager.NotifyException)
        {
            var products = sent.SelectMany(static entry => entry.GetCollectItemData().Keys);
            Faults.Warn($"the server doesn't give out {string.Join(", ", products)}");
            // What the player sees and what the server knows differ: the start sets it right.
            AppGameScene.ReturnTitle();
            return;
        }
        finally
        {
            facilityCollectDataManager.EndCommunition();
        }
        UpdateExpWhenNothingFlies();
        Hud?.ReloadNoticeBar();
        Hud?.UpdateMewkinAmount();
        ServiceLocator<IGameSession>.Instance?.TryShowFieldPopup().Forget();
        OnSuccessCollectItems?.Invoke();
    }

    /// <summary>Fish are asked for by the spots where they were caught.</summary>
    static async Task Request(Dictionary<CollectData, (UserItem, int)[]> gains)
    {
        var data = ServerDataManager.I;
        foreach (var entry in gains.Keys)
            if (data.UserFacility.Get(entry.UserFacilityId) is UserFishing bridge)
                await RequestFishingCollect(entry, bridge, gains[entry]);
        CollectData[] products = [.. gains.Keys.Where(entry => data.UserFacility.Get(entry.UserFacilityId) is not UserFishing)];
        if (products.Length > 0)
            await Send(products.SelectMany(entry => gains[entry]), new FacilityCollectApi { Param = { CollectData = products } });
    }

    static Task RequestFishingCollect(CollectData entry, UserFishing bridge, (UserItem, int)[] gains)
    {
        int[] spots =
        [
            .. entry.UserFacilityCreationIds.Select(static id => ServerDataManager.I.UserFacilityCreation.Get(id)?.GridNo ?? -1),
        ];
        return Send(gains, new FishingReceiveRewardsApi { Param = { UserFishingId = bridge.UserFishingId, SpotNo = spots } });
    }

    static async Task Send<TRequest, TResponse>(IEnumerable<(UserItem, int)> gains, Api<TRequest, TResponse> call) where TRequest : new()
    {
        call.BeforeAnswer(() => UpdateLocalUserItemBeforeServerSync(gains, -1));
        await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(call, isSheild: false);
    }

    /// <summary>What the player has had before. The first one of its kind comes with the answer.</summary>
    static (UserItem, int)[] FindGains(CollectData entry)
        => [.. entry.GetCollectItemData().Select(
            static gain => (Item: ServerDataManager.I.UserItem.Get(gain.Key), gain.Value)).Where(static gain => gain.Item is not null)!];

    /// <summary>The products can be used before the server has answered.</summary>
    static void UpdateLocalUserItemBeforeServerSync(IEnumerable<(UserItem, int)> gains, int sign)
    {
        foreach (var (item, count) in gains)
            item.ChangeAhead(sign * count);
    }

    void Forget(CollectData[] sent)
    {
        foreach (var entry in sent)
        {
            ItemCollectParam.ClearCreation(entry);
            ServerDataManager.I.UserFacilityCreation.Removes(entry.UserFacilityCreationIds);
            ServerDataManager.I.UserFacility.Get(entry.UserFacilityId)?.ReloadUserCreations();
        }
    }
}
