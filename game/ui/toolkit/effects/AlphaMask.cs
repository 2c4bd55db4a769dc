using Engine.UI;

/// <summary>The image on the same object cuts all that lies below it to its own shape, wherever it moves.</summary>
public sealed class AlphaMask : Component, IMeshModifier
{
    [Saved] bool isInverse;
    [Saved] bool showMaskGraphic = true;

    Image? image;
    Mask? mask;

    /// <summary>Keeps what lies outside of the shape.</summary>
    public bool IsInverse
    {
        get => isInverse;
        set
        {
            isInverse = value;
            Follow();
        }
    }

    /// <summary>The image is also seen itself.</summary>
    public bool ShowMaskGraphic
    {
        get => showMaskGraphic;
        set
        {
            showMaskGraphic = value;
            image?.MarkVertices();
        }
    }

    protected override void OnCreate()
    {
        image = Get<Image>();
        mask = Owner.GetOrAdd<Mask>();
        mask.Shape = MaskShape.Sprite;
        Follow();
    }

    protected override void OnEnable() => Follow();

    protected override void OnDisable()
    {
        if (mask.IsAlive())
            mask.Enabled = false;
    }

    protected override void OnLateUpdate() => Follow();

    /// <summary>Without a picture there is no shape to cut.</summary>
    void Follow()
    {
        if (!mask.IsAlive())
            return;
        (mask.Sprite, mask.Inverse, mask.IsSliced) = (image?.Sprite, isInverse, image is { Kind: ImageKind.Sliced });
        mask.Enabled = ActiveAndEnabled && mask.Sprite is not null;
    }

    void IMeshModifier.ModifyMesh(CanvasMesh mesh)
    {
        if (!showMaskGraphic)
            mesh.Clear();
    }
}
