using Engine.Rendering;

namespace Mewkin2;

/// <summary>Changes a material of its own, that of the first renderer on it or below it.</summary>
public abstract class PlayableMaterial : PlayableEase
{
    protected Material? Material { get; private set; }

    protected override void OnCreate() => Material = Owner.Find<Renderer>(inactive: true)?.Material;
    protected override void OnDestroy() => Material.OrNull()?.Destroy();
}

/// <summary>Comes out of nothing and goes back there: a glow, a reflection.</summary>
public sealed class PlayableMaterialFade : PlayableMaterial
{
    protected override float Rate
    {
        get => Material.OrNull()?.Color.A ?? 0f;
        set
        {
            if (Material.IsAlive())
                Material.Color = Material.Color with { A = value };
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Rate = 0f;
    }
}

/// <summary>A belt, or running water.</summary>
public sealed class PlayableMaterialUVScroll : PlayableMaterial
{
    static readonly int Area = Shader.Id("_MainTex_ST");

    /// <summary>In widths and heights of the texture per second.</summary>
    public Vector2 uvSpeed;

    Vector2 current;
    float applyRate;
    bool isStopping;

    protected override float Rate
    {
        get => applyRate;
        set
        {
            applyRate = value;
            // Nobody ticks a prop whose house is at rest, but the belt still has to run down.
            if (isStopping)
                OnExecute();
        }
    }

    public override void OnRun()
    {
        isStopping = false;
        if (Material.IsAlive() && Material.GetVector(Area) is var area)
            current = new Vector2(area.Z, area.W);
        base.OnRun();
    }

    public override void OnStop()
    {
        isStopping = true;
        base.OnStop();
    }

    public override void OnExecute()
    {
        current += uvSpeed * applyRate * Time.deltaTime;
        Apply();
    }

    public void SetUvSpeed(float x, float y) => uvSpeed = new Vector2(x, y);
    public void ResetUvScroll() => SetUvScroll(0f, 0f);

    public void SetUvScroll(float x, float y)
    {
        Hold();
        current = new Vector2(x, y);
        Apply();
    }

    /// <summary>How often the texture repeats is its own affair.</summary>
    void Apply()
    {
        if (Material.IsAlive() && Material.GetVector(Area) is var area)
            Material.Set(Area, new Vector4(area.X, area.Y, current.X, current.Y));
    }
}
