using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A Mewkin of flesh and blood as its own picture: a double in the same clothes, so that the one on the field can go on with what it does.</summary>
public sealed class Mewkin3DIcon : MewkinIconBase
{
    public UIMewkinManekin image = null!;

    int animationStateHash = CharaBase.ASH_PersonalPause;

    public void Setup(IMewkinData data, int animationStateHash)
    {
        this.animationStateHash = animationStateHash;
        Setup(data);
    }

    protected override void SetupIcon(IMewkinData data, UISelectChara.SubMessageType type, string? subMessage)
        => image.Setup(new UIMewkinManekin.Param
        {
            CharaId = data.CharaMasterId, SkinId = data.CharaSkinId, ModelSet = data.GetCharaModelSet(), PersonalityId = data.UniqueProfile?.PersonalityId ?? 0, OnEndCreateManekin = Play,
        });

    /// <summary>Side by side, they don't move in step.</summary>
    void Play(ManekinMewkin mewkin) => mewkin.PlayAnimation(animationStateHash, GlobalRandom.Value, applyMoveValue: false);
}
