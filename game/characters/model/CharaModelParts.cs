using Engine.Rendering;

namespace Mewkin2;

/// <summary>Extra pieces that a head brings along.</summary>
public class CharaModelParts : Component
{
    [field: Saved] public Transform[] childs { get; set; } = [];

    public Renderer[] Renderers { get; set; } = [];
    public bool IsPlaying { get; set; } = true;

    protected virtual void OnInit() { }

    protected sealed override void OnCreate()
    {
        foreach (var child in childs)
            child.SetParent(Transform);
        Renderers = [.. Owner.FindAll<Renderer>()];
        OnInit();
    }
}
