using Vorneth.Sequences;

namespace Mewkin2;

// A sign in front of it tells how far the house has come.
public partial class FacilityControl
{
    /// <inheritdoc cref="LevelObject.Place"/>
    public const string LevelPlace = LevelObject.Place;

    public const string HappyJump = "chara/seq_mk_cmn_happyjump";

    /// <summary>How much farther from the house than usual a builder stands.</summary>
    public float LevelUpWorkerPositionOffset;

    /// <summary>A new level is not seen before its show.</summary>
    [field: NotSaved] public bool IsLevelHeld { get; set; }

    LevelObject Sign => field ??= new LevelObject(this);

    public static string PathOfLevel(int level) => LevelObject.PathOf(level);

    /// <summary>If it takes the place of another one, whoever waits inside is glad.</summary>
    Task ShowLevel() => IsLevelHeld ? Task.CompletedTask : Sign.Show(Data?.Level ?? 0, () => CheerForLevel().Forget());

    /// <summary>The new sign comes now, and shines.</summary>
    public async Task ChangeFacilityLevelObject(FacilityLevelupSetting setting)
    {
        await Wait.Seconds(setting.delayLeveupObjectDisapper, DestroyToken);
        IsLevelHeld = false;
        await ShowLevel();
        await Sign.Glow(setting);
    }

    async Task CheerForLevel()
    {
        if (await ServiceLocator<IContentLoader>.Instance.FindAsync<Sequence>(HappyJump) is not { } jump || !this.IsAlive())
            return;
        foreach (var work in MewkinWorks)
            if (work is { Worker: { IsGone: false, StateWork.IsWorking: false } worker })
                worker.PlaySequence(jump, token: worker.DestroyToken).Forget();
    }

    protected override void OnShow(bool isImmediate) => Sign.SetActive(true);
    protected override void OnHide(bool isImmediate) => Sign.SetActive(false);
}
