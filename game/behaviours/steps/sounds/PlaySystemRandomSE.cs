/*
 * Plays one sound, picked at random from a set, as an interface sound. The key is optional here:
 * without one the sound plays, but no handle is kept.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

[UniversalAction(PathPrefix.Sound + "システムSE/SEをランダムに再生"), Desc("指定のSESetからランダムにSEを選んでシステムSEとして再生します")]
public sealed class PlaySystemRandomSE : CharaActionParam
{
    [Slot("SESet"), Desc("SEのセット")] public SESet? RandomSet;
    [Slot("AudioHandlerKey"), Desc("オーディオハンドラのキー登録"), BlackboardKey, Advanced] public string AudioHandlerKey = "";

    public override IUniversalAction Derive() => new PlaySystemRandomSEImpl();
}

public sealed class PlaySystemRandomSEImpl : SystemSoundAction<PlaySystemRandomSE>
{
    protected override string AudioHandlerKey => Param.AudioHandlerKey;

    protected override void Act()
    {
        Handler?.Release(isImmidiate: false);
        // Length is checked first, so there is something to pick from: with 3 sounds, the index
        // has to be 0, 1 or 2. If the picked entry is null or gone, nothing plays and no other is
        // tried.
        if (Param.RandomSet is { IsGone: false, AudioDatas: { Length: > 0 } sounds }
            && sounds[GlobalRandom.Range(0, sounds.Length)] is { IsGone: false } data)
            Play(data, AudioSEController.DefaultOption);
    }
}
