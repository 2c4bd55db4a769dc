namespace Mewkin2;

// Who stays a while hears the house's own music.
public abstract partial class FacilityControlBase
{
    /// <summary>Below 0 there is none.</summary>
    public int bgmId = -1;

    /// <summary>Seconds for which the island's music goes on.</summary>
    public float bgmDelay;

    Tween? waiting;
    Interlude? music;

    public void PlayBgm()
    {
        if (bgmId < 0 || !SoundManager.IsValid)
            return;
        if (bgmId == 0)
            bgmId = BGM_ID.Facility_ClothesStore;
        StopBgm();
        waiting = Tweens.Call(bgmDelay, () => music = SoundManager.GetInstance()?.BGM.Bring(bgmId).EndWith(this)).EndWith(this);
    }

    public void StopBgm()
    {
        waiting?.Kill();
        music?.Dispose();
        music = null;
    }
}
