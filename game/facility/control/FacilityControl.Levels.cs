using Engine.Rendering;

namespace Mewkin2;

// A trophy tells how far the house has come.
public partial class FacilityControl
{
    const string Path_FacilityLevelObject = "facility/facility_level_{0}", Name_Position_FacilityLevel = "FacilityLevelPos";
    const float AppearTime = 0.3f;

    Transform levelObjPos = null!;
    SceneObject? levelObject;

    protected virtual bool NeedLevelObject => true;

    /// <summary>Where the trophy stands.</summary>
    public SceneObject LevelObjectRoot => levelObjPos.Owner;

    void InitFacilityLevel()
    {
        levelObjPos = Owner.FindByName(Name_Position_FacilityLevel)?.Transform ?? CachedTransform;
        if (Data is { Level: > 0 } && levelObjPos != CachedTransform)
            ShowLevelObject().Forget();
    }

    async Task ShowLevelObject()
    {
        if (await LoadFacilityLevelObject(DestroyToken) is not { } trophy)
            return;
        levelObject = trophy;
        await trophy.Transform.ScaleTo(1f, AppearTime).EndWith(this);
    }

    /// <summary>Null where there is no trophy for the level: the house does without one.</summary>
    public async Task<SceneObject?> LoadFacilityLevelObject(CancellationToken token)
    {
        if (Data is not { Level: > 0 and var level } || !NeedLevelObject)
            return null;
        try
        {
            var template = await ServiceLocator<IContentLoader>.Instance.LoadAsync<Template>(string.Format(System.Globalization.CultureInfo.InvariantCulture, Path_FacilityLevelObject, level));
            token.ThrowIfCancellationRequested();
            var trophy = template.Instantiate(Model);
            (trophy.Transform.Position, trophy.Transform.Rotation, trophy.Transform.LocalScale) = (levelObjPos.Position, levelObjPos.Rotation, Vector3.Zero);
            AddRenderers(trophy);
            return trophy;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Faults.Warn($"there is no trophy for level {level}: {error.Message}");
            return null;
        }
    }

    protected override void OnShow(bool isImmediate) => levelObject.OrNull()?.SetActive(true);
    protected override void OnHide(bool isImmediate) => levelObject.OrNull()?.SetActive(false);
}
