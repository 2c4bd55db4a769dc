namespace Mewkin2;

/// <summary>How much of the field lies out of focus, and from how far the camera looks.</summary>
public interface IPostEffectManager
{
    bool IsUpdate { get; set; }
    float DOFWeight { get; set; }

    /// <summary>From 0 at the nearest view to 1 at the farthest.</summary>
    float DistanceRate { get; set; }
}

/// <inheritdoc/>
public abstract class PostEffectManagerBase : IPostEffectManager
{
    public bool IsUpdate { get; set; }
    public virtual float DOFWeight { get; set; }
    public virtual float DistanceRate { get; set; }

    public void Init()
    {
        DOFWeight = 1;
        IsUpdate = true;
        OnInit();
    }

    protected virtual void OnInit() { }
}

/// <summary>The field's own.</summary>
public sealed class PostEffectManager : PostEffectManagerBase
{
    public override float DOFWeight
    {
        get => QualityManager.IsEnableDOF ? base.DOFWeight : 0;
        set => base.DOFWeight = value;
    }
}

/// <summary>For screens that show a Mewkin alone; sharp unless they say otherwise.</summary>
public sealed class CharaViewerPostEffectManager : PostEffectManagerBase
{
    public bool IsEnableDOF { get; set; }

    public override float DOFWeight
    {
        get => IsEnableDOF ? base.DOFWeight : 0;
        set => base.DOFWeight = value;
    }
}
