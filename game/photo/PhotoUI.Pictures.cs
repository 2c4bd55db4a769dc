using Engine.Rendering;
using Mewkin2.Net;
using Vorneth.Codec;

namespace Mewkin2;

// What the camera sees, without anything of the screen.
public sealed partial class PhotoUI
{
    const int JpegQuality = 95;

    static readonly TimeSpan LongestVideo = TimeSpan.FromMinutes(1);

    /// <summary>Takes what the next frame shows; the island flashes white.</summary>
    static async Task<PhotoCapture> TakePicture(WaterMark mark, CancellationToken token)
    {
        var arrived = new TaskCompletionSource<(RenderTexture Copy, Texture Pixels)>(TaskCreationOptions.RunContinuationsAsynchronously);
        MWExt_RenderingHookPoint.OnAfterComposit += Take;
        try
        {
            var (copy, pixels) = await arrived.Task.WaitAsync(token);
            var photograph = await Task.Run(() => ImageFile.EncodeJpeg(pixels, JpegQuality));
            return new PhotoCapture(
                MediaType.Photo, PhotoCapture.NameOf("mewkin_photo_{0:yyyy_MM_dd_HH_mm_ss}_{1}.jpg"), copy.Width, copy.Height,
                photograph) { Picture = copy };
        }
        finally
        {
            MWExt_RenderingHookPoint.OnAfterComposit -= Take;
        }

        void Take(CameraFrameBuffersStack frame)
        {
            MWExt_RenderingHookPoint.OnAfterComposit -= Take;
            try
            {
                var copy = new RenderTexture(frame.Display.Width, frame.Display.Height, depth: false);
                frame.Device.Copy(frame.Display, copy);
                mark.Draw(copy);
                frame.Device.Copy(Texture.White, frame.Display);
                frame.Device.ReadLater(
                    copy, pixels => arrived.TrySetResult((copy, pixels)),
                    () => arrived.TrySetException(new InvalidOperationException("the picture is lost")));
            }
            catch (Exception error)
            {
                arrived.TrySetException(error);
            }
        }
    }

    /// <summary>Films until somebody stops it, or a minute is over.</summary>
    static async Task<PhotoCapture> RecordVideo(
        WaterMark mark, IProgress<TimeSpan> recorded, IProgress<TimeSpan> encoded, CancellationToken stop)
    {
        var name = PhotoCapture.NameOf("mewkin_video_{0:yyyy_MM_dd_HH_mm_ss}_{1}.mp4");
        var file = PhotoCapture.PlaceFor(name);
        var copy = new RenderTexture(1, 1, depth: false);
        try
        {
            var (width, height) = await VornethEncoder.Record(
                file, LongestVideo, QualityManagerProbe.Fps, Develop, recorded, encoded, stop);
            var capture = new PhotoCapture(MediaType.Movie, name, width, height);
            // The film takes a while to open: its last moment is seen meanwhile.
            GraphicsDevice.Current?.Copy(copy, capture.Picture);
            return capture;
        }
        catch
        {
            AtomicFile.Delete(file);
            throw;
        }
        finally
        {
            copy.Destroy();
        }

        RenderTexture Develop(CameraFrameBuffersStack frame)
        {
            copy.Resize(frame.Display.Width, frame.Display.Height);
            frame.Device.Copy(frame.Display, copy);
            mark.Draw(copy);
            return copy;
        }
    }
}
