using System.Globalization;
using Engine.Animation;
using Vorneth.Sequences;

namespace Mewkin2;

// A sign in front of it tells how far the house has come.
public partial class FacilityControl
{
    /// <summary>Where the sign stands. Houses without such a place have none.</summary>
    public const string LevelPlace = "FacilityLevelPos";

    const string HappyJump = "chara/seq_mk_cmn_happyjump";
    const float AppearTime = 0.35f;

    /// <summary>How much farther from the house than usual a builder stands.</summary>
    public float LevelUpWorkerPositionOffset;

    /// <summary>A new level is not seen before its show.</summary>
    [field: NotSaved] public bool IsLevelHeld { get; set; }

    SceneObject? levelObject;
    int shownLevel;

    public static string PathOfLevel(int level) => string.Create(CultureInfo.InvariantCulture, $"facility/facility_level_{level}");

    /// <summary>The sign pops up. If it takes the place of another one, whoever waits inside is glad.</summary>
    async Task ShowLevel()
    {
        if (IsLevelHeld || Data is not { Level: > 0 and var level } || level == shownLevel || Owner.FindByName(LevelPlace) is not { Transform: var place })
            return;
        shownLevel = level;
        var template = await ServiceLocator<IContentLoader>.Instance.FindAsync<Template>(PathOfLevel(level));
        if (template is null || !this.IsAlive() || level != shownLevel)
            return;
        var before = levelObject;
        levelObject = template.Instantiate(Model);
        (levelObject.Transform.Position, levelObject.Transform.Rotation, levelObject.Transform.LocalScale) = (place.Position, place.Rotation, Vector3.Zero);
        AddRenderers(levelObject);
        if (before.IsAlive())
        {
            RemoveRenderers(before);
            before.Destroy();
            CheerForLevel().Forget();
        }
        await levelObject.Transform.ScaleTo(1f, AppearTime).Ease(Ease.OutBack).EndWith(this);
    }

    /// <summary>The new sign comes now, and shines.</summary>
    public async Task ChangeFacilityLevelObject(FacilityLevelupSetting setting)
    {
        await Wait.Seconds(setting.delayLeveupObjectDisapper, DestroyToken);
        IsLevelHeld = false;
        await ShowLevel();
        if (levelObject.OrNull() is { } sign)
            await RimGlow.Play(sign.FindAll<Engine.Rendering.MeshRenderer>(), setting.objectRimSetting, DestroyToken);
    }

    async Task CheerForLevel()
    {
        if (await ServiceLocator<IContentLoader>.Instance.FindAsync<Sequence>(HappyJump) is not { } jump || !this.IsAlive())
            return;
        foreach (var work in MewkinWorks)
            if (work is { Worker: { IsGone: false, StateWork.IsWorking: false } worker })
                worker.PlaySequence(jump, token: worker.DestroyToken).Forget();
    }

    protected override void OnShow(bool isImmediate) => levelObject.OrNull()?.SetActive(true);
    protected override void OnHide(bool isImmediate) => levelObject.OrNull()?.SetActive(false);
}
