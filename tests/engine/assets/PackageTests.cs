/*
 * Packs assets with PackageBuilder, reads them back with Package and checks what is kept, shared,
 * released or refused. A test builds objects, turns its builder into bytes with Saved, reads them
 * with Open and compares the loaded objects with its own. Open notes its packages in a list that
 * Dispose unloads together with their assets, even when an assertion failed. Fish, Shark, Tank and
 * Skin are the sample data, whose references form circles, cross packages or point into a scene
 * tree.
 */
using System.Numerics;
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Rendering;
using Xunit;

namespace Engine.Tests;

public sealed class PackageTests : IDisposable
{
    readonly World world = new();
    /// <summary>
    /// xUnit makes a new instance for each test, so the list starts empty and open[0] is the first
    /// package of the running test.
    /// </summary>
    readonly List<Package> open = [];

    public void Dispose() => open.ForEach(p => p.Unload(withAssets: true));

    /// <summary>
    /// Weight and Colour have defaults other than zero, so a test can tell a field that kept its
    /// default from one that was cleared.
    /// </summary>
    public class Fish : DataAsset
    {
        public string Title = "unnamed";
        public float Weight = 1.5f;
        public Fish? Hunter;
        public List<Fish> Prey = [];
        public Texture? Picture;
        public int Colour = 7;
    }

    public sealed class Shark : Fish
    {
        public int Teeth = 300;
    }

    public sealed class Tank : Component
    {
        public Fish? Inside;
        public Tank? Next;
        public Template? Spare;
        public int Fed;
        public SavedEvent Tapped = new();
        public void Feed(int amount) => Fed += amount;
    }

    static byte[] Saved(PackageBuilder builder)
    {
        var stream = new MemoryStream();
        builder.Save(stream);
        return stream.ToArray();
    }

    /// <summary>
    /// The source is the name that error messages give for bytes without a file. If Package.Open
    /// throws, nothing is added to the list.
    /// </summary>
    Package Open(byte[] bytes, string source = "sea.pack")
    {
        open.Add(Package.Open(bytes, source));
        return open[^1];
    }

    [Fact]
    public void Assets_keep_class_values_and_circles()
    {
        var shark = new Shark { Name = "shark", Weight = 900, Teeth = 12 };
        var cod = new Fish
        {
            Name = "cod",
            Hunter = shark,
            Picture = new Texture(1, 2, [1, 2, 3, 4, 5, 6, 7, 8]) { Wrap = TextureWrap.Repeat },
        };
        // This closes a circle: cod has shark as its hunter, and shark has cod twice as its prey.
        // Only cod is added by name; shark and the texture come along because cod leads to them.
        shark.Prey = [cod, cod];
        var builder = new PackageBuilder("sea");
        builder.Add("fish/cod", cod);
        var package = Open(Saved(builder));

        var loaded = package.Load<Fish>("fish/cod")!;
        var hunter = Assert.IsType<Shark>(loaded.Hunter);
        Assert.Equal(("cod", "shark", 900f, 12), (loaded.Name, hunter.Name, hunter.Weight, hunter.Teeth));
        Assert.All(hunter.Prey, prey => Assert.Same(loaded, prey));
        Assert.Equal(cod.Picture.Pixels, loaded.Picture!.Pixels);
        Assert.Equal((1, 2, TextureWrap.Repeat), (loaded.Picture.Width, loaded.Picture.Height, loaded.Picture.Wrap));
        Assert.Same(loaded, package.Load<DataAsset>("FISH/cod"));
        Assert.Null(package.Load<Texture>("fish/cod"));

        package.Unload();
        // Unload without withAssets leaves loaded assets alive but ends loading, even of an asset
        // that was loaded before.
        Assert.True(loaded.IsAlive());
        Assert.Throws<PackageException>(() => package.Load<Fish>("fish/cod"));
    }

    sealed class Disk(byte[] bytes) : MemoryStream(bytes, writable: false)
    {
        public bool Fails;
        public override int Read(Span<byte> buffer) => Fails ? throw new IOException("the disk is gone") : base.Read(buffer);
    }

