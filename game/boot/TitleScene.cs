using System.Runtime.ExceptionServices;
using Mewkin2.Net;
using Multilingual;
using Vorneth.AssetBundles;
using Vorneth.FileDownload;
using Vorneth.SceneManagement;

namespace Mewkin2;

/// <summary>
/// Asks the server what is new, brings everything up to date and lets the player in. Who is registered and misses
/// nothing never sees the title; everybody else finds it there, waiting for a tap.
/// </summary>
public sealed partial class TitleScene : AppGameScene
{
    public const string ScenePath = "Game/Scene/Title";
    public const int BOOT_COUNT_TO_TITLE = 2;
    public const string Key_SaveRecommendVersionUpdate = "RecommendVersionUpdate";
    public const string Key_SaveFixedDataUpdate = "FixedDataUpdate";
    public const string Key_SaveInitialStory = "InitialStory";
    public const int OpeningBGM = 1006;
    public const int TitleINSE = 24;

    readonly TaskCompletionSource m_CreateSceneObverve = new();
    readonly List<TaskCompletionSource> m_ClickTitleObserves = [];
    Task<Task> m_TitleAnimationAndClick = Task.FromResult(Task.CompletedTask);
    Exception? m_HasError;

    /// <summary>They answer the first taps, so they come before all others.</summary>
    public static readonly int[] firstSounds =
    [
        SE_ID.UI_TitleStartTap, SE_ID.UI_ApplyDown, SE_ID.UI_ApplyClick, SE_ID.UI_DefaultOpenDialog, SE_ID.UI_Cancel,
    ];

    /// <summary>The sounds of the interface: a hundred small files, for which the title doesn't wait.</summary>
    Task m_Sounds = Task.CompletedTask;

    /// <summary>This run registers a new player.</summary>
    bool m_ExecuteRegister;

    /// <summary>A registered player has something to do or to decide before the game.</summary>
    bool m_isShowTitle;

    bool isLeaving;

    static INetworkManager Network => ServiceLocator<INetworkManager>.Instance;

    public static bool IsBootFirst => BootScene.callCount < BOOT_COUNT_TO_TITLE;
    public bool IsTitleShow => m_ExecuteRegister || !IsBootFirst || m_isShowTitle;

    public override FadeConfig GetFadeConfig() => FadeConfig.NONE;
    public override FadeArgument GetFadeArgument() => FadeArgument.Cloud;
    public override string GetRequiredEngineSceneName() => ScenePath;

    protected override async Task OnCreateSceneImpl()
    {
        try
        {
            await Prepare();
        }
        catch (Exception error)
        {
            m_HasError = error;
        }
    }

    async Task Prepare()
    {
        StoreReviewUtil.ResetAchievedCondition();
        m_ExecuteRegister = !RegisterUtil.IsRegisterd();
        ReadyIsland().Forget();
        if (!IsTitleShow)
            ServerDataManager.I.ForeseeFixedData();
        await InitializeAssetBundles();
        if (!m_ExecuteRegister)
        {
            m_isShowTitle = PreDownloader.IsNeedPredownload;
            if (!IsTitleShow)
            {
                InGameScene.Foresee();
                await LogIn();
            }
        }
        if (IsTitleShow)
            m_TitleAnimationAndClick = ShowTitleWithSound(await OpenTitle());
    }

    async Task InitializeAssetBundles()
    {
        await ServerHosts.Open();
        // It has an address only now.
        await Network.Init(hash: null);
        await RequestGameProvision();
        AssetBundleResources.Initialize();
        await AssetBundleResources.LoadManifest();
        await Task.WhenAll(
            RequestLoadMultilingual([Category.Common, Category.SortFilter, Category.Title, Category.Setting, Category.Story]),
            Fetch(AudioBGMController.PathOf(OpeningBGM)));
        m_Sounds = PrepareSounds();
    }

    async Task PrepareSounds()
    {
        await Fetch([.. firstSounds.Select(AudioSEController.PathOf)]);
        await SoundManager.I.SE.Preload(firstSounds, DestroyToken);
        await Fetch(SoundManager.ResidentCommonSoundPath);
        await SoundManager.I.Prepare(SoundManager.ResidentCommonSoundPath, DestroyToken);
    }

