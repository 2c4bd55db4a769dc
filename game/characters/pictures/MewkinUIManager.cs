using Engine.Rendering;

namespace Mewkin2;

/// <summary>
/// Photographs live Mewkins for the images of screens. All images of one number share one picture: each Mewkin stands before the
/// camera where its image is on the display, so that an image only cuts its own piece out. One number is drawn at a time.
/// </summary>
[FrameOrder(ManagerOrder.Characters)]
public sealed class MewkinUIManager : Singleton<MewkinUIManager>
{
    public const int DefaultRenderTextureID = 0;

    /// <summary>Units of a screen's layout in one of the camera's world.</summary>
    public const float LayoutUnits = 100f;

    const int Samples = 4;

    /// <summary>In pixels: while images move, the part of the picture that is drawn grows in such steps.</summary>
    const int PartStep = 64;

    /// <summary>The display within the picture.</summary>
    static readonly Rect OnDisplay = new(0.25f, 0, 0.5f, 1);

    /// <summary>Who shows a Mewkin, and how it stood before.</summary>
    sealed class Loan
    {
        public readonly List<MewkinImageBase> Images = [];
        public MewkinSnapshot? Snapshot;
    }

    public Vector3 lookAtPosOffset = new(0, 0, -300);
    public Vector3 eachRenderTextureIdOffset;

    /// <summary>On narrower displays, the camera sees more above and below.</summary>
    public float defaultAspect = 9f / 16f;

    /// <summary>Half the height that it sees on a display of the usual shape.</summary>
    public float defaultSize = 1920 / 2 / LayoutUnits;

    readonly Dictionary<int, RenderTexture> textureDic = [];
    readonly Dictionary<int, List<MewkinImageBase>> mewkinIconsDic = [];
    readonly Dictionary<IMortal, Loan> mewkinImages = [];
    List<MewkinImageBase>? currentActiveMewkinImages;
    Vector3 cameraDefaultPos;

    public Camera Camera { get; private set; } = null!;

    /// <summary>The number that is drawn; the others keep their last picture.</summary>
    public int CurrentTargetTextureId { get; set; } = DefaultRenderTextureID;

    /// <summary>How far the Mewkins of one number stand above those of the number before.</summary>
    public Vector3 SnapMarginPos => new(0, 2f * Camera.OrthographicSize, 0);

    protected override void Init()
    {
        Camera = Owner.GetOrAdd<Camera>();
        Camera.Orthographic = true;
        Camera.LayerMask = 1 << LayerDefine.UI;
        Camera.Shadows = false;
        Camera.Clouds = false;
        Camera.Near = 0.1f;
        Camera.Far = 100f;
        // The edges of what stands on nothing turn light, like the paper behind it.
        (Camera.Clear, Camera.Background, Camera.Order) = (ClearRule.Color, Color.White.WithAlpha(0), -1);
        Camera.Enabled = false;
        cameraDefaultPos = Transform.LocalPosition;
        FitDisplay();
        Display.Resized += FitDisplay;
    }

    protected override void OnRelease() => Display.Resized -= FitDisplay;

    void FitDisplay()
    {
        var aspect = Display.Size.X / Math.Max(1f, Display.Size.Y);
        Camera.OrthographicSize = aspect < defaultAspect ? defaultSize * defaultAspect / aspect : defaultSize;
        Aim();
    }

    void Aim() => Transform.LocalPosition = cameraDefaultPos + SnapMarginPos * CurrentTargetTextureId;

    /// <summary>Twice as wide as the display, so that images may run in from the side.</summary>
    static void FitResolution(RenderTexture texture)
    {
        var size = RenderingUtility.GetWorldResolution();
        texture.Resize(2 * size.X, size.Y, Samples);
    }

    /// <summary>The picture of a number; also for others who need one for a while, and give it back.</summary>
    public RenderTexture GetRenderTexture(int id)
    {
        if (textureDic.TryGetValue(id, out var texture))
            return texture;
        texture = new RenderTexture(1, 1) { Name = $"live Mewkins {id}", IsFleeting = true };
        FitResolution(texture);
        return textureDic[id] = texture;
    }

    public void ReleaseRenderTexture(int id)
    {
        if (!textureDic.Remove(id, out var texture))
            return;
        if (Camera.Target == texture)
            SetTarget(null);
        texture.Destroy();
        if (id == CurrentTargetTextureId)
            RestoreDefaultRenderTexture();
    }

    public void RestoreDefaultRenderTexture() => ChangeActiveRenderTexture(DefaultRenderTextureID);

    public void ChangeActiveRenderTexture(int id)
    {
        CurrentTargetTextureId = id;
        SetTargetRenderTexture(id);
        IconUpdatePosition();
    }

