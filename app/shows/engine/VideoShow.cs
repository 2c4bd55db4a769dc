/*
 * A camera renders two Mewkins into a texture, which the upper frame shows live. A recorder copies
 * that texture before compositing and writes the copies to a temporary file with their times.
 * After three seconds it closes the file, stops itself and lets a player loop the film in the
 * lower frame. Copies arrive later than they are asked for, so their time is kept with them.
 */
using System.Numerics;
using Engine.Rendering;
using Engine.UI;
using Engine.Video;
using static App.Shows.Page;

namespace App.Shows;

/// <summary>A second camera films a Mewkin for some seconds; then the film runs below the live picture, again and again.</summary>
static class VideoShow
{
    const float Length = 3;

    [Show("video")]
    static void Build()
    {
        LocalContent.Mount();
        IslandShow.AddSun();
        Assets.Load<Template>("terrain/mdl_ter_0101").Instantiate().Transform.Position = new Vector3(-0.1f, -1.15f, -1f);
        MewkinShow.Play(MewkinShow.Add(0, default, 170), "Excited", 0);
        MewkinShow.Play(MewkinShow.Add(2, new Vector3(-0.9f, 0, 0.5f), 150), "Talk", 0.4f);
        var camera = IslandShow.AddCamera(new Vector3(0, 1.6f, -4), new Vector3(-0.3f, 0.6f, 0));
        // Has the same shape as the 770 × 660 picture in the frame, so nothing is stretched.
        camera.Target = new RenderTexture(560, 480);

        var canvas = SceneObject.Rect("Canvas").Add<Canvas>();
        Box<Image>("Sky", canvas.Transform, new Vector2(0.5f), default, new Vector2(3000)).Color = Color.Hex("#BFE8F5");
        Frame(canvas.Transform, 440, "いまの ようす").Source = camera.Target;
        var film = Frame(canvas.Transform, -440, "とっている ところ…");
        var recorder = canvas.Owner.Add<Recorder>();
        (recorder.Picture, recorder.Film) = (camera.Target, film);
    }

    static RawImage Frame(Transform canvas, float y, string text)
    {
        var card = Box<Image>(text, canvas, new Vector2(0.5f), new Vector2(0, y), new Vector2(960, 840));
        Dress(card, Skin("panel"));
        Write("Text", card.Transform, text, 40, Ink).Rect.OffsetMax = new Vector2(0, -700);
        var picture = Box<RawImage>("Picture", card.Transform, new Vector2(0.5f), new Vector2(0, 34), new Vector2(770, 660));
        var mask = Box<Mask>("Corners", card.Transform, new Vector2(0.5f), new Vector2(0, 34), new Vector2(770, 660));
        mask.CornerRadius = 32;
        // Moved under the mask to get round corners. The order card, mask, picture matters: the
        // recorder climbs two parents from the picture to find the card's text.
        picture.Transform.SetParent(mask.Transform);
        return picture;
    }

    sealed class Recorder : Component
    {
        /// <summary>
        /// The process id keeps two running shows from writing to the same file.
        /// </summary>
        readonly string path = Path.Combine(Path.GetTempPath(), $"mewkin-show-{Environment.ProcessId}.video");
        VideoWriter? writer;
        float time;

        public RenderTexture Picture = null!;
        public RawImage Film = null!;

        protected override void OnEnable() => MWExt_RenderingHookPoint.OnBeforeComposit += Take;
        protected override void OnDisable() => MWExt_RenderingHookPoint.OnBeforeComposit -= Take;

        void Take(CameraFrameBuffersStack frame)
        {
            // Taken before the clock moves on, so the film starts at 0. The copy comes back later,
            // when "time" may already be further.
            var at = time;
            time += Clock.Delta;
            frame.Device.ReadLater(Picture, picture => Write(picture, at));
        }

        void Write(Texture picture, float at)
        {
            // A picture may still come after the film, or after the show.
            if (!this.IsAlive() || !Enabled)
                return;
            // Made with the first picture, which tells the size.
            writer ??= new VideoWriter(path, picture.Width, picture.Height);
            writer.AddFrame(picture.Pixels, at);
            // The first picture at or after 3 seconds still goes in and sets the film's end. Then
            // the file is closed before the player opens it, and switching off ends the listening
            // and drops late copies.
            if (at < Length)
                return;
            writer.Finish(at);
            writer.Dispose();
            Enabled = false;
            Show();
        }

        void Show()
        {
            var player = Owner.Add<VideoPlayer>();
            (player.File, player.Loop, player.Target) = (path, true, new RenderTexture(Picture.Width, Picture.Height, depth: false));
            player.Play();
            Film.Source = player.Target;
            Film.Rect.Parent!.Parent!.Owner.FindByName("Text")!.Get<Label>()!.Text = "さっきの ビデオ";
        }

        /// <summary>
        /// Closes a film that was cut short before deleting it. Deleting a file that was never made
        /// does no harm.
        /// </summary>
        protected override void OnDestroy()
        {
            writer?.Dispose();
            File.Delete(path);
        }
    }
}