    [Fact]
    public void An_image_is_there_as_long_as_its_disk_even_if_its_package_is_closed()
    {
        byte[] pixels = [1, 2, 3, 4, 5, 6, 7, 8], row = new byte[4];
        var builder = new PackageBuilder("sea");
        builder.Add("cod", new Texture(1, 2, pixels));
        var disk = new Disk(Saved(builder));
        var package = Package.Open(disk, "sea.pack");
        var cod = package.Load<Texture>("cod")!;
        package.Unload();
        Assert.Equal(pixels, cod.Pixels);

        using var rows = new PixelRows(cod);
        rows.Read(row);
        Assert.Equal(pixels[..4], row);
        disk.Fails = true;
        using var late = new PixelRows(cod);
        // A failing disk gives empty rows and no exception. The row still holds 1, 2, 3, 4 from
        // the read above, so the zeros expected below show that Read overwrote it.
        late.Read(row);
        late.Read(row);
        Assert.Equal(new byte[4], row);
    }

    [Fact]
    public void Unused_assets_leave_the_memory_and_used_ones_stay_the_same()
    {
        var builder = new PackageBuilder("sea");
        builder.Add("cod", new Fish());
        builder.Add("carp", new Fish());
        var package = Open(Saved(builder));
        var cod = package.Load<Fish>("cod");
        var carp = Forgotten();
        // The collection can take carp only if the package has let go of it first. The local cod
        // is read again below, so that fish must stay the same object.
        Package.DropUnused();
        GC.Collect();
        Assert.False(carp.TryGetTarget(out _));
        Assert.Same(cod, package.Load<Fish>("cod"));
        Assert.NotNull(package.Load<Fish>("carp"));

        // Not inlined, so that no strong reference to carp stays behind in a register or stack
        // slot of the test and keeps it from being collected.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference<Fish> Forgotten() => new(package.Load<Fish>("carp")!);
    }

    [Fact]
    public void A_package_that_is_opened_again_has_no_second_copy_of_what_is_in_use()
    {
        var builder = new PackageBuilder("sea");
        builder.Add("cod", new Fish());
        var (bytes, other) = (Saved(builder), new PackageBuilder("sea"));
        var package = Open(bytes);
        var cod = package.Load<Fish>("cod");
        package.Unload();
        var again = Open(bytes);
        Assert.Same(cod, again.Load<Fish>("cod"));
        again.Unload();
        // Package and asset have the same names as before but other contents, so the fish must
        // come from the new bytes: 3, not the default 1.5.
        other.Add("cod", new Fish { Weight = 3 });
        Assert.Equal(3, Open(Saved(other)).Load<Fish>("cod")!.Weight);
    }

    /// <param name="closesFirst">The package whose asset is still in use, before the one whose assets are destroyed.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_package_that_is_opened_again_lends_nothing_that_refers_to_destroyed_assets(bool closesFirst)
    {
        var (sea, pond) = (new PackageBuilder("sea"), new PackageBuilder("pond"));
        var shark = new Shark();
        sea.Add("shark", shark);
        pond.Add("carp", new Fish { Hunter = shark });
        var (seaBytes, pondBytes) = (Saved(sea), Saved(pond));
        var (seaOpen, pondOpen) = (Open(seaBytes), Open(pondBytes));
        var carp = pondOpen.Load<Fish>("carp");
        // In both cases the old carp ends up with a destroyed hunter; what differs is whether pond
        // was already closed when that happened.
        if (closesFirst)
            pondOpen.Unload();
        seaOpen.Unload(withAssets: true);
        pondOpen.Unload();

        Open(seaBytes);
        // The old carp must not be lent again, as its hunter is gone; a new one must link to the
        // reopened sea.
        Assert.True(Open(pondBytes).Load<Fish>("carp")!.Hunter.IsAlive());
        // Without this the old carp could be collected early, and the test would pass because
        // nothing was left to lend.
        GC.KeepAlive(carp);
    }

    [Fact]
    public void Packages_link_to_each_others_assets()
    {
        var (sea, pond) = (new PackageBuilder("sea"), new PackageBuilder("pond"));
        var (shark, carp) = (new Shark(), new Fish());
        (shark.Hunter, carp.Hunter) = (carp, shark);
        // Adding the shark is enough to make it an asset of sea: pond is saved before sea is, and
        // already lists sea in Needs.
        sea.Add("shark", shark);
        pond.Add("carp", carp);
        var pondOpen = Open(Saved(pond));
        Assert.Equal(["sea"], pondOpen.Needs);
        Assert.Contains("sea", Assert.Throws<PackageException>(() => pondOpen.Load<Fish>("carp")).Message);

        var seaOpen = Open(Saved(sea));
        // The same package loads carp now, so the failed attempt above must leave nothing half
        // made behind.
        var loaded = pondOpen.Load<Fish>("carp")!;
        Assert.Same(seaOpen.Load<Shark>("shark"), loaded.Hunter);
        Assert.Same(loaded, loaded.Hunter!.Hunter);
    }

