using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// A Mewkin of flesh and blood as its own picture: the player's own, fetched
/// from the field for as long as the icon shows it.
/// </summary>
public sealed class Mewkin3DIcon : MewkinIconBase
{
    public MewkinCaptureImage image = null!;

    int animationStateHash = CharaBase.ASH_PersonalPause;

    protected override void OnCreate() => image.OnSetup += SetupModel;
    protected override void OnDestroy() => image.OnSetup -= SetupModel;

    public void Setup(IMewkinData data, int animationStateHash)
    {
        this.animationStateHash = animationStateHash;
        Setup(data);
    }

    /// <summary>Whoever isn't on this island leaves the icon empty.</summary>
    protected override void SetupIcon(IMewkinData data, UISelectChara.SubMessageType type, string? subMessage)
        => image.ChangeMewkin(data is UserChara ? ServiceLocator<ICharaManager>.Instance.GetPlayerMewkinById(data.UniqueCharaId) : null);

    public void SetModel(MewkinBase? model)
    {
        if (model.IsAlive())
            image.ChangeMewkin(model);
    }

    void SetupModel(MewkinBase model)
    {
        if (model is not PlayerMewkin mewkin)
            return;
        mewkin.Pause();
        mewkin.Owner.SetLayerRecursively(LayerDefine.UI);
        mewkin.SetEnableRenderer(true);
        // Side by side, they don't move in step.
        mewkin.PlayAnimation(animationStateHash, GlobalRandom.Value, applyMoveValue: false);
    }
}
