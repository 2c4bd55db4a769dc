using Engine.Rendering;

namespace Mewkin2;

/// <summary>
/// The surface of a water. What lies in it is drawn from above into two small pictures, for its shader to show beneath
/// the waves: all the time while the water comes into view, and now and then afterwards.
/// </summary>
public sealed class Water : Component
{
    /// <summary>Pixels along each side of the pictures.</summary>
    public enum POT { _2 = 2, _4 = 4, _8 = 8, _16 = 16, _32 = 32, _64 = 64, _128 = 128, _256 = 256, _512 = 512, _1024 = 1024, _2048 = 2048 }

    static class Names
    {
        public static readonly int CameraPosition = Shader.Id("_StaticImageInWater_CameraPosition");
        public static readonly int ViewProjMatrix = Shader.Id("_StaticImageInWater_ViewProjMatrix");
        public static readonly int InvViewProjMatrix = Shader.Id("_StaticImageInWater_InvViewProjMatrix");
        public static readonly int Color = Shader.Id("_StaticImageInWater_Color");
        public static readonly int Depth = Shader.Id("_StaticImageInWater_Depth");
    }

    const string CalmWater = "LQ_MWWATER";
    const float WarmUp = 1f;

    static readonly HashSet<Water> s_Waters = [];

    static Water() => World.Ended += s_Waters.Clear;

    /// <summary>All waters there are now, and the one that came or went.</summary>
    public static event Action<IReadOnlyCollection<Water>, Water>? OnActivatedWater, OnDeactivatedWater;

    /// <summary>The player's quality leaves the waves out.</summary>
    public static bool LowQuality
    {
        get;
        set
        {
            field = value;
            if (value)
                Keywords.Enable(CalmWater);
            else
                Keywords.Disable(CalmWater);
        }
    }

    public POT m_Resolution = POT._64;

    /// <summary>How many frames pass between two pictures once all is still.</summary>
    public int m_DrawInWaterFrame = 150;

    public List<SceneObject?> m_StaticObjectsInWater = [];

    RenderTexture? m_Color, m_Depth, m_ShownColor, m_ShownDepth;
    Renderer[] m_CachedRenderers = [];
    int m_TerrainBufferUpdateAt;

    /// <summary>How many warm-ups are going on.</summary>
    int m_Heat;

    MeshRenderer? surface;

    /// <summary>How often the pictures were drawn.</summary>
    public int Captures { get; private set; }

    protected override void OnCreate()
    {
        surface = Get<MeshRenderer>();
        if (surface is null)
            return;
        surface.Drawing += OnDrawing;
        surface.BecameVisible += OnBecameVisible;
    }

    protected override void OnEnable()
    {
        s_Waters.Add(this);
        OnActivatedWater?.Invoke(s_Waters, this);
        Heat();
    }

    protected override void OnDisable()
    {
        s_Waters.Remove(this);
        OnDeactivatedWater?.Invoke(s_Waters, this);
        Drop();
    }

    protected override void OnDestroy()
    {
        if (surface is null)
            return;
        surface.Drawing -= OnDrawing;
        surface.BecameVisible -= OnBecameVisible;
    }

    void OnBecameVisible() => Heat();

    /// <summary>For a second the pictures follow all that moves.</summary>
    async void Heat()
    {
        Revalidate();
        m_Heat++;
        try
        {
            await Wait.Seconds(WarmUp, DestroyToken);
            m_Heat--;
        }
        catch (OperationCanceledException)
        {
            // The water is gone.
        }
    }

    /// <summary>Looks again for what lies in the water.</summary>
    void Revalidate()
    {
        if (m_StaticObjectsInWater.Exists(thing => !thing.IsAlive()))
            Faults.Report($"static objects inwater conains NULL object. ({this})");
        m_CachedRenderers = [.. m_StaticObjectsInWater.Where(thing => thing.IsAlive()).SelectMany(thing => thing!.FindAll<Renderer>())];
        m_TerrainBufferUpdateAt = 0;
    }

    int PictureSize => (int)((int)m_Resolution * (GraphicsDevice.Current?.Way.WaterFineness ?? 1));

    void OnDrawing(Camera camera)
    {
        var size = PictureSize;
        var isKept = ValidateRT(size);
        if (m_CachedRenderers.Length == 0 || isKept && m_Heat == 0 && Clock.Frame - m_TerrainBufferUpdateAt < m_DrawInWaterFrame)
            return;
        var place = new Vector4(Transform.Position, 0f);
        WaterHelper.Render(
            m_CachedRenderers, Transform.LocalToWorld, surface!.Mesh!.Bounds, out var viewProj, out var invViewProj, m_Color!);
        Shader.Globals.Set(Names.CameraPosition, place);
        Shader.Globals.Set(Names.ViewProjMatrix, viewProj);
        Shader.Globals.Set(Names.InvViewProjMatrix, invViewProj);
        Shader.Globals.Set(Names.Color, ToBeRead(m_Color!, ref m_ShownColor));
        Shader.Globals.Set(Names.Depth, ToBeRead(m_Depth!, ref m_ShownDepth));
        surface.SharedMaterial?.Enable("IMAGE_IN_WATER");
        m_TerrainBufferUpdateAt = Clock.Frame;
        Captures++;
    }

    /// <summary>Whether the pictures can stay; otherwise there are new ones.</summary>
    bool ValidateRT(int size)
    {
        if (m_Color is { IsGone: false } && m_Depth is { IsGone: false } && m_Color.Width == size)
            return true;
        Drop();
        m_Depth = new RenderTexture(size, size, PixelFormat.Distance) { Name = $"inWater_{size}_16_Depth" };
        m_Color = new RenderTexture(size, size) { Name = $"inWater_{size}_0_ARGB32", Depths = m_Depth };
        return false;
    }

    /// <summary>The picture, or a copy of it where that is read sooner.</summary>
    static RenderTexture ToBeRead(RenderTexture drawn, ref RenderTexture? copy)
    {
        if (GraphicsDevice.Current is not { Way.CopiesToRead: true } device)
            return drawn;
        copy ??= new RenderTexture(drawn.Width, drawn.Height, drawn.Format, depth: false) { Name = drawn.Name + " to be read" };
        device.Copy(drawn, copy, drawn.Width, drawn.Height);
        return copy;
    }

    void Drop()
    {
        Drop(ref m_Color);
        Drop(ref m_Depth);
        Drop(ref m_ShownColor);
        Drop(ref m_ShownDepth);
    }

    static void Drop(ref RenderTexture? picture)
    {
        picture?.Destroy();
        picture = null;
    }
}