    /// <summary>
    /// Brings a package onto the device without the bar that would lie over the title. Whoever loads it hears of failures.
    /// </summary>
    async Task Fetch(params string[] paths)
    {
        var download = AssetBundleLoader.PreDownload([.. paths.Select(static path => path + AssetBundleResources.ASSETBUNDLE_EXT)]);
        await Wait.Until(() => download.IsCompleted, DestroyToken);
    }

    static async Task RequestGameProvision()
    {
        var provision = await Network.RequestAwaitable(new GameProvisionApi(), isSheild: true);
        await Network.Init(provision.AssetManifestHash);
        ServerDataManager.I.Time.SetServerTime(provision.ServerTime);
        SaveData.Save(Key_SaveRecommendVersionUpdate, provision.RecommendVersionUpdate);
        SaveData.Save(Key_SaveFixedDataUpdate, provision.FixedDataUpdate);
    }

    /// <exception cref="InvalidOperationException">The texts can't be had.</exception>
    static async Task RequestLoadMultilingual(IReadOnlyList<Category> categories)
    {
        Exception? failure = null;
        await TextHolder.I.LoadAwaitable(categories, error => failure = error);
        if (failure is not null)
            throw new InvalidOperationException($"the texts {string.Join(", ", categories)} can't be loaded", failure);
    }

    protected internal override void Idle(CancellationToken cancellationToken)
    {
        m_CreateSceneObverve.TrySetResult();
        Play().Forget();
    }

    async Task Play()
    {
        try
        {
            if (m_HasError is not null)
                ExceptionDispatchInfo.Throw(m_HasError);
            var clicked = await m_TitleAnimationAndClick;
            if (m_ExecuteRegister)
                // What the player opens meanwhile comes first.
                _ = PreDownloader.PreDownload(Priority.Low);
            await QualityCheck();
            await clicked;
            if (IsTitleShow)
                await Enter();
            // The connection may have been gone for a while.
            if (m_Sounds.IsFaulted)
                m_Sounds = PrepareSounds();
            await m_Sounds;
            SoundManager.I.BGM.PlayOnLoaded(OpeningBGM);
            CommonUI.I.DataDownloading.AddShowCount();
            if (m_ExecuteRegister)
                PreDownloader.FetchPromised();
            Change<InGameScene>().Forget();
        }
        catch (Exception error) when (!isLeaving && this.IsAlive())
        {
            if (error is not NetworkManager.NetworkException)
                Faults.Report(error, this, "the title");
            await StartAgain(error);
        }
    }

    /// <summary>From the first tap to the clouds behind which the island is made ready.</summary>
    async Task Enter()
    {
        if (!RegisterUtil.IsRegisterd() || UserAuth.IsRefused && await AskToBeginAnew())
            await RegisterImpl();
        while (!await Download())
            await AnotherTap();
        await Task.WhenAll(AppGameSceneManager.Instance!.FadeOut(FadeArgument.Cloud), FetchPlayer());
        // Nobody sees the title's island behind the clouds.
        titleCamera.Enabled = false;
        // Also what may have opened above the title: a title that stayed would keep every touch from the island.
        CommonUI.I.Stacker.PopAll().Forget();
        await LogIn();
    }

    /// <summary>
    /// Tells of the quality that the game chose by itself. To newcomers it means
    /// nothing yet: they hear of it when they see the title again.
    /// </summary>
    async Task QualityCheck()
    {
        if (m_ExecuteRegister || !IsTitleShow || !QualityManager.WasAutoDedicated)
            return;
        if (QualityManager.Mode != QualityManager.Level.Best)
            await CommonUI.I.TellOfQuality();
        QualityManager.WasAutoDedicated = false;
    }

    protected override void OnReturnTitle()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        GoBack().Forget();
    }

    async Task GoBack()
    {
        await m_CreateSceneObverve.Task;
        await Change<BootScene>();
    }

    protected override Task OnDestroySceneImpl()
    {
        TextHolder.I.Unload([Category.Title]);
        return Task.CompletedTask;
    }
}
