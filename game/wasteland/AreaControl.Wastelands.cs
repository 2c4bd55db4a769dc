/*
 * Puts up, lists and clears away the wastelands of an area. SetupWasteland builds those in
 * areaWastelandInfo, collects the scenery and starts AreaSetupOnLogIn, which first asks for what
 * grew during the absence and calls AreaSetup only if nothing came. Both requests go through Ask,
 * which builds the server's answer with the same CreateWasteland as at the start. Finished ones
 * join areaWastelands by AddWasteland, and the methods that act on all of them go through
 * GetWastelands. RemoveWastelandByMoveArea empties the lists.
 */
using System.Globalization;
using Mewkin2.Net;

namespace Mewkin2;

// What has to be cleared away here: what has lain here for ever, and what grows while nobody looks.
public sealed partial class AreaControl
{
    public const string FormatPath_Wasteland = "facility/fct_{0:D6}", FormatPath_DecoWasteland = "deco/dec_{0:D6}";
    /// <summary>
    /// One key for each area: AreaId 7 gives WastelandProcessedDate_0007. The date is written and
    /// read with the same exact format, so changing it makes dates already saved unreadable.
    /// </summary>
    public const string FormatKey_WastelandDate = "WastelandProcessedDate_{0:D4}", FormatDate_WastelandDate = "yyyy/MM/dd HH:mm:ss";

    /// <summary>Seconds in which one more comes up while the player is away.</summary>
    const int WastelandPopDuration = 120;

    const int AssetDigits = 6;

    /// <summary>
    /// Used for the test of sight and for the search of a place, so that both speak of the same
    /// patch of ground.
    /// </summary>
    static readonly Vector2Int sproutSize = new(2, 2);

    readonly List<IWasteland> areaWastelands = [];
    readonly List<UniqueWasteland> areaUniqueWastelands = [];
    IWasteland[] cacheAreaWastelands = [];
    /// <summary>
    /// Has to be set with every change to areaWastelands, or GetWastelands goes on handing out the
    /// old array.
    /// </summary>
    bool isUpdatedAreaWastelands = true;

    /// <summary>The most that come up while the player is away.</summary>
    [field: Saved] public int WastelandPopMax { get; set; } = 60;

    async Task SetupWasteland()
    {
        await Task.WhenAll(areaWastelandInfo.Select(info => CreateWasteland(info, DestroyToken)));
        // Waits for the whole batch, since it reaches only those already listed.
        UpdateWastelandsDismantling();
        foreach (var scenery in WastelandRoot.Owner.FindAll<UniqueWasteland>())
        {
            areaUniqueWastelands.Add(scenery);
            scenery.Init();
        }
        // Not awaited, as it waits in turn for the facilities and characters to be ready.
        AreaSetupOnLogIn(DestroyToken).Forget();
    }

    /// <summary>Whatever is wrong with one costs that one alone.</summary>
    public async Task CreateWasteland(IWastelandData? info, CancellationToken token)
    {
        try
        {
            // Null or any other kind of data passes both tests and puts up nothing. A cancellation
            // slips past the catch and ends the caller's wait.
            if (info is WastelandInfo small)
                await CreateDecoWasteland(small, token);
            else if (info is DismantlingObject large)
                await CreateLargeWasteland(large, token);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            // The info can't be null here: null enters neither branch and so throws nothing.
            error.Report($"what lies at {info!.Position} can't be put up");
        }
    }

    async Task CreateLargeWasteland(DismantlingObject info, CancellationToken token)
    {
        if (await LoadWasteland(info.AssetName, isDeco: false, token) is not { } template)
            return;
        var wasteland = template.Instantiate<Wasteland>(FacilityManager.GetInstance()?.CachedTransform ?? WastelandRoot);
        wasteland.SetWasteland(info);
        wasteland.Init();
        wasteland.Build();
        wasteland.SetUpRendering();
        wasteland.SetUpPhysics();
        await wasteland.Preload(token);
        // Listed only after Preload, so that no tick and no call to show or hide them all meets a
        // half-made one.
        AddWasteland(wasteland);
    }

    async Task CreateDecoWasteland(WastelandInfo info, CancellationToken token)
    {
        // Needs a name of digits, at least one park and a position. All three are checked before
        // loading, and without one of them it ends quietly.
        if (!int.TryParse(info.AssetName, NumberStyles.None, CultureInfo.InvariantCulture, out var id)
            || GetParkAll() is not [var first, ..] parks || info.PositionInfo is not { } place)
            return;
        if (await LoadWasteland(info.AssetName, isDeco: true, token) is not { } template)
            return;
        var wasteland = template.Instantiate<DecoWasteland>(WastelandRoot);
        wasteland.Init();
        wasteland.InitWasteland(info);
        // A ParkId that matches no park falls back to the first one instead of losing the
        // wasteland.
        var park = Array.Find(parks, park => park.ParkId == place.ParkId) ?? first;
        wasteland.SetUpGrid(park, id);
        wasteland.SetUpRendering();
        wasteland.SetUpPhysics();
        park.Add(wasteland);
        wasteland.Show(isImmediate: false);
        AddWasteland(wasteland);
    }

