using Engine.Particles;
using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>One thing of a facility that makes something by itself: a plot, an animal, a fishing spot.</summary>
public abstract class FacilityProductionCellBase : Component
{
    /// <summary>A recipe that was dropped here.</summary>
    /// <param name="RecipeId">What is wished for.</param>
    /// <param name="Cell">Where.</param>
    /// <param name="IsNotEnoughSeedling">The player has no more of what it takes.</param>
    /// <param name="OnSuccess">Called when it has begun.</param>
    public sealed record ProductionRequestParam(int RecipeId, FacilityProductionCellBase Cell, bool IsNotEnoughSeedling, Action OnSuccess);

    /// <summary>Parts that no tint reaches.</summary>
    public List<Transform> ignoreChangeColorModelRoots = [];

    /// <summary>Each with its own colour.</summary>
    Dictionary<Material, Color> coats = [];

    /// <summary>In place of their own colours.</summary>
    Color? tint;

    float vanishAlpha = 1f;

    protected FacilityControl owner = null!;
    protected int recipeId = -1;
    protected long startTime = -1;

    /// <summary>From 1.</summary>
    public int GridNo { get; private set; }

    /// <summary>Of the ground that it stands on; empty where all share one.</summary>
    public string UserAreaPositionId { get; set; } = "";

    /// <summary>Its order is on the way to the server.</summary>
    public bool IsProductRequested { get; set; }

    /// <summary>The finger came down here: it is taken before others that are nearer.</summary>
    public bool IsCollectReserve { get; set; }

    public string UserCreationId { get; protected set; } = "";

    public FacilityControl FacilityOwner => owner;
    public int RecipeID => recipeId;
    public IUserFacilityCreation? Creation => UserCreationId == "" ? null : owner.Data?.GetCreation(UserCreationId);
    public bool IsCreationEnd => Creation is { IsCreationEnd: true };
    public bool IsCollecting => Creation is { IsCollecting: true };

    public abstract bool IsWaiting { get; }
    public abstract bool IsGrowth { get; }
    public abstract bool IsHervest { get; }

    /// <summary>How much higher than usual things float above it.</summary>
    public virtual float Height => 0f;

    /// <summary>From how far a finger reaches it, in pixels of a phone. One that lies on it always does.</summary>
    protected virtual float Reach => 100f;

    /// <summary>The same for what the finger carries.</summary>
    protected virtual float DropReach => Reach;

    public virtual bool CanRequestProduct => recipeId <= 0 && UserCreationId == "" && !IsProductRequested && IsWaiting;

    /// <summary>It can be used here at all.</summary>
    public virtual bool Accepts(Recipe recipe) => true;

    public virtual void Init(int gridNo, FacilityControl owner) => (GridNo, this.owner) = (gridNo, owner);

    /// <summary>The server's order belongs to it.</summary>
    public void Bind(IUserFacilityCreation creation)
    {
        UserCreationId = creation.UserFacilityCreationId;
        recipeId = creation.RecipeId;
        startTime = creation.CreationStartAt;
        IsProductRequested = false;
    }

    public virtual void ResetCreationData()
    {
        recipeId = -1;
        startTime = -1;
        UserCreationId = "";
        IsProductRequested = false;
    }

    /// <summary>Where it is on the screen now.</summary>
    public Vector2 ScreenPos => CameraManager.I.Main.OnScreen(Transform.Position);

    /// <summary>The middle of what stands there.</summary>
    public Vector2 ScreenMiddle => CameraManager.I.Main.OnScreen(Transform.Position + new Vector3(0, Height / 2f, 0));

    public bool IsReachedBy(Vector2 finger) => IsReachedBy(finger, Reach);

    /// <summary>What the finger carries is for it, too.</summary>
    public bool IsOfferedBy(Vector2 finger) => IsReachedBy(finger, DropReach);

    bool IsReachedBy(Vector2 finger, float reach)
        => Vector2.Distance(ScreenPos, finger) <= reach * Display.PhonePixel || IsUnder(finger);

    /// <summary>The finger lies on it, and not only near it.</summary>
    public virtual bool IsUnder(Vector2 finger)
        => ScreenMiddle is var middle && Vector2.Distance(middle, finger) < Vector2.Distance(middle, ScreenPos) * 2f;

    /// <summary>The one that a finger means.</summary>
    public static T? FindAt<T>(IEnumerable<T> cells, Vector2 finger) where T : FacilityProductionCellBase
        => cells.Where(cell => cell.Owner.Active && cell.IsReachedBy(finger)).MinBy(cell => Vector2.Distance(cell.ScreenPos, finger));

    /// <summary>After what it shows has changed.</summary>
    public void SetupRenderer()
    {
        // One that is tinted just now doesn't show its own colour.
        var known = coats;
        coats = [];
        foreach (var renderer in Owner.FindAll<Renderer>(inactive: true))
            if (renderer is not ParticleRenderer && renderer.Get<ParticleSystem>() is null
                && !ignoreChangeColorModelRoots.Exists(root => renderer.Transform.IsChildOf(root))
                && renderer.Material is { } material && material.Has(ShaderPropertyId._Color))
                coats[material] = known.TryGetValue(material, out var own) ? own : material.GetColor(ShaderPropertyId._Color);
        Paint();
    }

    public void SetColor(Color color)
    {
        tint = color;
        Paint();
    }

    public void SetDefaultColor()
    {
        tint = null;
        Paint();
    }

    public virtual void UpdateVanish(float value)
    {
        if (vanishAlpha == value)
            return;
        vanishAlpha = value;
        Paint();
    }

    void Paint()
    {
        foreach (var (material, own) in coats)
        {
            material.Set(ShaderPropertyId._Color, (tint ?? own) with { A = vanishAlpha });
            material.Switch("ENABLE_DITHER", vanishAlpha < 1f);
        }
    }

    public void SetEnableRenderer(bool isOn)
    {
        foreach (var renderer in Owner.FindAll<Renderer>(inactive: true))
            renderer.Enabled = isOn;
    }
}
