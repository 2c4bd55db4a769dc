using System.Numerics;
using Engine.UI;
using Vorneth;

namespace Game.Tests.Characters;

/// <summary>Mewkins of the field in the images of screens.</summary>
public sealed class LivePictureTests : IDisposable
{
    readonly Canvas canvas;
    readonly Meadow meadow;

    public LivePictureTests()
    {
        Display.Set(1080, 1920);
        meadow = new Meadow(6, 6);
        canvas = SceneObject.Rect("Canvas").Add<Canvas>();
    }

    public void Dispose()
    {
        Display.Set(540, 960);
        ServiceLocator<ICharaManager>.Unbind();
    }

    static MewkinUIManager Pictures => MewkinUIManager.I;

    MewkinCaptureImage Image(int id = 0, float x = 0)
    {
        var rect = SceneObject.Rect("Image", canvas.Transform).RectTransform;
        (rect.SizeDelta, rect.AnchoredPosition) = (new Vector2(200), new Vector2(x, 0));
        rect.Owner.Add<RawImage>();
        var image = rect.Owner.Add<MewkinCaptureImage>();
        image.Aim(id, default, default, 2f);
        return image;
    }

    [Fact]
    public void A_Mewkin_is_back_in_its_place_when_the_last_image_has_let_go()
    {
        var doll = meadow.Put(meadow[2, 3]);
        var (home, parent) = (doll.CachedTransform.Position, doll.CachedTransform.Parent);
        var (first, second) = (Image(x: -300), Image());
        meadow.Step(0.1f);

        first.ChangeMewkin(doll);
        second.ChangeMewkin(doll);
        meadow.Step(0.1f);
        Assert.NotEqual(home, doll.CachedTransform.Position);
        Assert.Equal((false, LayerDefine.UI), (doll.IsUpdate, doll.Owner.Layer));

        first.Owner.SetActive(false);
        meadow.Step(0.1f);
        Assert.False(doll.IsUpdate);

        second.Owner.Destroy();
        meadow.Step(0.1f);
        Assert.Equal(
            (home, parent, Vector3.One, true, LayerDefine.Default),
            (doll.CachedTransform.Position, doll.CachedTransform.Parent, doll.CachedTransform.LocalScale, doll.IsUpdate, doll.Owner.Layer));

        first.Owner.SetActive(true);
        meadow.Step(0.1f);
        Assert.False(doll.IsUpdate);
    }

    [Fact]
    public void Each_number_has_its_picture_for_as_long_as_it_has_images()
    {
        var other = Image(3);
        Pictures.ChangeActiveRenderTexture(3);
        meadow.Step(0.1f);
        Assert.Equal((true, Pictures.GetRenderTexture(3)), (Pictures.Camera.Enabled, Pictures.Camera.Target));

        other.Owner.Destroy();
        meadow.Step(0.1f);
        Assert.Equal((0, false), (Pictures.CurrentTargetTextureId, Pictures.Camera.Enabled));

        Image();
        meadow.Step(0.1f);
        Assert.Equal((true, Pictures.GetRenderTexture(0)), (Pictures.Camera.Enabled, Pictures.Camera.Target));
    }

    /// <summary>Each image cuts out just the piece before which its Mewkin stands, as large as the layout, whatever the window.</summary>
    [Theory]
    [InlineData(1080, 1920)]
    [InlineData(600, 1200)]
    [InlineData(1600, 900)]
    public void It_stands_where_its_image_is(int width, int height)
    {
        Display.Set(width, height);
        var doll = meadow.Put(meadow[2, 3]);
        var image = Image(x: 250);
        image.ChangeMewkin(doll);
        meadow.Step(0.1f);

        var (camera, place) = (Pictures.Camera, image.Owner.RectTransform.WorldRect);
        var seen = camera.WorldToScreen(doll.CachedTransform.Position) / new Vector3(camera.PixelSize, 1);
        var piece = MewkinImageBase.CalcurateViewport(image.Owner.RectTransform);
        Assert.Equal(piece.Center, new Vector2(seen.X, seen.Y), (a, b) => Vector2.Distance(a, b) < 0.001f);
        Assert.Equal(
            new Vector2(0.25f + place.Center.X / width / 2f, place.Center.Y / height), piece.Center,
            (a, b) => Vector2.Distance(a, b) < 0.001f);

        var pixels = doll.CachedTransform.LocalScale.Y / (2f * camera.OrthographicSize) * height;
        Assert.Equal(2f * MewkinUIManager.LayoutUnits * canvas.ScaleFactor, pixels, 0.5f);
    }
}