    static async Task<Template?> LoadWasteland(string assetName, bool isDeco, CancellationToken token)
    {
        if (GetWastelandPath(assetName, isDeco) is not { Length: > 0 } path)
            return null;
        var template = await ServiceLocator<IContentLoader>.Instance.LoadAsync<Template>(path);
        // The loader isn't given the token, so a cancellation is noticed only here; without this
        // line the caller would go on to instantiate for an area that is being destroyed.
        token.ThrowIfCancellationRequested();
        return template;
    }

    /// <summary>Short names are filled up with zeros behind them. Empty for what is no number.</summary>
    public static string GetWastelandPath(string assetName, bool isDeco)
    {
        // NumberStyles.None lets only digits through: "12a", "-5" and " 12" are refused, and so is
        // a number too large for an int.
        if (!int.TryParse(assetName, NumberStyles.None, CultureInfo.InvariantCulture, out _))
            return "";
        // "12" is filled up to "120000" and gives facility/fct_120000, or deco/dec_120000 for a
        // deco. "001200" is long enough already; it parses to 1200, and D6 puts the zeros back.
        return string.Format(
            CultureInfo.InvariantCulture, isDeco ? FormatPath_DecoWasteland : FormatPath_Wasteland,
            int.Parse(assetName.PadRight(AssetDigits, '0'), CultureInfo.InvariantCulture));
    }

    /// <summary>Everything else finds its place first.</summary>
    async Task AreaSetupOnLogIn(CancellationToken token)
    {
        await Wait.Until(static () => FacilityManager.GetInstance()?.IsCompleteCreateFacilities == true
            && ServiceLocator<ICharaManager>.Instance is CharaManager { IsCompleteInitUniqueNPC: true }, token);
        // Places are searched on the grid, so the NPCs must have closed their paths first, or a
        // sprout could be offered on cells about to be taken. One without an EditParam isn't
        // waited for.
        await Wait.Until(static () => ServiceLocator<ICharaManager>.Instance!.GetAllUniqueNPCMewkin().All(
            static npc => npc.EditParam is null || npc.IsPathClosed), token);
        // What has just come up needs its time once more.
        if (!await PopWastelandUnLogined(token))
            AreaSetup();
    }

    /// <summary>Asks the server what there is to do here, if it is time for that.</summary>
    public void AreaSetup()
    {
        // Without a user nothing is asked. The very moment of AreaNextSetupAt already counts as
        // due.
        if (ServerDataManager.I.User is not { } user || ServerDataManager.I.Time.Now < user.AreaNextSetupAt)
            return;
        // Without a free place the request still goes out, with null for its list.
        var place = FindSprout(ParkControl.FindSights(sproutSize));
        Ask(
            new AreaSetupApi { Param = { AreaId = AreaId, PositionInfoList = place is null ? null : [place] } },
            static response => response.WastelandInfoList).Forget();
    }

    /// <summary>Brings up what has grown since the area was left.</summary>
    /// <returns>Whether anything has.</returns>
    public async Task<bool> PopWastelandUnLogined(CancellationToken token)
    {
        // Waited for here as well, because this can be called without going through
        // AreaSetupOnLogIn.
        await Wait.Until(static () => FacilityManager.GetInstance()?.IsCompleteCreateFacilities == true, token);
        var (key, now) = (GetWastelandDateKey(), ServerDataManager.I.Time.Now);
        var text = SaveData.Load(key);
        // With no date saved for this area, growth counts from the user's last access. Without a
        // user either, the parse below fails and nothing is saved.
        if (text == "")
            text = ServerDataManager.I.User?.LastAccessAt.ToString(FormatDate_WastelandDate, CultureInfo.InvariantCulture) ?? "";
        if (!DateTime.TryParseExact(text, FormatDate_WastelandDate, CultureInfo.InvariantCulture, DateTimeStyles.None, out var before))
            return false;
        // Saved before the server is asked, so the same absence isn't counted again even if the
        // request fails.
        SaveData.Save(key, now.ToString(FormatDate_WastelandDate, CultureInfo.InvariantCulture));
        // Away for 1000 seconds: 1000 / 120 gives 8, and the 40 seconds left over are lost. A
        // whole day gives 720, cut down to WastelandPopMax. Less than 120 seconds, or a clock that
        // went back, gives nothing above 0, and no request is made. The long keeps a very long
        // absence from overflowing before the cut.
        return Math.Min(WastelandPopMax, (long)(now - before).TotalSeconds / WastelandPopDuration) is > 0 and var count
            && await PopDecoWasteland((int)count);
    }

