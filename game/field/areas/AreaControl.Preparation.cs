using System.Collections;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

// From a loaded scene to an area that the player can enter.
public sealed partial class AreaControl
{
    const string Path_ImageHolder = "ui/areaimage/areaimage_{0:D4}";
    const float MixerDuration = 1f;

    /// <summary>What has to be cleared away here.</summary>
    readonly List<IWastelandData> areaWastelandInfo = [];
    bool usesParkTexts;

    /// <summary>Fails when the server doesn't let the player in.</summary>
    public IEnumerator Prepare(int areaId, bool changeBGM)
    {
        AreaId = areaId;
        ServerDataManager.I.DeleteShopItemPackageData();
        LoadImageHolder().Forget();
        if (CommonUI.IsValid)
            CommonUI.I.LoadAreaIcon(DestroyToken).Forget();
        yield return TaskSteps.Run(RequestTop);
        LightControl = Owner.Find<AreaLightControl>();
        if (LightManager.IsValid)
            LightManager.I.SetAreaLight(LightControl);
        ApplyCameraParam(true);
        Owner.FindAll(objects);
        yield return PrepareObjects().TimeSlice(Constant.GameFramePerSecond);
        if (SoundManager.IsValid)
            SoundManager.I.MixerControl.TransitionTo(AudioMixerControl.MixerType.FullScreenUI, MixerDuration);
        if (changeBGM)
            StartRoutine(ChangeBGM(false));
        yield return PrepareParks();
        yield return ServiceLocator<IMissions>.Instance?.UpdateMissionList();
        ServiceLocator<IGameSession>.Instance?.ReloadMissionList();
        if (!TextHolder.I.IsLoaded(Category.Wasteland))
            yield return TaskSteps.Run(() => TextHolder.I.LoadAwaitable([Category.Wasteland]));
        ServiceLocator<IGameHud>.Instance?.UpdateLevelCap();
        IsSetUp = true;
    }

    async Task LoadImageHolder()
    {
        if (ServiceLocator<IContentLoader>.Instance is { } content)
            ImageHolder = await content.LoadAsync<AreaImageResourceHolder>(string.Format(Path_ImageHolder, AreaId));
    }

    async Task RequestTop()
    {
        var top = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
            new AreaTopApi { Param = new AreaTopRequest { AreaId = AreaId } }, true);
        areaParkInfo = top.DecoPositionInfo is null or [] && top.FacilityPositionInfo is null or []
            ? new AreaParkInfo(parks.Length)
            : new AreaParkInfo(top.DecoPositionInfo, top.FacilityPositionInfo);
        areaWastelandInfo.AddRange(top.WastelandInfo ?? []);
        areaWastelandInfo.AddRange(top.DismantlingObjects ?? []);
        areaNpcPositionInfo.AddRange(top.NpcPositionInfo ?? []);
        ServerDataManager.I.AreaMissionSummary = top.AreaMissionSummary;
        ForgetLostPuzzle(top);
        ServiceLocator<IGameHud>.Instance?.UpdateArea();
    }

    IEnumerator PrepareObjects()
    {
        foreach (var placed in objects.ToArray())
        {
            // Whatever is wrong with one thing costs that thing alone.
            yield return new GuardedSteps(() => Prepare(placed), error => LeaveAlone(placed, error));
            yield return LightYield.Instance;
        }
        objects.RemoveAll(static placed => !placed.IsAlive());
    }

    IEnumerator? Prepare(ObjectBase placed)
    {
        placed.Init();
        var part = placed as IAreaPart;
        part?.OnPrepareArea(this);
        if (part is { IsSetUpNeeded: false })
            return null;
        placed.SetUpRendering();
        placed.SetUpPhysics();
        return part?.Preload();
    }

    /// <summary>It stays as scenery.</summary>
    void LeaveAlone(ObjectBase placed, Exception error)
    {
        error.Report($"{placed.Owner.Path} can't be set up");
        objects.Remove(placed);
    }

    /// <summary>An area without parks has neither visitors nor anything to clear away.</summary>
    IEnumerator PrepareParks()
    {
        if (parks.Length == 0)
            yield break;
        usesParkTexts = true;
        yield return TaskSteps.Run(() => TextHolder.I.LoadAwaitable([Category.Park]));
        if (!TextHolder.I.IsLoaded(Category.Park))
        {
            AppGameScene.ReturnTitle();
            yield break;
        }
        foreach (var park in parks)
            yield return TaskSteps.Run(park.Prepare);
        yield return TaskSteps.Run(SetupWasteland);
        yield return TaskSteps.Run(SetUpEditableMewkin);
    }

    protected override void OnDestroy()
    {
        RemoveWastelandByMoveArea();
        if (usesParkTexts)
            TextHolder.I.Unload([Category.Park]);
    }

    /// <summary>Plays the area's music, once the game goes on.</summary>
    /// <param name="force">Starts it anew even when it is what plays.</param>
    public IEnumerator ChangeBGM(bool force)
    {
        if (!SoundManager.IsValid || !force && SoundManager.I.BGM.GetCurrentID() == GetBGMId())
            yield break;
        // Until it is there, the piece below would be heard.
        yield return SoundManager.I.BGM.LoadWait(GetBGMId());
        yield return SoundManager.I.BGM.PopWait(0, -1f, null);
        while (ServiceLocator<IGameSession>.Instance?.IsPause == true)
            yield return null;
        SoundManager.I.BGM.PlayOnLoaded(GetBGMId());
    }
}
