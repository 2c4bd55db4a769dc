using Engine.Rendering;
using Xunit;

namespace Engine.Tests.Rendering;

public sealed class DeletedImageTests
{
    const int Count = 24, Side = 1024, Megabyte = 1 << 20;

    /// <summary>A driver that lets the processor draw has them in the game's memory, and pictures in its queue refer to them.</summary>
    [Fact]
    public void DeletedImagesAreGoneWithTheNextPicture()
    {
        _ = new World();
        using var window = new Window("test", 64, 64);
        var graphics = window.Graphics;
        Assert.SkipUnless(graphics.IsSoftware && OperatingSystem.IsLinux(), "The images lie on the card.");
        var (large, small, pixels) = (new RenderTexture(2 * Side, 2 * Side), new RenderTexture(64, 64), new byte[Side * Side * 4]);
        // What the first time brings besides the images stays, and other tests have left something too.
        Delete(Show());
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        var before = Memory();
        var images = Show();
        Assert.InRange(Memory() - before, Count * 3, Count * 5);
        Delete(images);
        Assert.InRange(Memory() - before, -Count, Count);

        void Delete(Texture[] images)
        {
            Array.ForEach(images, static image => image.Destroy());
            graphics.BeginFrame();
        }

        Texture[] Show()
        {
            Texture[] images = [.. Enumerable.Range(0, Count).Select(_ => new Texture(Side, Side, pixels))];
            foreach (var image in images)
                graphics.Copy(image, small);
            // On a busy machine these would wait too, and no picture of the game is made of so many parts.
            graphics.Gl.Finish();
            // A large picture holds up those after it.
            for (var i = 0; i < 4; i++)
                graphics.Copy(images[0], large);
            foreach (var image in images)
            {
                graphics.Copy(image, small);
                graphics.HandOver();
            }
            return images;
        }

        // Not the program's own code: the system takes that out of memory, and back, as it likes.
        long Memory()
        {
            graphics.Gl.Finish();
            SystemMemory.ReturnGaps();
            return long.Parse(File.ReadLines("/proc/self/status").First(static line => line.StartsWith("RssAnon")).Split(default(char[]), StringSplitOptions.RemoveEmptyEntries)[1]) / (Megabyte >> 10);
        }
    }
}
