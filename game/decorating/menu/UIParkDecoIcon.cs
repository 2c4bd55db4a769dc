using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The picture of a decoration, and nothing else.</summary>
public sealed class UIParkDecoIcon : Component
{
    public UIThumbnailBase decoIcon = null!;

    public void Setup(Deco deco) => decoIcon.SetIcon(deco);
}
