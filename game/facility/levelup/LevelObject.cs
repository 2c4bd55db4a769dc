using System.Globalization;
using Vorneth.Rendering;
using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>A sign in front of a place tells how far it has come. Places without room for one have none.</summary>
public sealed class LevelObject(FacilityControlBase place)
{
    /// <summary>Where the sign stands.</summary>
    public const string Name_Position_FacilityLevel = "FacilityLevelPos";
    const string Path_FacilityLevelObject = "facility/facility_level_{0}", Path_HappySequence = "chara/seq_mk_cmn_happyjump";
    const float AppearTime = 0.35f, Aside = 0.62f, Together = 0.6f;
    const int aimOrder = 100;

    SceneObject? levelObject;
    int shownLevel;

    public static string PathOf(int level) => string.Format(CultureInfo.InvariantCulture, Path_FacilityLevelObject, level);

    /// <summary>It pops up; one that can't be had is left out.</summary>
    /// <param name="level">Below 1, there is nothing to tell.</param>
    /// <param name="onChange">Called when it takes the place of another one.</param>
    public async Task LoadFacilityLevelObject(int level, Action onChange)
    {
        if (level < 1 || level == shownLevel || place.Owner.FindByName(Name_Position_FacilityLevel) is not { Transform: var spot })
            return;
        shownLevel = level;
        var template = await ServiceLocator<IContentLoader>.Instance.FindAsync<Template>(PathOf(level));
        if (template is null || !place.IsAlive() || level != shownLevel)
            return;
        var before = levelObject;
        levelObject = template.Instantiate(place.Model);
        // In a house that has yet to grow, no place in the world tells where in it something stands.
        (levelObject.Transform.LocalPosition, levelObject.Transform.LocalRotation, levelObject.Transform.LocalScale) =
            (spot.LocalPosition, spot.LocalRotation, Vector3.Zero);
        place.AddRenderers(levelObject);
        place.Owner.Get<SpotlightMarker>()?.SetChildrenDirty();
        if (before.IsAlive())
        {
            HideLevelObject(before).Forget();
            SoundEffects.Play(SE_ID.TrophyFall);
            onChange();
        }
        await levelObject.Transform.ScaleTo(1f, AppearTime).Ease(Ease.OutBack).EndWith(place);
    }

    /// <summary>For a moment the old sign stands beside the new one.</summary>
    async Task HideLevelObject(SceneObject old)
    {
        await old.Transform.MoveTo(old.Transform.Position + old.Transform.Right * Aside, AppearTime).Ease(Ease.OutBack).EndWith(place);
        await Wait.Seconds(Together, place.DestroyToken);
        await old.Transform.ScaleTo(0f, AppearTime).Ease(Ease.InBack).EndWith(place);
        if (!old.IsAlive())
            return;
        place.RemoveRenderers(old);
        old.Destroy();
    }

    /// <summary>Somebody who waits there turns to the new sign, jumps for joy, and looks at the player again.</summary>
    /// <param name="mewkin">Whoever waits there.</param>
    /// <param name="setting">The pace.</param>
    /// <param name="isSeated">Only the head turns then.</param>
    public async Task PlayLevelupMewkinAnimation(MewkinBase mewkin, FacilityLevelupSetting setting, bool isSeated = false)
    {
        if (await ServiceLocator<IContentLoader>.Instance.FindAsync<Sequence>(Path_HappySequence) is not { } happySequence
            || !levelObject.IsAlive() || !IsWaiting())
            return;
        mewkin.Model.AimStart(new LookAtFeature.Data(levelObject.Transform), setting.durationMewkinLookToLevelupObject, aimOrder);
        try
        {
            await Face(levelObject.Transform.Position, setting.durationMewkinLookToLevelupObject);
            if (IsWaiting())
                await mewkin.PlaySequence(happySequence, token: mewkin.DestroyToken);
        }
        finally
        {
            if (mewkin.IsAlive())
                mewkin.Model.AimEnd(0f, aimOrder);
        }
        if (IsWaiting() && CameraManager.IsValid)
            await Face(CameraManager.I.Control.CachedTransform.Position, setting.durationMewkinLookToDefault);

        bool IsWaiting() => !mewkin.IsGone && mewkin is not PlayerMewkin { StateWork.IsWorking: true };

        async Task Face(Vector3 position, float duration)
        {
            if (!isSeated)
                mewkin.MoveControl.RotationToPosition(position, duration, null);
            await Wait.Seconds(duration, mewkin.DestroyToken);
        }
    }

    public Task Glow(FacilityLevelupSetting setting)
        => levelObject.OrNull() is { } lit
            ? RimGlow.Play(lit.FindAll<Engine.Rendering.MeshRenderer>(), setting.objectRimSetting, place.DestroyToken)
            : Task.CompletedTask;

    public void SetActive(bool isOn) => levelObject.OrNull()?.SetActive(isOn);
}
