using Engine.Rendering;

namespace App;

/// <summary>A Mewkin's face, as menus and title bars show it.</summary>
static class AppIcon
{
    public static Texture Read()
    {
        LocalContent.MountBuiltIn();
        return Assets.Load<Texture>(Constant.AppIconPath);
    }
}