    /// <summary>A linked package is looked for by its name, which comes from outside.</summary>
    [Fact]
    public void A_link_can_not_lead_out_of_the_content_folder()
    {
        var folder = Directory.CreateTempSubdirectory("content");
        try
        {
            // Joined to the mounted folder "packages", this name leads to its parent, where a file
            // is really written.
            var outside = new PackageBuilder("../secret");
            var secret = new Fish();
            outside.Add("fish", secret);
            outside.Save(Path.Combine(folder.FullName, "secret.ab"));
            var builder = new PackageBuilder("sea");
            builder.Add("cod", new Fish { Hunter = secret });
            Assets.Mount(new ContentFolder(Path.Combine(folder.FullName, "packages")));
            var error = Assert.Throws<PackageException>(() => Open(Saved(builder)).Load<Fish>("cod"));
            Assert.Contains("sea.pack", error.Message);
            Assert.Contains("leads out", error.Message);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    [Fact]
    public void A_clone_is_its_own_and_shares_other_assets()
    {
        var cod = new Fish();
        var shark = new Shark { Name = "shark", Teeth = 3, Hunter = cod, Prey = [cod] };
        var clone = shark.Cloned<Fish>();
        // Clearing the list of the original shows that the clone has its own list, though the cod
        // in it is shared.
        shark.Prey.Clear();
        Assert.Equal(("shark", 3), (clone.Name, Assert.IsType<Shark>(clone).Teeth));
        Assert.Same(cod, clone.Hunter);
        Assert.Equal([cod], clone.Prey);
    }

    [Fact]
    public void An_asset_that_was_loaded_anew_is_linked_as_the_same_one()
    {
        var sea = new PackageBuilder("sea");
        sea.Add("cod", new Fish { Name = "cod" });
        var bytes = Saved(sea);
        var (cod, again) = (Open(bytes).Load<Fish>("cod")!, Open(bytes).Load<Fish>("cod")!);
        // The bytes can only be equal if a link is saved the same way whichever load its fish came
        // from.
        Assert.Equal(Pond(cod, cod), Pond(cod, again));

        static byte[] Pond(Fish hunter, Fish prey)
        {
            var pond = new PackageBuilder("pond");
            pond.Add("trout", new Fish { Hunter = hunter, Prey = [prey] });
            return Saved(pond);
        }
    }

    /// <summary>
    /// In the usual layout Shiny takes byte 0 and Size bytes 4 to 7, so bytes 1 to 3 belong to no
    /// field.
    /// </summary>
    public struct Scale
    {
        public bool Shiny;
        public float Size;
    }

    public sealed class Skin : DataAsset
    {
        public Scale Scale;
        public Scale? Spare;
    }

    [Fact]
    public void What_lies_between_the_fields_of_a_value_is_not_saved()
    {
        static byte[] Skin(byte rest)
        {
            var skin = new Skin();
            // Fills the gaps along with the fields. The fields are then set one by one, because
            // assigning a whole Scale could overwrite the gaps too.
            MemoryMarshal.AsBytes(new Span<Scale>(ref skin.Scale)).Fill(rest);
            (skin.Scale.Shiny, skin.Scale.Size) = (true, 2);
            // AsBytes does not accept a Nullable, so its bytes are reached through a reference.
            // The flag is then written as the first byte and the value in place, which leaves the
            // gap between them filled with rest.
            MemoryMarshal.CreateSpan(ref Unsafe.As<Scale?, byte>(ref skin.Spare), Unsafe.SizeOf<Scale?>()).Fill(rest);
            Unsafe.As<Scale?, bool>(ref skin.Spare) = true;
            Unsafe.AsRef(in Nullable.GetValueRefOrDefaultRef(in skin.Spare)) = skin.Scale;
            var builder = new PackageBuilder("sea");
            builder.Add("skin", skin);
            return Saved(builder);
        }
        Assert.Equal(Skin(0), Skin(0xCC));
        var loaded = Open(Skin(0xCC)).Load<Skin>("skin")!;
        Assert.Equal((new Scale { Shiny = true, Size = 2 }, loaded.Scale), (loaded.Scale, loaded.Spare!.Value));
    }

    [Fact]
    public void A_template_comes_back_with_its_references_and_bindings()
    {
        var top = SceneObject.Rect("Top");
        top.Layer = 5;
        var upper = top.Add<Tank>();
        var child = new SceneObject("Child", top.Transform);
        var lower = child.Add<Tank>();
        child.SetActive(false);
        child.Transform.LocalScale = new Vector3(2, 3, 4);
        (upper.Next, lower.Next, upper.Inside) = (lower, upper, new Shark { Teeth = 1 });
        // The binding carries the argument 3. After loading, Invoke must reach the lower tank of
        // the new tree, whose Fed goes from 0 to 3.
        upper.Tapped.Bind(lower.Feed, 3);
        var spare = Template.From(new SceneObject("Spare"));
        upper.Spare = spare;
        var builder = new PackageBuilder("rooms");
        builder.Add("top", Template.From(top));

        var made = Open(Saved(builder)).Load<Template>("top")!.Instantiate();
        var (up, low) = (made.Get<Tank>()!, made.FindPath("Child")!.Get<Tank>()!);
        up.Tapped.Invoke();
        Assert.Equal(("Top", 5, typeof(Engine.UI.RectTransform)), (made.Name, made.Layer, made.Transform.GetType()));
        Assert.Equal((low, up, 3), (up.Next, low.Next, low.Fed));
        Assert.Equal(1, Assert.IsType<Shark>(up.Inside).Teeth);
        Assert.Equal("Spare", up.Spare!.Instantiate().Name);
        Assert.False(low.Owner.ActiveSelf);
        Assert.Equal(new Vector3(2, 3, 4), low.Transform.LocalScale);
    }

    [Fact]
    public void What_is_drawn_comes_back_as_it_was()
    {
        var texture = new Texture(1, 1, [1, 2, 3, 4]);
        var material = new Material("Toon")
        {
            Name = "fur", Color = Color.Hex("#FF8000"), MainTexture = texture, Queue = 7,
            State = DrawState.Transparent with { Stencil = new StencilRule(Compare.Equal, 3) },
        };
        material.Enable("ENABLE_DITHER");
        var cat = SceneObject.Draft("cat").Add<MeshRenderer>();
        cat.Mesh = new Mesh { Positions = [Vector3.Zero, Vector3.One, Vector3.UnitX], Triangles = [0, 1, 2], BoneNames = ["c_move"] };
        cat.SharedMaterial = material;
        var image = cat.Owner.Add<SpriteRenderer>();
        image.Sprite = new Sprite(texture, new Rect(0, 0, 1, 1)) { Border = new(1, 2, 3, 4) };
        var builder = new PackageBuilder("cats");
        builder.Add("cat", Template.From(cat.Owner));

        var loaded = Open(Saved(builder)).Load<Template>("cat")!.Root;
        var mesh = loaded.Get<MeshRenderer>()!.Mesh!;
        var fur = loaded.Get<MeshRenderer>()!.SharedMaterial!;
        var sprite = loaded.Get<SpriteRenderer>()!.Sprite!;
        // The test never sets Bounds, so they must follow from the positions, whose largest corner
        // is (1, 1, 1).
        Assert.Equal((Vector3.One, "c_move", Vector3.One), (mesh.Bounds.Max, mesh.BoneNames[0], mesh.Positions[1]));
        Assert.Equal(("fur", "Toon", material.Color, 7, material.State), (fur.Name, fur.Shader.Name, fur.Color, fur.Queue, fur.State));
        Assert.True(fur.IsEnabled("ENABLE_DITHER"));
        Assert.Equal(new Vector4(1, 2, 3, 4), sprite.Border);
        Assert.Same(fur.MainTexture, sprite.Texture);
    }

    [Fact]
    public void A_mesh_that_points_beyond_its_vertices_is_refused()
    {
        var builder = new PackageBuilder("shapes");
        // With one vertex the only valid index is 0, and the last one here is 1. Saving and
        // opening accept the mesh; Load refuses it.
        builder.Add("bad", new Mesh { Positions = [Vector3.Zero], Triangles = [0, 0, 1] });
        var package = Open(Saved(builder));
        Assert.Throws<PackageException>(() => package.Load<Mesh>("bad"));
        // The second try must fail as well, so a refused mesh must not be kept as if it had been
        // loaded.
        Assert.Throws<PackageException>(() => package.Load<Mesh>("bad"));
    }

    /// <summary>The package was made when the class had other fields.</summary>
    [Fact]
    public void Fields_that_the_package_lacks_keep_their_defaults()
    {
        var module = AssemblyBuilder.DefineDynamicAssembly(new AssemblyName("Older"), AssemblyBuilderAccess.Run)
            .DefineDynamicModule("Older");
        // The type shares its full name with Carp but lives in another assembly, and its fish is
        // still loaded as a Carp.
        var older = module.DefineType(typeof(Carp).FullName!, TypeAttributes.Public, typeof(DataAsset));
        older.DefineField("Title", typeof(string), FieldAttributes.Public);
        older.DefineField("Legs", typeof(string), FieldAttributes.Public);
        // Weight is a float in Carp. The saved int is passed over, so Weight stays 1.5 instead of
        // becoming 0.
        older.DefineField("Weight", typeof(int), FieldAttributes.Public);
        var fish = (DataAsset)Activator.CreateInstance(older.CreateType())!;
        fish.GetType().GetField("Title")!.SetValue(fish, "carp");
        fish.GetType().GetField("Legs")!.SetValue(fish, "none");
        var builder = new PackageBuilder("old");
        builder.Add("fish", fish);

        var loaded = Open(Saved(builder)).Load<Carp>("fish")!;
        // Title arrives although Carp declares it in another place, so the order of fields does
        // not matter. Colour was not saved and stays 7.
        Assert.Equal(("carp", 1.5f, 7), (loaded.Title, loaded.Weight, loaded.Colour));
    }

    [Fact]
    public async Task A_file_is_checked_by_its_crc_and_read_at_its_offset()
    {
        var builder = new PackageBuilder("sea");
        builder.Add("cod", new Fish { Weight = 3 });
        var file = Path.Combine(Path.GetTempPath(), $"{Guid.NewGuid():N}.pack");
        try
        {
            var crc = builder.Save(file);
            // The crc was taken before three bytes were put in front, so it must cover just the
            // bytes from the offset on.
            File.WriteAllBytes(file, [9, 9, 9, .. File.ReadAllBytes(file)]);
            open.Add(await Package.OpenAsync(file, crc, offset: 3));
            Assert.Equal(3, (await open[0].LoadAsync<Fish>("cod"))!.Weight);
            Assert.Contains(file, Assert.Throws<PackageException>(() => Package.Open(file, crc + 1, 3)).Message);
            Assert.Contains(file, Assert.Throws<PackageException>(() => Package.Open(file)).Message);
            Assert.Contains("gone.pack", Assert.Throws<PackageException>(() => Package.Open("gone.pack")).Message);
        }
        finally
        {
            File.Delete(file);
        }
    }

    [Fact]
    public void Damage_anywhere_gives_one_error_that_names_the_file()
    {
        var tank = new SceneObject("Tank").Add<Tank>();
        tank.Inside = new Fish { Picture = new Texture(2, 2, new byte[16]) };
        var builder = new PackageBuilder("sea");
        builder.Add("tank", Template.From(tank.Owner));
        var whole = Saved(builder);

        for (var i = 0; i < whole.Length; i += 3)
        {
            // A fresh copy keeps the damage to a single byte, and XOR with a value other than zero
            // is sure to change it.
            var bent = whole.ToArray();
            bent[i] ^= 0x55;
            AssertFails(bent);
            AssertFails(whole[..i]);
        }

        void AssertFails(byte[] bytes)
        {
            // Either opening or loading may notice the damage. Assert.Throws wants exactly this
            // type, so an exception that escapes from a lower layer fails the test.
            var error = Assert.Throws<PackageException>(() =>
            {
                using var package = Package.Open(bytes, "sea.pack");
                package.Load<Template>("tank");
            });
            Assert.Contains("sea.pack", error.Message);
        }
    }
}

public sealed class Carp : DataAsset
{
    public float Weight = 1.5f;
    public string Title = "unnamed";
    public int Colour = 7;
}
