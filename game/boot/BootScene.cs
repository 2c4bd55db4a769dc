using Multilingual;
using Vorneth.SceneManagement;

namespace Mewkin2;

/// <summary>
/// The first scene, to which every return to the title leads. It makes the common objects anew, so that nothing of the
/// last run survives, and goes on to the title behind its splash.
/// </summary>
public sealed class BootScene : AppGameScene
{
    public const string ScenePath = "Game/Scene/Boot";

    /// <summary>Boots of this process.</summary>
    public static int callCount { get; private set; }

    UISplash? idlingSplash;

    static BootScene() => World.Ended += static () => callCount = 0;

    public override FadeConfig GetFadeConfig() => FadeConfig.NONE;
    public override string GetRequiredEngineSceneName() => ScenePath;

    /// <summary>It is on its way there.</summary>
    protected override void OnReturnTitle() { }

    protected override async Task OnCreateSceneImpl()
    {
        try
        {
            await Prepare();
        }
        // A file of the game is damaged or gone, perhaps one that dialogs are made of.
        catch (Exception error) when (error is not OperationCanceledException)
        {
            AppLife.Fail(error);
        }
    }

    async Task Prepare()
    {
        ServiceLocator<IGrassRendering>.Bind(new DummyGrassRendering());
        await RenewCommonObjects();
        TextHolder.I.Initialize(new TextSetLoader(), Language.Japanese);
        await TextHolder.I.LoadAwaitable([Category.Embedded]);
        await OpenSaves();
        if (callCount++ == 0)
            QualityManager.Start();
        idlingSplash = await CommonUI.I.SplashStacker.Open<UISplash>(UISplash.AssetPath, new UISplash.Param());
        if (RegisterUtil.IsRegisterd())
            AppGameSceneManager.Instance!.FadeOut(FadeArgument.Cloud).Forget();
    }

    /// <summary>Whatever keeps the game from reading or writing them is told in the window: there is nothing else yet.</summary>
    static async Task OpenSaves()
    {
        while (true)
        {
            try
            {
                SaveFolder.Check();
                SaveData.Init();
                return;
            }
            catch (StorageException error)
            {
                Faults.Report($"the saves can't be used: {error.Message}");
                await CommonUI.I.AskForRetry(error);
            }
        }
    }

    async Task RenewCommonObjects()
    {
        if (CommonObjects.IsValid)
            await CommonObjects.I.DestroyProcess();
        // A singleton registers itself only once its forerunner is gone.
        await Wait.NextFrame();
        await CommonObjects.Create().CreateObjects();
    }

    protected internal override void Idle(CancellationToken cancellationToken) => GoToTitle().Forget();

    async Task GoToTitle()
    {
        await Change<TitleScene>();
        if (!CommonUI.IsValid || idlingSplash is null)
            return;
        await idlingSplash.DisposeAsync();
        await CommonUI.I.SplashStacker.Pop();
    }
}
