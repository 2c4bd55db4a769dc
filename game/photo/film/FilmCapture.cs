using System.Buffers;
using System.Collections.Concurrent;
using Engine.Rendering;

namespace Vorneth.Codec;

/// <summary>Takes the pictures and the sound of a film while the game goes on. From its end on it takes nothing more.</summary>
sealed class FilmCapture : IDisposable
{
    /// <summary>A slow machine leaves pictures out rather than filling its memory.</summary>
    const int MostWaiting = 24;

    /// <summary>
    /// The brightness of each pixel, from the top row to the lowest, and below it the colours: a pair of bytes for each
    /// square of four pixels.
    /// </summary>
    static readonly Lazy<Material> Rgb2YuvShader = new(static () => new Material(new Shader("vorneth-codec/rgb2yuv", """
        uniform sampler2D _MainTex;
        uniform vec4 _Size = vec4(2.0);

        [picture]
        void main()
        {
            vec2 at = floor(gl_FragCoord.xy);
            bool isBrightness = at.y < _Size.y;
            vec2 place = isBrightness ? at + 0.5 : vec2(at.x - mod(at.x, 2.0) + 1.0, (at.y - _Size.y) * 2.0 + 1.0);
            vec3 color = texture(_MainTex, vec2(place.x / _Size.x, 1.0 - place.y / _Size.y)).rgb;
            float value = isBrightness ? dot(color, vec3(66.0, 129.0, 25.0)) + 16.0
                : mod(at.x, 2.0) < 0.5 ? dot(color, vec3(-38.0, -74.0, 112.0)) + 128.0
                : dot(color, vec3(112.0, -94.0, -18.0)) + 128.0;
            outColor = vec4(value / 255.0);
        }
        """, new DrawState(), RenderQueue.Overlay)));

    static readonly int SizeId = Shader.Id("_Size");

    readonly int fps;
    readonly Func<CameraFrameBuffersStack, RenderTexture> develop;
    readonly IProgress<TimeSpan>? progress;
    readonly TaskCompletionSource<(int Width, int Height)> size = new(TaskCreationOptions.RunContinuationsAsynchronously);
    readonly BlockingCollection<FilmPicture> pictures = new(MostWaiting);
    readonly CommandList conversion = new();
    readonly SoundTape sound = new();
    RenderTexture? converted;
    double began;
    int last = -1;

    public FilmCapture(int fps, Func<CameraFrameBuffersStack, RenderTexture> develop, IProgress<TimeSpan>? progress)
    {
        (this.fps, this.develop, this.progress) = (fps, develop, progress);
        MWExt_RenderingHookPoint.OnAfterComposit += Look;
    }

    /// <summary>Known with the first picture; fails when the film ends without any.</summary>
    public Task<(int Width, int Height)> Size => size.Task;

    /// <summary>As they come, until the end.</summary>
    public IEnumerable<FilmPicture> Pictures => pictures.GetConsumingEnumerable();

    void Look(CameraFrameBuffersStack frame)
    {
        if (last < 0)
            began = Clock.RealNow;
        // A quarter early counts as in time: frames don't come as regularly as the film wants them.
        var number = (int)((Clock.RealNow - began) * fps + 0.25);
        if (number == last)
            return;
        last = number;
        var picture = develop(frame);
        Convert(picture);
        frame.Device.ReadBytesLater(converted!, bytes => Add(number, bytes));
    }

    /// <summary>The first picture decides about the film's size; all others are fitted to it.</summary>
    void Convert(RenderTexture picture)
    {
        var material = Rgb2YuvShader.Value;
        if (converted is null)
        {
            var (width, height) = (picture.Width & ~1, picture.Height & ~1);
            converted = new RenderTexture(width, height * 3 / 2, PixelFormat.Mask, depth: false);
            conversion.SetTarget(converted);
            conversion.Fill(material);
        }
        material.MainTexture = picture;
        material.Set(SizeId, new Vector4(converted.Width, converted.Height * 2 / 3, 0, 0));
        conversion.Run();
    }

    void Add(int number, ReadOnlySpan<byte> bytes)
    {
        if (pictures.IsAddingCompleted)
            return;
        var copy = ArrayPool<byte>.Shared.Rent(bytes.Length);
        bytes.CopyTo(copy);
        if (!pictures.TryAdd(new FilmPicture(number, copy)))
            ArrayPool<byte>.Shared.Return(copy);
        size.TrySetResult((converted!.Width, converted.Height * 2 / 3));
        progress?.Report(TimeSpan.FromSeconds((double)number / fps));
    }

    public short[] TakeSound() => sound.Samples;

    public void End()
    {
        MWExt_RenderingHookPoint.OnAfterComposit -= Look;
        sound.Dispose();
        if (!pictures.IsAddingCompleted)
            pictures.CompleteAdding();
        size.TrySetException(new InvalidOperationException("the film ended before its first picture"));
    }

    public void Dispose()
    {
        End();
        converted?.Destroy();
    }
}
