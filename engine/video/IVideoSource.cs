using Engine.Sound;

namespace Engine.Video;

/// <summary>Where a player takes a video from; used by one thread at a time.</summary>
interface IVideoSource : IDisposable
{
    int Width { get; }
    int Height { get; }

    /// <summary>In seconds.</summary>
    float Length { get; }

    SoundClip? Sound { get; }
    int FrameCount { get; }

    /// <summary>The number of the frame that shows at that time.</summary>
    int FrameAt(float time);

    /// <summary>Four bytes a pixel, the first row on top.</summary>
    void Unpack(int frame, byte[] pixels);

    /// <summary>A file of the engine's own kind, or any other that the film tool knows.</summary>
    static IVideoSource Open(string path) => VideoReader.IsOwn(path) || !FilmTool.IsThere ? new VideoReader(path) : new FilmReader(path);
}
