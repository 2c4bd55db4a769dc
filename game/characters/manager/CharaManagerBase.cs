/*
 * Keeps the resources and face meshes that characters share. The derived manager runs
 * LoadResourceHolder first, then InitFace with meshes taken from the loaded template, and
 * destroying the component disposes the face meshes.
 */
using System.Collections;
using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Holds what all characters share.</summary>
public abstract class CharaManagerBase : Component
{
    /// <summary>None until it is loaded.</summary>
    public CharaResourceHolder? Resource { get; private set; }

    public CharaFaceMeshHolder? FaceHolder { get; private set; }

    public IEnumerator LoadResourceHolder()
    {
        // Once Resource is set, another run loads nothing.
        if (Resource is null)
            yield return TaskSteps.Run(async () => Resource = await RecordAssets.Load<CharaResourceHolder>(CharaResourceHolder.AssetPath));
    }

    protected void InitFace(Mesh eyeBaseMesh, Mesh mouthBaseMesh) => FaceHolder = new CharaFaceMeshHolder(eyeBaseMesh, mouthBaseMesh);

    protected override void OnDestroy() => FaceHolder?.Dispose();
}
