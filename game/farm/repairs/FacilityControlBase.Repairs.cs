namespace Mewkin2;

// Places that lay there broken.
public abstract partial class FacilityControlBase
{
    /// <summary>It has just been mended.</summary>
    protected void StandUp()
    {
        Owner.SetActive(true);
        Show(isImmediate: true);
        Init();
        Build();
        SetUpRendering();
        SetUpPhysics();
        PlayBuildAnimation(null);
    }
}
