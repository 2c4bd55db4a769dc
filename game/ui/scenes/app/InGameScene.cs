using Multilingual;

namespace Mewkin2;

/// <summary>The island, above which every feature opens its own scene.</summary>
public sealed partial class InGameScene : AppGameScene
{
    public const string ScenePath = "Game/Scene/Game";

    static readonly Category[] textCategory = [Category.Game];
    static readonly List<Asset> foreseen = [];

    public override FadeArgument GetFadeArgument() => FadeArgument.Cloud;
    public override string GetRequiredEngineSceneName() => ScenePath;

    /// <summary>The player is on the way to the title, or there: whoever has closed clouds over the island leaves them so.</summary>
    public static bool IsLeft => AppGameSceneManager.Instance is { } scenes && !scenes.IsStacked<InGameScene>();

    /// <summary>The scene is read while the player still looks at something else.</summary>
    public static void Foresee() => Assets.LoadAsync<Template>(ScenePath).Forget();

    /// <summary>Reads in the background what the set-up will ask for, and keeps it until then. What isn't on the device can wait.</summary>
    public static async Task Foresee<T>(string path) where T : Asset
    {
        if (AssetBundleResources.IsCached(path))
            foreseen.Add(await AssetBundleResources.LoadAsync<T>(path));
    }

    /// <summary>What the set-up asks for is there within the call, behind the clouds.</summary>
    protected override void OnStartCreateSceneImpl() => AssetBundleResources.ForceSync = true;

    protected override async Task OnCreateSceneImpl()
    {
        CommonUI.I.DataDownloading.SubShowCount();
        CommonUI.I.Loading.AddShowCount();
        try
        {
            Exception? failure = null;
            await TextHolder.I.LoadAwaitable(textCategory, error => failure = error);
            if (failure is null)
                await TaskSteps.Await(this, GameManager.I.Prepare(), DestroyToken);
            else
                ReturnTitle();
        }
        catch (Exception error) when (this.IsAlive())
        {
            // On half an island nothing answers a touch.
            await StartAgain(error);
            throw;
        }
        finally
        {
            foreseen.Clear();
            CommonUI.I.Loading.SubShowCount();
            AssetBundleResources.ForceSync = false;
        }
    }
}
