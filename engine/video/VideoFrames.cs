using Engine.Rendering;

namespace Engine.Video;

/// <summary>Unpacks a video's frames in the background, one ahead of the one that shows.</summary>
sealed class VideoFrames : IDisposable
{
    readonly IVideoSource reader;
    readonly byte[] next;
    Task work = Task.CompletedTask;
    int nextFrame = -1, shown = -1;

    VideoFrames(IVideoSource reader)
    {
        this.reader = reader;
        next = new byte[reader.Width * reader.Height * 4];
        Picture = new Texture(reader.Width, reader.Height, new byte[next.Length]);
    }

    /// <summary>Unpacks the first frame too; for a background thread.</summary>
    public static VideoFrames Open(IVideoSource reader)
    {
        try
        {
            var frames = new VideoFrames(reader) { nextFrame = 0 };
            reader.Unpack(0, frames.next);
            reader.Sound?.Prepare();
            return frames;
        }
        catch
        {
            reader.Dispose();
            throw;
        }
    }

    public IVideoSource Reader => reader;
    public Texture Picture { get; }

    /// <summary>Brings the picture to that time as far as its frame is unpacked. True when it changed.</summary>
    public bool Show(float time)
    {
        if (!work.IsCompleted)
            return false;
        work.GetAwaiter().GetResult();
        var wanted = reader.FrameAt(time);
        // A frame that comes late still shows: better than none on a slow machine.
        var isDue = nextFrame != shown && (nextFrame == wanted || nextFrame < wanted && nextFrame > shown);
        if (isDue)
        {
            next.CopyTo(Picture.Pixels, 0);
            Picture.Changed();
            shown = nextFrame;
        }
        var following = wanted == shown ? (wanted + 1) % reader.FrameCount : wanted;
        if (nextFrame != following)
        {
            nextFrame = following;
            work = Task.Run(() => reader.Unpack(following, next));
        }
        return isDue;
    }

    /// <summary>Whoever still shows the picture may keep it.</summary>
    public void Dispose() => work.ContinueWith(static (_, reader) => ((IVideoSource)reader!).Dispose(), reader, TaskScheduler.Default);
}
