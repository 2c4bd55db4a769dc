using Engine.Rendering;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>The collection book with all that the player has found out.</summary>
public sealed class CollectionUIScene : FeatureScene
{
    public sealed class Parameter
    {
        public const int NoResearch = -1;

        /// <summary>The entry that is open first.</summary>
        public int ResearchId = NoResearch;
    }

    static readonly Category[] texts = [Category.CollectionUI];

    protected override async Task OnCreateSceneImpl()
    {
        using var hold = CommonUI.KeepTouchesOff();
        CommonUI.I.Loading.AddShowCount();
        try
        {
            await TextHolder.I.LoadAwaitable(texts, static _ => ReturnTitle());
            await OpenCollectionUI(await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(new ResearchListApi(), isSheild: true));
        }
        finally
        {
            CommonUI.I.Loading.SubShowCount();
        }
    }

    async Task OpenCollectionUI(ResearchListResponse response)
    {
        if (response.UserStorage?.UserResearch is { Length: > 0 } researches)
            await OpenScreen<UICollection>(UICollection.AssetPath, new UICollection.Param
            {
                UserResearches = [.. researches.OrderBy(static research => research.ResearchId)],
                Sprites = SpriteAssetLoad(),
                ResearchId = (Param as Parameter)?.ResearchId ?? Parameter.NoResearch,
            });
        else
            TellOfNothing().Forget();
    }

    /// <summary>The book's head matches the area.</summary>
    static Sprite?[] SpriteAssetLoad()
        => Array.ConvertAll(UICollection.AssetImagePaths, static name => AreaImageResourceHolder.Current?.GetSprite(name));

    /// <summary>An empty book has nothing to close, so that the answer leads back.</summary>
    static async Task TellOfNothing()
    {
        await CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, "かくにん", "データが存在しません");
        Hud?.ChangeVisible(TransitionAnchor.All);
        PopScene();
    }

    protected override Task OnDestroySceneImpl()
    {
        TextHolder.I.Unload(texts);
        return Task.CompletedTask;
    }
}
