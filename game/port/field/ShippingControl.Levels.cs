using Vorneth.Sequences;

namespace Mewkin2;

// A larger ship, and a sign that says so.
public sealed partial class ShippingControl
{
    LevelObject Sign => field ??= new LevelObject(this);

    protected override void OnSetUpRendering()
    {
        base.OnSetUpRendering();
        if (IsRepaired)
            ShowLevel().Forget();
    }

    Task ShowLevel() => Sign.Show(CurrentLevel?.Level ?? 0, () => CheerForLevel().Forget());

    /// <summary>The new sign comes now, and shines.</summary>
    public async Task ChangeFacilityLevelObject(FacilityLevelupSetting setting)
    {
        await Wait.Seconds(setting.delayLeveupObjectDisapper, DestroyToken);
        await ShowLevel();
        await Sign.Glow(setting);
    }

    /// <summary>The captain is proud, and whoever waits for the trip even more so.</summary>
    async Task CheerForLevel()
    {
        if (await ServiceLocator<IContentLoader>.Instance.FindAsync<Sequence>(FacilityControl.HappyJump) is not { } jump || !this.IsAlive())
            return;
        foreach (var mewkin in (MewkinBase?[])[NpcMewkin, AssignMewkin])
            mewkin?.PlaySequence(jump, token: mewkin.DestroyToken).Forget();
    }
}
