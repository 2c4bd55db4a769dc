using System.Globalization;

namespace Mewkin2;

/// <summary>A sign in front of a place tells how far it has come. Places without room for one have none.</summary>
public sealed class LevelObject(FacilityControlBase place)
{
    /// <summary>Where the sign stands.</summary>
    public const string Place = "FacilityLevelPos";
    const float AppearTime = 0.35f;

    SceneObject? sign;
    int shownLevel;

    public static string PathOf(int level) => string.Create(CultureInfo.InvariantCulture, $"facility/facility_level_{level}");

    /// <summary>It pops up; one that can't be had is left out.</summary>
    /// <param name="level">Below 1, there is nothing to tell.</param>
    /// <param name="onChange">Called when it takes the place of another one.</param>
    public async Task Show(int level, Action onChange)
    {
        if (level < 1 || level == shownLevel || place.Owner.FindByName(Place) is not { Transform: var spot })
            return;
        shownLevel = level;
        var template = await ServiceLocator<IContentLoader>.Instance.FindAsync<Template>(PathOf(level));
        if (template is null || !place.IsAlive() || level != shownLevel)
            return;
        var before = sign;
        sign = template.Instantiate(place.Model);
        (sign.Transform.Position, sign.Transform.Rotation, sign.Transform.LocalScale) = (spot.Position, spot.Rotation, Vector3.Zero);
        place.AddRenderers(sign);
        if (before.IsAlive())
        {
            place.RemoveRenderers(before);
            before.Destroy();
            onChange();
        }
        await sign.Transform.ScaleTo(1f, AppearTime).Ease(Ease.OutBack).EndWith(place);
    }

    public Task Glow(FacilityLevelupSetting setting)
        => sign.OrNull() is { } lit ? RimGlow.Play(lit.FindAll<Engine.Rendering.MeshRenderer>(), setting.objectRimSetting, place.DestroyToken) : Task.CompletedTask;

    public void SetActive(bool isOn) => sign.OrNull()?.SetActive(isOn);
}
