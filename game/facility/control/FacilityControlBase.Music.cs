using System.Collections;

namespace Mewkin2;

// Who stays a while hears the house's own music.
public abstract partial class FacilityControlBase
{
    /// <summary>Below 0 there is none.</summary>
    public int bgmId = -1;

    /// <summary>Seconds for which the island's music goes on.</summary>
    public float bgmDelay;

    Routine? bgmRoutine;
    bool isPlayingBGM;

    public void PlayBgm()
    {
        if (bgmId < 0 || !SoundManager.IsValid)
            return;
        if (bgmId == 0)
            bgmId = BGM_ID.Facility_ClothesStore;
        StopRoutine(bgmRoutine);
        bgmRoutine = StartRoutine(PlayBgmLater());
        isPlayingBGM = true;
    }

    IEnumerator PlayBgmLater()
    {
        yield return new WaitSeconds(bgmDelay);
        yield return SoundManager.I.BGM.PlayOnLoadedWait(bgmId, null, null, null);
    }

    public void StopBgm()
    {
        if (!isPlayingBGM)
            return;
        StopRoutine(bgmRoutine);
        SoundManager.GetInstance()?.BGM.Pop(bgmId);
        isPlayingBGM = false;
    }
}
