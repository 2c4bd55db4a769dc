using System.Numerics;
using System.Runtime.CompilerServices;
using Engine.Rendering;
using Xunit;

namespace Engine.Tests.Rendering;

public sealed class CardPictureTests() : PictureTests(DrawingWay.Card);

public sealed class ProcessorPictureTests() : PictureTests(DrawingWay.Processor);

/// <summary>Draws small scenes and looks at the pixels, as players with a graphics card see them and as the others do.</summary>
public abstract class PictureTests : IDisposable
{
    const int Size = 64;

    readonly Window window;
    readonly FrameRenderer frames;
    readonly Camera camera;
    readonly Shader plain = new("plain", """
        instance vec4 _Color = vec4(1.0);
        [vertex]
        void vertex() { vec3 p, n; place(p, n); gl_Position = ViewProjection * vec4(p, 1.0); }
        [fragment]
        void main() { outColor = vec4(_Color.rgb * passBright, _Color.a); }
        """);

    protected PictureTests(DrawingWay way)
    {
        _ = new World();
        window = new Window("test", Size, Size, way);
        frames = new FrameRenderer(window.Graphics);
        camera = new SceneObject("camera").Add<Camera>();
        camera.Orthographic = true;
        camera.OrthographicSize = 1;
        camera.Clear = ClearRule.Color;
        camera.Background = Color.Black;
        camera.Transform.Position = new Vector3(0, 0, -10);
    }

    public void Dispose()
    {
        Effects.Base = new EffectValues();
        window.Dispose();
    }

