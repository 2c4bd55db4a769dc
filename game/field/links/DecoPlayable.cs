namespace Mewkin2;

/// <summary>Lets Mewkins play with a decoration. The folder of placement fills it.</summary>
public partial class DecoPlayable : Component
{
    public virtual void OnTap() { }
}
