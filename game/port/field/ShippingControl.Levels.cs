namespace Mewkin2;

// A larger ship, and a sign that says so.
public sealed partial class ShippingControl
{
    FacilityLevelupSetting levelupPace = new();

    /// <summary>Where the builder works; the camera looks back along it.</summary>
    public const string Name_Position_LevelBuild = "levelBuildPos";

    public SceneObject LevelBuildRoot => Owner.FindByName(Name_Position_LevelBuild) ?? Owner;

    LevelObject Sign => field ??= new LevelObject(this);

    protected override void OnSetUpRendering()
    {
        base.OnSetUpRendering();
        if (IsRepaired)
            ShowLevel().Forget();
    }

    Task ShowLevel() => Sign.LoadFacilityLevelObject(CurrentLevel?.Level ?? 0, CheerForLevel);

    /// <summary>The new sign comes now, and shines.</summary>
    public async Task ChangeFacilityLevelObject(FacilityLevelupSetting setting)
    {
        levelupPace = setting;
        await Wait.Seconds(setting.delayLeveupObjectDisapper, DestroyToken);
        await ShowLevel();
        await Sign.Glow(setting);
    }

    /// <summary>The captain is proud, and whoever waits for the trip even more so.</summary>
    void CheerForLevel()
    {
        foreach (var mewkin in (MewkinBase?[])[NpcMewkin, AssignMewkin])
            if (mewkin is not null)
                Sign.PlayLevelupMewkinAnimation(mewkin, levelupPace).Forget();
    }
}
