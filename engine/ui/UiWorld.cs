namespace Engine.UI;

/// <summary>What the interface of one world shares: its canvases, its marked layouts, its pointers.</summary>
sealed class UiWorld
{
    static UiWorld current = new(World.Current);

    readonly World world;

    static UiWorld() => Rendering.MWExt_RenderingHookPoint.Painters.Add(new InterfacePainter());

    UiWorld(World world) => this.world = world;

    public static UiWorld Current => current.world == World.Current ? current : current = new UiWorld(World.Current);

    public readonly List<RectTransform> DirtyLayouts = [];
    public readonly List<LayoutGroup> LayoutGroups = [];
    public RectTransform? ArrangedRoot;
    public int Arranging;

    public readonly List<Canvas> Canvases = [];
    public bool CanvasesUnsorted;
    public readonly List<Mask> Masks = [];

    public readonly Pointers Pointers = new();
    public IFocus? Focused;

    (int, int) pages;

    /// <summary>In the order of drawing; of equals, the one that came later is drawn later.</summary>
    public List<Canvas> SortedCanvases()
    {
        if (CanvasesUnsorted)
        {
            // Few and mostly in order already: moving each to its place keeps equals as they are.
            for (var i = 1; i < Canvases.Count; i++)
            {
                var canvas = Canvases[i];
                var at = i;
                for (; at > 0
                    && (Canvases[at - 1].CameraOrder, Canvases[at - 1].Order).CompareTo((canvas.CameraOrder, canvas.Order)) > 0; at--)
                    Canvases[at] = Canvases[at - 1];
                Canvases[at] = canvas;
            }
        }
        CanvasesUnsorted = false;
        return Canvases;
    }

    /// <summary>Places and draws up everything, once a frame, after the game has had its say.</summary>
    public void Prepare()
    {
        var stale = false;
        // Who hears of a new size may open or close a canvas.
        for (var i = 0; i < Canvases.Count; i++)
        {
            Canvases[i].NoticeCamera();
            stale |= Canvases[i].Fit();
        }
        Layout.RunPending();
        Update(stale || pages != PagesNow);
        // Pages that ran full in this very pass took earlier pictures with them.
        if (pages != PagesNow)
            Update(true);
    }

    static (int, int) PagesNow => (Text.GlyphPages.Generation, SpriteAtlas.Generation);

    void Update(bool pagesStale)
    {
        pages = PagesNow;
        for (var i = 0; i < Canvases.Count; i++)
            Canvases[i].Content.Update(pagesStale);
    }
}