    /// <summary>An upright square of two units, as seen by the camera.</summary>
    static Mesh Square()
    {
        var mesh = new Mesh { Positions = [new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0)], Triangles = [0, 1, 2, 2, 3, 0] };
        mesh.Changed();
        return mesh;
    }

    T Put<T>(Vector3 at, Color color) where T : Renderer
    {
        var renderer = new SceneObject("square").Add<T>();
        renderer.Transform.Position = at;
        renderer.SharedMaterial = new Material(plain) { Color = color };
        if (color.A < 1)
            (renderer.SharedMaterial.State, renderer.SharedMaterial.Queue) = (DrawState.Transparent, RenderQueue.Transparent);
        return renderer;
    }

    MeshRenderer Put(Vector3 at, Color color)
    {
        var renderer = Put<MeshRenderer>(at, color);
        renderer.Mesh = Square();
        return renderer;
    }

    Texture Draw()
    {
        frames.Draw();
        return window.Graphics.Read(frames.Display, frames.Display.Width, frames.Display.Height);
    }

    static string At(Texture picture, float x, float y)
    {
        var (column, row) = ((int)(x * picture.Width), (int)((1 - y) * picture.Height));
        return Convert.ToHexString(picture.Pixels, (row * picture.Width + column) * 4, 3);
    }

    [Fact]
    public void Near_hides_far_and_glass_lets_through()
    {
        Put(new Vector3(-1, 0, 0), new Color(1, 0, 0));
        Put(new Vector3(0, 0, 2), new Color(0, 0, 1));
        Put(new Vector3(0, 1, -1), new Color(1, 1, 1, 0.5f));
        var picture = Draw();
        Assert.Equal(["FF0000", "0000FF", "FF8080", "8080FF"], [
            At(picture, 0.25f, 0.25f), At(picture, 0.75f, 0.25f), At(picture, 0.25f, 0.75f), At(picture, 0.75f, 0.75f),
        ]);
    }

    [Fact]
    public void A_spotlight_leaves_what_is_marked_bright()
    {
        Put(new Vector3(-1, 0, 0), Color.White).Spotlit = true;
        Put(new Vector3(1, 0, 0), Color.White);
        var volume = new SceneObject("dusk").Add<EffectVolume>();
        (volume.Profile, volume.Weight) = (new EffectProfile { Darkness = 0.8f }, 0.75f);
        var picture = Draw();
        Assert.Equal(("FFFFFF", "666666"), (At(picture, 0.25f, 0.5f), At(picture, 0.75f, 0.5f)));
    }

    [Fact]
    public void Skin_follows_bones_found_by_name()
    {
        var skin = Put<SkinnedMeshRenderer>(default, Color.White);
        var square = Square();
        square.BoneNames = ["root", "hand"];
        square.BindPoses = [Matrix4x4.Identity, Matrix4x4.CreateTranslation(0, -1, 0)];
        square.Weights = [.. Enumerable.Repeat(new BoneWeights(1, 0, 0, 0, 1, 0, 0, 0), 4)];
        var skeleton = new SceneObject("skeleton").Transform;
        var hand = new SceneObject("hand", new SceneObject("root", skeleton).Transform).Transform;
        (skin.Mesh, skin.Skeleton, hand.LocalPosition) = (square, skeleton, new Vector3(0, 2, 0));
        var picture = Draw();
        Assert.Equal(("FFFFFF", "000000"), (At(picture, 0.5f, 0.75f), At(picture, 0.5f, 0.25f)));

        // Another skeleton with the same names takes over.
        hand.Owner.Name = "old";
        new SceneObject("hand", skeleton).Transform.LocalPosition = new Vector3(0, 0, 0);
        skin.Rebind();
        picture = Draw();
        Assert.Equal(("000000", "FFFFFF"), (At(picture, 0.5f, 0.75f), At(picture, 0.5f, 0.25f)));
    }

    [Fact]
    public void Skin_keeps_its_shape_far_from_the_worlds_middle()
    {
        var skin = Put<SkinnedMeshRenderer>(new Vector3(100, 0, 0), Color.White);
        var square = Square();
        (square.BoneNames, square.BindPoses) = (["root", "arm", "hand"], [.. Enumerable.Repeat(Matrix4x4.Identity, 3)]);
        // Rounded to the steps that the graphics card gets, these would be more than a whole.
        square.Weights = [.. Enumerable.Repeat(new BoneWeights(0, 1, 2, 0, 0.4f, 0.3f, 0.3f, 0), 4)];
        (skin.Mesh, skin.Skeleton, camera.Transform.Position) = (square, skin.Transform, new Vector3(100, 0, -10));
        var picture = Draw();
        Assert.Equal(("FFFFFF", "FFFFFF"), (At(picture, 0.05f, 0.5f), At(picture, 0.95f, 0.5f)));
    }

    [Fact]
    public void A_hundred_copies_of_a_material_need_one_call()
    {
        for (var i = 0; i < 100; i++)
            Put(new Vector3(0, 0, i * 0.01f), Color.White).Mesh = Shared;
        foreach (var renderer in World.Current.FindAll<MeshRenderer>())
            renderer.Material!.Color = new Color(0, renderer.Transform.Position.Z, 0);
        // Only from the second picture on does the camera rest.
        frames.Draw();
        frames.Draw();
        var few = window.Graphics.DrawCalls;
        Put(default, Color.White).Mesh = Shared;
        frames.Draw();
        Assert.Equal(few, window.Graphics.DrawCalls);

        // Nor does another mesh, where the driver can draw several at once.
        Put(default, Color.White);
        frames.Draw();
        Assert.Equal(window.Graphics.DrawsMany ? few : few + 1, window.Graphics.DrawCalls);
    }

    static readonly Mesh Shared = Square();

    [Fact]
    public void Meshes_keep_their_shape_while_others_come_change_and_go()
    {
        Put(new Vector3(-1, 1, 0), Color.White);
        var edited = Put(new Vector3(1, -1, 0), Color.White).Mesh!;
        Assert.Equal("000000", At(Draw(), 0.47f, 0.25f));
        for (var i = 0; i < 3; i++)
        {
            // Far more than the first buffers hold, and all of it goes again.
            var guest = Put(new Vector3(5, 5, 0), Color.White);
            guest.Transform.LocalScale = new Vector3(1.5f, 1.5f, 1);
            guest.Mesh!.Positions = [.. guest.Mesh.Positions, .. new Vector3[60_000]];
            guest.Mesh.Changed();
            guest.Transform.Position = new Vector3(1, 1, 0);
            Assert.Equal("FFFFFF", At(Draw(), 0.75f, 0.75f));
            guest.Mesh.Destroy();
            guest.Owner.DestroyNow();
            edited.Positions = [.. edited.Positions.Select(static at => at with { X = at.X - 0.2f })];
            edited.Changed();
            // What has left the graphics side between two scenes comes again.
            Assets.DropUnused();
            var picture = Draw();
            Assert.Equal(("FFFFFF", "000000", "FFFFFF"), (At(picture, 0.25f, 0.75f), At(picture, 0.75f, 0.75f), At(picture, 0.47f, 0.25f)));
        }
    }

    [Fact]
    public void A_mesh_that_lies_on_the_graphics_side_is_read_again_by_whoever_asks_for_its_vertices()
    {
        var (builder, bytes) = (new PackageBuilder("shapes"), new MemoryStream());
        builder.Add("square", Square());
        builder.Save(bytes);
        Mesh loaded;
        using (var package = Package.Open(bytes.ToArray(), "shapes"))
            loaded = package.Load<Mesh>("square")!;
        var once = Hold(loaded);
        Put(default, Color.White).Mesh = loaded;
        Assert.Equal("FFFFFF", At(Draw(), 0.5f, 0.5f));
        GC.Collect();
        Assert.False(once.IsAlive);
        Assert.Equal(Square().Triangles, loaded.Triangles);
        loaded.Positions = [.. loaded.Positions.Select(static at => at with { X = at.X - 1 })];
        loaded.Changed();
        var picture = Draw();
        Assert.Equal(("FFFFFF", "000000"), (At(picture, 0.25f, 0.5f), At(picture, 0.75f, 0.5f)));
        // Whoever loads the same package while it is still in memory would get the edited one.
        loaded.Destroy();

        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference Hold(Mesh mesh) => new(mesh.Positions);
    }

    /// <summary>A driver gets many of them in portions, and none twice.</summary>
    [Fact]
    public void Glass_looks_the_same_however_many_triangles_it_has()
    {
        Renderer[] panes = [.. Enumerable.Range(0, 4).Select(i => Put(new Vector3(0, 0, i), new Color(1, 1, 1, 0.3f)))];
        var few = Draw();
        foreach (var pane in panes.Cast<MeshRenderer>())
        {
            pane.Mesh!.Triangles = [.. pane.Mesh.Triangles, .. new ushort[40_000 * 3]];
            pane.Mesh.Changed();
        }
        var many = Draw();
        Assert.True(window.Graphics.Triangles > 100_000);
        Assert.Equal(few.Pixels, many.Pixels);
    }

    [Fact]
    public void A_command_list_draws_with_its_own_view()
    {
        var (picture, list) = (new RenderTexture(8, 8), new CommandList());
        list.SetTarget(picture);
        list.Clear(Color.Black);
        list.SetView(Matrix4x4.Identity, Projections.Orthographic(1, 1, -1, 1));
        list.Draw(Square(), Matrix4x4.CreateTranslation(1, 0, 0), new Material(plain));
        list.Run();
        var seen = window.Graphics.Read(picture, 8, 8);
        Assert.Equal(("000000", "FFFFFF"), (At(seen, 0.25f, 0.5f), At(seen, 0.75f, 0.5f)));
    }

    [Fact]
    public void Loaded_images_come_and_go_with_the_pictures_that_show_them()
    {
        var file = new MemoryStream();
        var builder = new PackageBuilder("coats");
        // Higher than what goes to the graphics side at once.
        builder.Add("coat", new Texture(2048, 256, [
            .. Enumerable.Range(0, 2048 * 256 * 4).Select(static i => (byte)(i % 4 == 3 || i < 2048 * 128 * 4 ? 255 : 0)),
        ]));
        builder.Save(file);
        using var package = Package.Open(file.ToArray(), "coats");
        var (image, seen) = (package.Load<Texture>("coat")!, new RenderTexture(8, 8));
        for (var time = 0; time < 2; time++)
        {
            window.Graphics.Copy(image, seen);
            var picture = window.Graphics.Read(seen, 8, 8);
            Assert.Equal(("FFFFFF", "000000"), (At(picture, 0.5f, 0.9f), At(picture, 0.5f, 0.1f)));
            LetPass(1);
            Assert.NotEqual(0u, image.Handle);
            LetImagesRest();
            Assert.Equal(0u, image.Handle);
        }
    }

    /// <summary>Whoever waits for it would otherwise wait in the first picture.</summary>
    [Fact]
    public void A_sleeping_camera_is_awake_once_all_that_it_shows_has_come_back()
    {
        var cloth = new Shader("cloth", """
            uniform sampler2D _MainTex;
            [vertex]
            void vertex() { vec3 p, n; place(p, n); gl_Position = ViewProjection * vec4(p, 1.0); }
            [fragment]
            void main() { outColor = texture(_MainTex, vec2(0.5)); }
            """);
        // The last is so large that it is unpacked beside the game.
        Texture[] images = [
            .. Enumerable.Range(0, 4).Select(static _ => new Texture(512, 512, new byte[512 * 512 * 4]).Packed()),
            new Texture(2048, 1024, [.. Enumerable.Repeat((byte)255, 2048 * 1024 * 4)]).Packed(),
        ];
        foreach (var (i, image) in images.Index())
            Put(new Vector3(0, 0, i), Color.White).SharedMaterial = new Material(cloth) { MainTexture = image };
        Draw();
        camera.Sleeping = true;
        window.Graphics.LetImagesRest();
        Draw();
        Assert.All(images, static image => Assert.Equal(0u, image.Handle));
        camera.IsWaking = true;
        SpinWait.SpinUntil(
            () =>
            {
                Draw();
                return !camera.IsWaking;
            },
            TimeSpan.FromSeconds(20));
        Assert.False(camera.IsWaking);
        Assert.All(images, static image => Assert.NotEqual(0u, image.Handle));
        var large = new RenderTexture(8, 8);
        window.Graphics.Copy(images[^1], large);
        Assert.Equal("FFFFFF", At(window.Graphics.Read(large, 8, 8), 0.5f, 0.5f));
    }

    /// <summary>Fine stripes flicker where only some of their pixels are looked at; from afar they are one colour.</summary>
    [Theory]
    [InlineData(64, 64, 8)]
    [InlineData(200, 90, 4)]
    [InlineData(1024, 1024, 1)]
    [InlineData(1, 70, 1)]
    public void An_image_looks_smooth_from_afar(int width, int height, int seenSize)
    {
        var stripes = new Texture(width, height, [
            .. Enumerable.Range(0, width * height * 4).Select(i => (byte)(i % 4 == 3 || i / 4 / width % 2 == 0 ? 255 : i % 4 * 100)),
        ]) { Mipmaps = true };
        var (picture, list) = (new RenderTexture(seenSize, seenSize), new CommandList());
        for (var time = 0; time < 2; time++)
        {
            list.Reset();
            list.SetTarget(picture);
            list.Fill(new Material("Stretch") { MainTexture = stripes });
            list.Run();
            var seen = window.Graphics.Read(picture, seenSize, seenSize);
            for (var i = 0; i < seen.Pixels.Length; i++)
                Assert.InRange(seen.Pixels[i], Mean(i % 4) - 8, Mean(i % 4) + 8);
            // Others come to where it was.
            stripes.Changed();
        }

        static int Mean(int part) => part == 3 ? 255 : (255 + part * 100) / 2;
    }

    /// <summary>Frames go by in which nothing is drawn.</summary>
    void LetImagesRest() => LetPass((int)window.Graphics.Way.ImagesRest + 3);

    void LetPass(int seconds)
    {
        for (var i = 0; i < seconds * 30; i++)
        {
            World.Current.Step(1f / 30f);
            window.Graphics.BeginFrame();
        }
    }

    [Fact]
    public void Pixels_arrive_later_without_a_wait()
    {
        Put(default, new Color(0, 1, 0));
        frames.Draw();
        Texture? arrived = null;
        window.Graphics.ReadLater(frames.Display, t => arrived = t);
        Assert.Null(arrived);
        for (var i = 0; i < 1000 && arrived is null; i++)
        {
            frames.Draw();
            window.Present();
        }
        Assert.Equal("00FF00", At(arrived!, 0.5f, 0.5f));
    }

    [Fact]
    public void A_hook_takes_the_worlds_picture_and_puts_another_in_its_place()
    {
        Put(default, new Color(0, 1, 0));
        Texture? taken = null;
        MWExt_RenderingHookPoint.OnBeforeComposit += Take;
        var picture = Draw();
        MWExt_RenderingHookPoint.OnBeforeComposit -= Take;
        Assert.Equal("FFFFFF", At(picture, 0.5f, 0.5f));
        for (var i = 0; i < 1000 && taken is null; i++)
            picture = Draw();
        Assert.Equal(("00FF00", "00FF00"), (At(taken!, 0.5f, 0.5f), At(picture, 0.5f, 0.5f)));

        void Take(CameraFrameBuffersStack frame)
        {
            frame.Device.ReadLater(frame.World!, t => taken = t);
            frame.Device.Copy(Texture.White, frame.World!);
        }
    }

    [Fact]
    public void The_sun_casts_shadows_that_a_hook_may_change_for_one_picture()
    {
        PutBeforeWall();
        var shaded = At(Draw(), 0.5f, 0.5f);
        CameraDataOverride.OnApply += Lift;
        var lit = At(Draw(), 0.5f, 0.5f);
        CameraDataOverride.OnApply -= Lift;
        Assert.Equal(shaded, At(Draw(), 0.5f, 0.5f));
        Assert.True(Red(lit) > Red(shaded) + 30, $"{lit} in the sun, {shaded} in the shadow");

        static void Lift(CameraFrame frame) => frame.Shadows.On = false;
    }

    public static TheoryData<string, Action<MeshRenderer>> Changes => new()
    {
        { "moves", static thing => thing.Transform.LocalPosition += Vector3.UnitY * 0.7f },
        { "is switched off", static thing => thing.Enabled = false },
        { "casts none", static thing => thing.CastsShadow = false },
        { "is reshaped", static thing => { Array.Clear(thing.Mesh!.Positions); thing.Mesh.Changed(); } },
        { "is shone on from elsewhere", static _ => Light.Main!.Transform.Rotation = Quaternion.Identity },
    };

    [Theory]
    [MemberData(nameof(Changes), DisableDiscoveryEnumeration = true)]
    public void The_shadow_of_what_has_long_stood_still_follows_at_once(string what, Action<MeshRenderer> change)
    {
        var thing = PutBeforeWall();
        var shaded = At(Draw(), 0.5f, 0.5f);
        for (var i = 0; i < 30; i++)
            Assert.InRange(Red(At(Draw(), 0.5f, 0.5f)) - Red(shaded), -3, 3);
        change(thing);
        Assert.True(Red(At(Draw(), 0.5f, 0.5f)) > Red(shaded) + 30, $"it {what}, and its shadow stays");
    }

    static int Red(string color) => Convert.ToInt32(color[..2], 16);

    /// <summary>Its shadow falls on the middle, beside where it is seen itself.</summary>
    MeshRenderer PutBeforeWall()
    {
        var sun = new SceneObject("sun").Add<Light>();
        // The map has few pixels for all that lies within the distance.
        (sun.Transform.Rotation, sun.Shadows.Distance) = (Angles.LookAlong(new Vector3(1, 0, 2)), 12);
        var wall = Put(default, Color.White);
        (wall.Mesh!.Normals, wall.SharedMaterial) = ([.. Enumerable.Repeat(-Vector3.UnitZ, 4)], new Material("Toon"));
        wall.Mesh.Changed();
        var thing = Put(new Vector3(-0.6f, 0, -1.2f), Color.White);
        (thing.Transform.LocalScale, thing.Transform.LocalEuler) = (new Vector3(0.3f), new Vector3(0, 180, 0));
        return thing;
    }

    [Fact]
    public void What_lies_beyond_the_shadows_distance_is_in_the_sun()
    {
        var sun = new SceneObject("sun").Add<Light>();
        var wall = Put(new Vector3(0, 0, 50), Color.White);
        (wall.Mesh!.Normals, wall.SharedMaterial) = ([.. Enumerable.Repeat(-Vector3.UnitZ, 4)], new Material("Toon"));
        wall.Mesh.Changed();
        var far = At(Draw(), 0.5f, 0.5f);
        sun.Shadows.On = false;
        Assert.Equal(At(Draw(), 0.5f, 0.5f), far);
    }

    [Fact]
    public void The_last_picture_can_be_shown_while_the_next_is_under_way()
    {
        var square = Put(default, Color.White);
        frames.Draw();
        square.SharedMaterial!.Color = new Color(0, 1, 0);
        var shown = new List<string>();
        frames.Draw(Show);
        Show();
        Assert.Equal(["FFFFFF", "00FF00"], shown);

        void Show() => shown.Add(At(window.Graphics.Read(frames.Display, Size, Size), 0.5f, 0.5f));
    }

    [Fact]
    public void More_samples_soften_edges_for_whoever_reads_the_picture()
    {
        var (picture, copy) = (new RenderTexture(1, 1), new RenderTexture(Size, Size));
        picture.Resize(Size, Size, samples: 4);
        camera.Target = picture;
        var square = Put(default, Color.White).Transform;
        (square.LocalScale, square.LocalEuler) = (new Vector3(0.5f), new Vector3(0, 0, 30));
        foreach (var color in new[] { Color.White, new Color(0, 1, 0) })
        {
            square.Get<MeshRenderer>()!.SharedMaterial!.Color = color;
            frames.Draw();
            // Its samples go meanwhile, and have to come again for the next colour.
            LetImagesRest();
            window.Graphics.Copy(picture, copy, Size, Size);
            foreach (var seen in new[] { window.Graphics.Read(picture, Size, Size), window.Graphics.Read(copy, Size, Size) })
            {
                Assert.Equal(color == Color.White ? "FFFFFF" : "00FF00", At(seen, 0.5f, 0.5f));
                Assert.Contains(seen.Pixels, static value => value is > 40 and < 215);
            }
        }
    }

    [Fact]
    public void Samples_are_taken_only_where_somebody_looks()
    {
        var picture = new RenderTexture(1, 1);
        picture.Resize(Size, Size, samples: 4);
        camera.Target = picture;
        var wall = Put(new Vector3(0, 0, 1), Color.White);
        frames.Draw();
        Assert.Equal("FFFFFF", At(window.Graphics.Read(picture, Size, Size), 0.5f, 0.5f));

        wall.SharedMaterial!.Color = new Color(0, 1, 0);
        Put(new Vector3(0.5f, 0.25f, 0), new Color(1, 0, 0)).Transform.LocalScale = new Vector3(0.1f);
        picture.Seen = new Rect(Size / 2, Size / 2, Size / 2, Size / 4);
        frames.Draw();
        var seen = window.Graphics.Read(picture, Size, Size);
        Assert.Equal(["FF0000", "00FF00", "00FF00"], [At(seen, 0.75f, 0.625f), At(seen, 0.51f, 0.51f), At(seen, 0.98f, 0.74f)]);
        Assert.Equal(["FFFFFF", "FFFFFF"], [At(seen, 0.48f, 0.6f), At(seen, 0.75f, 0.77f)]);
    }

    [Fact]
    public void A_line_thinner_than_a_pixel_stays_whole_in_a_coarse_picture()
    {
        var line = Put(default, Color.White).Transform;
        (line.LocalScale, line.LocalEuler) = (new Vector3(2, 0.6f / Size, 1), new Vector3(0, 0, 8));
        for (var i = 0; i < 16; i++)
            Draw();
        var picture = Draw();
        for (var column = 4; column < Size - 4; column++)
        {
            var brightest = Enumerable.Range(0, Size).Max(row => picture.Pixels[(row * Size + column) * 4]);
            Assert.True(brightest > 25, $"a gap at {column}: {brightest}");
        }
    }

    [Fact]
    public void What_moves_in_a_coarse_picture_leaves_nothing_behind()
    {
        var runner = Put(default, Color.White).Transform;
        runner.LocalScale = new Vector3(0.1f);
        for (var i = 0; i < 30; i++)
        {
            // It stands for a while, then it runs.
            runner.LocalPosition = new Vector3(Math.Max(0, i - 12) * 0.04f - 0.7f, 0, 0);
            var picture = Draw();
            var center = (runner.LocalPosition.X + 1) / 2 * Size;
            for (var column = 0; column < Size; column++)
                if (Math.Abs(column + 0.5f - center) > 0.05f * Size + 2)
                    Assert.True(picture.Pixels[(Size / 2 * Size + column) * 4] < 5, $"a trace at {column} in picture {i}");
        }
    }

    [Fact]
    public void A_faulty_material_is_reported_once_and_the_rest_is_drawn()
    {
        var lacking = new Shader("lacking", """
            uniform mat4 _Turn;
            [vertex]
            void vertex() { gl_Position = _Turn * vec4(inPosition, 1.0); passBright = 1.0; }
            [fragment]
            void main() { outColor = vec4(1.0); }
            """);
        Put(new Vector3(0, 0, -1), Color.White).SharedMaterial = new Material(
            new Shader("torn", "[vertex] void vertex() { oops; } [fragment] void main() { }"));
        Put(new Vector3(0, 0, -2), Color.White).SharedMaterial = new Material(lacking);
        Put(default, new Color(0, 1, 0));
        using var reports = new Hearing();
        Draw();
        var picture = Draw();
        Assert.Equal("00FF00", At(picture, 0.5f, 0.5f));
        Assert.Equal(2, reports.Count);
        Assert.Contains(reports, r => r.Contains("'torn' does not compile"));
        Assert.Contains(reports, r => r.Contains("lacks the matrix _Turn"));
    }
}
