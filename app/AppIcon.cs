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

    public static void Save(string path)
    {
        var picture = ImageFile.EncodePng(Read());
        using var file = new BinaryWriter(File.Create(path));
        if (Path.GetExtension(path) == ".ico")
        {
            // Windows wants to know first that there is one picture, in full colours, and where it begins.
            file.Write([0, 0, 1, 0, 1, 0, 0, 0, 0, 0, 1, 0, 32, 0]);
            file.Write(picture.Length);
            file.Write(22);
        }
        file.Write(picture);
    }
}
