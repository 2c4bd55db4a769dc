using Engine.Rendering;

namespace Mewkin2;

/// <summary>Scenery that goes with something wild: it takes its tints, and changes the area for good when that is gone.</summary>
public class UniqueWasteland : Component
{
    /// <summary>The number of its wasteland's model.</summary>
    public int removalWastelandId;
    public Transform? modelRoot;

    readonly Dictionary<Material, Color> defaultColors = [];

    /// <summary>It says itself when a new level may be celebrated.</summary>
    public virtual bool IsControlLevelup => false;

    /// <summary>Ends when the player has read what its removal has changed.</summary>
    public Task News { get; protected set; } = Task.CompletedTask;

    protected WastelandRemovalDirection? Direction => Get<WastelandRemovalDirection>();

    /// <summary>Once the area's wastelands are there. Without its own one it was removed long ago.</summary>
    public virtual void Init()
    {
        if (Array.Find(
            FieldManager.I.CurrentArea?.GetWastelands() ?? [],
            other => other is Wasteland { AssetPrefixId: var number } && number == removalWastelandId) is not Wasteland wasteland)
        {
            OnFinish(isBreak: false);
            return;
        }
        wasteland.SetUniqueWasteland(this);
        if (Direction is { } direction)
            (direction.onStart, direction.onFinish) = (OnBeginRemoval, OnFinish);
        foreach (var renderer in (modelRoot?.Owner ?? Owner).FindAll<Renderer>(inactive: true))
            if (renderer.Get<Engine.Particles.ParticleSystem>() is null)
                foreach (var material in renderer.Materials)
                    if (material?.Has(ShaderPropertyId._Color) == true)
                        defaultColors[material] = material.GetColor(ShaderPropertyId._Color);
    }

    /// <summary>Its removal begins.</summary>
    protected virtual void OnBeginRemoval() { }

    /// <param name="isBreak">The player has just removed it; otherwise it was gone before the player came.</param>
    protected virtual void OnFinish(bool isBreak) { }

    public void OnSetColor(Color color)
    {
        foreach (var (material, _) in defaultColors)
            material.Set(ShaderPropertyId._Color, color);
    }

    public void OnSetDefaultColor()
    {
        foreach (var (material, color) in defaultColors)
            material.Set(ShaderPropertyId._Color, color);
    }
}
