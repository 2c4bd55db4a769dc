namespace Mewkin2;

/// <summary>Stands at the left of a banner for as long as it tells one thing.</summary>
public abstract class UIPopupBasicModelessLeftContentBase : Component
{
    /// <summary>What it is to show; each kind has its own.</summary>
    public class DefaultParam;

    public virtual void OnOpen(DefaultParam? param) { }
    public virtual void OnClose() { }
    public virtual void OnEscape() { }

    public void Open(DefaultParam? param) => OnOpen(param);

    public void Close()
    {
        OnClose();
        Escape();
    }

    public void Escape()
    {
        OnEscape();
        Owner.Destroy();
    }
}
