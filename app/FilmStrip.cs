using Engine.Rendering;

namespace App;

/// <summary>Pictures of a running show, side by side from the earliest to the last: one sees how a thing moves.</summary>
static class FilmStrip
{
    public static Texture Take(GameLoop loop, int frames, int moments)
    {
        var pictures = new Texture[Math.Max(moments, 1)];
        var passed = 0;
        for (var i = 0; i < pictures.Length; i++)
        {
            for (; passed < frames * (i + 1) / pictures.Length; passed++)
                loop.Frame(1f / 30f);
            pictures[i] = loop.Picture();
        }
        return pictures is [var only] ? only : Join(pictures);
    }

    static Texture Join(Texture[] pictures)
    {
        var (width, height) = (pictures[0].Width, pictures[0].Height);
        var strip = new Texture(width * pictures.Length, height, new byte[width * pictures.Length * height * 4]);
        for (var i = 0; i < pictures.Length; i++)
            for (var row = 0; row < height; row++)
                pictures[i].Pixels.AsSpan(row * width * 4, width * 4).CopyTo(strip.Pixels.AsSpan((row * pictures.Length + i) * width * 4));
        return strip;
    }
}
