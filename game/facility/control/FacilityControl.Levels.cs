namespace Mewkin2;

// A sign in front of it tells how far the house has come.
public partial class FacilityControl
{
    /// <inheritdoc cref="LevelObject.Name_Position_FacilityLevel"/>
    public const string Name_Position_FacilityLevel = LevelObject.Name_Position_FacilityLevel;

    /// <summary>How much farther from the house than usual a builder stands.</summary>
    public float LevelUpWorkerPositionOffset;

    /// <summary>A new level is not seen before its show.</summary>
    [field: NotSaved] public bool IsLevelHeld { get; set; }

    FacilityLevelupSetting levelupPace = new();

    LevelObject Sign => field ??= new LevelObject(this);

    public static string PathOfLevel(int level) => LevelObject.PathOf(level);

    /// <summary>If it takes the place of another one, whoever waits inside is glad.</summary>
    Task ShowLevel() => IsLevelHeld ? Task.CompletedTask : Sign.LoadFacilityLevelObject(Data?.Level ?? 0, CheerForLevel);

    /// <summary>The new sign comes now, and shines.</summary>
    public async Task ChangeFacilityLevelObject(FacilityLevelupSetting setting)
    {
        levelupPace = setting;
        await Wait.Seconds(setting.delayLeveupObjectDisapper, DestroyToken);
        IsLevelHeld = false;
        await ShowLevel();
        await Sign.Glow(setting);
    }

    void CheerForLevel()
    {
        for (var slot = 0; slot < MewkinWorks.Length; slot++)
            if (WorkAt(slot)?.Worker is { IsGone: false, StateWork.IsWorking: false } worker)
                Sign.PlayLevelupMewkinAnimation(
                    worker, levelupPace,
                    isSeated: WorkerAIOf(slot, worker)?.WorkStyleType == WorkStylePostureType.Sitting).Forget();
    }

    protected override void OnShow(bool isImmediate) => Sign.SetActive(true);
    protected override void OnHide(bool isImmediate) => Sign.SetActive(false);
}
