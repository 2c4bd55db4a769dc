namespace Mewkin2;

/// <summary>Fits its object into the window, and again whenever that gets another size.</summary>
public abstract class FitsWindow : Component
{
    protected override void OnCreate()
    {
        Fit();
        Display.Resized += Fit;
    }

    protected override void OnDestroy() => Display.Resized -= Fit;

    protected abstract void Fit();
}
