using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>One Mewkin in a room of its own.</summary>
public sealed class MewkinDetailUIScene : FeatureScene
{
    public override string GetRequiredEngineSceneName() => "Game/Scene/MewkinDetailUI";

    protected override async Task OnCreateSceneImpl()
    {
        if (Param is FullScreenUIScene.FullScreenUIParam wish)
            await OpenScreen<IStackableUI>(wish.assetPath, wish.param);
    }

    protected override async Task OnDestroySceneImpl() => await CloseScreen();
}
