namespace Mewkin2;

/// <summary>Pieces that spin, like the propeller of a cap.</summary>
public sealed class CharaRotationModelParts : CharaModelParts
{
    /// <summary>Degrees a second about the own axes.</summary>
    [field: Saved] public Vector3 rotationSpeed { get; set; }

    protected override void OnUpdate()
    {
        if (!IsPlaying)
            return;
        foreach (var child in childs)
            child.LocalEuler += rotationSpeed * Time.deltaTime;
    }
}