    public string GetWastelandDateKey() => string.Format(CultureInfo.InvariantCulture, FormatKey_WastelandDate, AreaId);

    /// <summary>Offers the server free places, each once. There may be fewer than were asked for.</summary>
    /// <returns>Whether any has got something.</returns>
    public Task<bool> PopDecoWasteland(int count)
    {
        var (places, isSeen) = (new List<PositionInfo>(), ParkControl.FindSights(sproutSize));
        // A try that finds no place, or one already taken, isn't repeated: 8 tries with 2 repeats
        // offer 6 places.
        for (var i = 0; i < count; i++)
            if (FindSprout(isSeen) is { } place && !places.Exists(place.IsEqual))
                places.Add(place);
        return Ask(
            new WastelandPutApi { Param = { AreaId = AreaId, PositionInfoList = [.. places] } },
            static response => response.WastelandInfoList);
    }

    async Task<bool> Ask<TRequest, TResponse>(
        Vorneth.Net.Api<TRequest, TResponse> api, Func<TResponse, WastelandInfo[]?> from) where TRequest : new()
    {
        var response = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(api, isSheild: true);
        // The area may have been destroyed while the answer was under way; then nothing more is
        // built in it.
        if (!this.IsAlive() || from(response) is not { Length: > 0 } grown)
            return false;
        await Task.WhenAll(grown.Select(info => CreateWasteland(info, DestroyToken)));
        UpdateWastelandsDismantling();
        return true;
    }

    /// <summary>Not behind a house: there may be a treasure in it.</summary>
    PositionInfo? FindSprout(Func<ParkControl, DecoGrid, bool> isSeen)
        => FacilityUtility.CreatePositionInfoByRandom(this, sproutSize, isSeen);

    /// <summary>The same array until something comes or goes.</summary>
    public IWasteland[] GetWastelands()
    {
        // Callers loop over a copy, so wastelands may be added or removed meanwhile. They must not
        // write into it, since the next caller gets the same array.
        if (isUpdatedAreaWastelands)
            (cacheAreaWastelands, isUpdatedAreaWastelands) = ([.. areaWastelands], false);
        return cacheAreaWastelands;
    }

    public void AddWasteland(IWasteland? wasteland)
    {
        if (wasteland is null)
            return;
        areaWastelands.Add(wasteland);
        isUpdatedAreaWastelands = true;
    }

    /// <summary>
    /// Only takes it off the list; the object itself lives on. One that isn't listed changes
    /// nothing, so the array is kept.
    /// </summary>
    public void RemoveWasteland(IWasteland? wasteland)
    {
        if (wasteland is not null && areaWastelands.Remove(wasteland))
            isUpdatedAreaWastelands = true;
    }

    public void RemoveUniqueWasteland(UniqueWasteland? scenery)
    {
        if (scenery is not null)
            areaUniqueWastelands.Remove(scenery);
    }

    public void ShowAllWasteland(bool isImmediate, Action<ObjectBase>? onComplete = null)
    {
        foreach (var wasteland in GetWastelands())
            wasteland.Show(isImmediate, onComplete);
    }

    /// <param name="filter">Which ones; all without it.</param>
    public void HideAllWasteland(Func<IWasteland, bool>? filter, bool isImmediate)
    {
        // Without a filter the call gives null, which differs from false, so it is hidden; only a
        // clear false spares one.
        foreach (var wasteland in GetWastelands())
            if (filter?.Invoke(wasteland) != false)
                wasteland.Hide(isImmediate);
    }

    public void TapEnableWasteland(bool enable)
    {
        foreach (var wasteland in GetWastelands())
            (wasteland as ObjectBase)?.SetEnableCollider(enable);
    }

    public void UpdateWastelandsDismantling()
    {
        foreach (var wasteland in GetWastelands())
            wasteland.UpdateDismantling();
    }

    public void UpdateWastelandCanBuildingIconAll()
    {
        foreach (var wasteland in GetWastelands())
            (wasteland as IPlanningControl)?.UpdateCanBuildingIcon();
    }

    /// <summary>
    /// The array may still hold one that went earlier in the same tick, hence the look at IsGone
    /// before Execute. One added during the loop waits for the next tick.
    /// </summary>
    void ExecuteWastelands()
    {
        // They come and go within their own ticks.
        foreach (var wasteland in GetWastelands())
            if (wasteland is { NeedExecute: true, Object.IsGone: false })
                wasteland.Execute();
    }

    void RemoveWastelandByMoveArea()
    {
        foreach (var wasteland in areaWastelands)
            Utility.DestroySceneObject(wasteland.Object);
        // The scenery is only forgotten here, not destroyed. The cached array is emptied as well,
        // so it doesn't hold on to destroyed objects.
        areaWastelands.Clear();
        areaUniqueWastelands.Clear();
        (cacheAreaWastelands, isUpdatedAreaWastelands) = ([], false);
    }
}