    /// <summary>Does nothing for a number that isn't the current one.</summary>
    public void SetTargetRenderTexture(int id)
    {
        if (id != CurrentTargetTextureId)
            return;
        currentActiveMewkinImages = mewkinIconsDic.GetValueOrDefault(id);
        SetTarget(currentActiveMewkinImages is null ? null : GetRenderTexture(id));
        Aim();
    }

    /// <summary>Without a picture of its own, the camera would draw over the display.</summary>
    void SetTarget(RenderTexture? texture) => (Camera.Target, Camera.Enabled) = (texture, texture is not null);

    public void Add(MewkinImageBase image)
    {
        if (!mewkinIconsDic.TryGetValue(image.RenderTextureId, out var images))
            mewkinIconsDic.Add(image.RenderTextureId, images = []);
        images.Add(image);
        SetTargetRenderTexture(image.RenderTextureId);
    }

    public void Remove(MewkinImageBase image)
    {
        if (!mewkinIconsDic.TryGetValue(image.RenderTextureId, out var images) || !images.Remove(image) || images.Count > 0)
            return;
        mewkinIconsDic.Remove(image.RenderTextureId);
        ReleaseRenderTexture(image.RenderTextureId);
    }

    /// <summary>Borrows a Mewkin from the field. Several images may show it; it goes home when the last one has let go.</summary>
    public void Snap(MewkinBase? model, MewkinImageBase image)
    {
        if (model.IsAlive() && Lend(model, image) is { Images.Count: 1 } loan)
            loan.Snapshot = new MewkinSnapshot(model);
    }

    /// <summary>One that belongs to a screen has no other place to go back to.</summary>
    public void Snap(UIMewkinModel model, MewkinImageBase image) => Lend(model, image);

    /// <summary>Anything else that stands before the camera; whoever put it there takes it away again.</summary>
    public void Snap(SceneObject model, MewkinImageBase image) => Lend(model, image);

    /// <summary>None when the image has it already.</summary>
    Loan? Lend(IMortal model, MewkinImageBase image)
    {
        if (!mewkinImages.TryGetValue(model, out var loan))
            mewkinImages.Add(model, loan = new Loan());
        if (loan.Images.Contains(image))
            return null;
        loan.Images.Add(image);
        return loan;
    }

    public void Resume(MewkinBase? model, MewkinImageBase image)
    {
        if (model is not null)
            GiveBack(model, image);
    }

    public void Resume(UIMewkinModel model, MewkinImageBase image) => GiveBack(model, image);
    public void Resume(SceneObject model, MewkinImageBase image) => GiveBack(model, image);

    void GiveBack(IMortal model, MewkinImageBase image)
    {
        if (!mewkinImages.TryGetValue(model, out var loan) || !loan.Images.Remove(image) || loan.Images.Count > 0)
            return;
        mewkinImages.Remove(model);
        loan.Snapshot?.Resume(needResumePosition: true);
    }

    protected override void OnLateUpdate()
    {
        if (Camera.Target is { } texture)
            FitResolution(texture);
        IconUpdatePosition();
    }

    public void IconUpdatePosition()
    {
        if (currentActiveMewkinImages is null)
            return;
        var (min, max) = (Vector2.One, Vector2.Zero);
        foreach (var image in currentActiveMewkinImages)
        {
            if (!image.Owner.Active)
                continue;
            image.UpdatePosition();
            if (image.IsShown && image.Piece.Intersect(OnDisplay) is { IsEmpty: false } piece)
                (min, max) = (Vector2.Min(min, piece.Min), Vector2.Max(max, piece.Max));
        }
        Camera.Sleeping = min.X > max.X;
        if (Camera.Target is { } texture)
            texture.Seen = Camera.Sleeping ? null : PartOf(texture, min, max);
    }

    /// <summary>Whole steps, with a pixel around for smooth edges. It never shrinks while somebody looks at it.</summary>
    static Rect PartOf(RenderTexture texture, Vector2 min, Vector2 max)
    {
        var size = new Vector2(texture.Width, texture.Height);
        min = PartStep * Vector2.Truncate((min * size - Vector2.One) / PartStep);
        max = PartStep * (Vector2.Truncate((max * size + Vector2.One) / PartStep) + Vector2.One);
        return texture.Seen is { } seen
            ? Rect.FromMinMax(Vector2.Min(min, seen.Min), Vector2.Max(max, seen.Max))
            : Rect.FromMinMax(min, max);
    }

    public Vector3 DefaultMewkinLookAtPos(int id) => cameraDefaultPos + lookAtPosOffset + (SnapMarginPos + eachRenderTextureIdOffset) * id;
}
