using Engine.Rendering;
using Engine.UI;
using Game.Tests.Data;
using Mewkin2.Net;
using Vorneth;

namespace Game.Tests.Ui;

/// <summary>Icons that arrive in another order than they were asked for.</summary>
public sealed class LateIconTests : IContentLoader, IDisposable
{
    readonly GameData game = new();
    readonly Dictionary<string, Future<Sprite>> loads = [];
    readonly Image image;
    readonly ImageWithLoading icon;
    readonly List<string> heard = [];

    public LateIconTests()
    {
        ServiceLocator<IContentLoader>.Bind(this);
        game.Manager.Item.Save([new Item { ItemId = 1, AssetPrefixId = 1 }, new Item { ItemId = 2, AssetPrefixId = 2 }]);
        image = SceneObject.Rect("icon").Add<Image>();
        icon = image.Owner.Add<ImageWithLoading>();
    }

    public void Dispose()
    {
        ServiceLocator<IContentLoader>.Unbind();
        game.Dispose();
    }

    IFuture<T> IContentLoader.LoadAsync<T>(string path) => (IFuture<T>)(object)(loads[path] = new Future<Sprite>());

    static Sprite Picture(string name) => new(Texture.White) { Name = name };

    void Load(string path) => icon.LoadIcon(path, sprite => heard.Add($"{path}:{sprite?.Name ?? "none"}"));

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_latest_request_counts_whatever_becomes_of_the_earlier_one(bool isEarlierThere)
    {
        Load("bread");
        Load("jam");
        Assert.Equal(["bread:none"], heard);
        if (isEarlierThere)
            loads["bread"].Success(Picture("bread"));
        else
            loads["bread"].Fail(new FileNotFoundException());
        game.World.Step(1 / 30f);
        Assert.Single(heard);
        loads["jam"].Success(Picture("jam"));
        game.World.Step(1 / 30f);
        Assert.Equal(["bread:none", "jam:jam"], heard);
        Assert.Equal("jam", image.Sprite?.Name);
        Assert.False(icon.IsLoading);
    }

    [Fact]
    public void An_item_keeps_its_icon_for_the_next_time()
    {
        var bread = game.Manager.Item.Get(1)!;
        icon.LoadItemIcon(bread);
        loads[bread.GetIconPath()].Success(Picture("bread"));
        game.World.Step(1 / 30f);
        loads.Clear();
        icon.LoadItemIcon(bread, sprite => heard.Add(sprite!.Name));
        Assert.Equal(["bread"], heard);
        Assert.Empty(loads);
    }

    [Fact]
    public void Whoever_waits_for_an_icon_hears_of_its_places_end()
    {
        Load("bread");
        icon.Owner.DestroyNow();
        Assert.Equal(["bread:none"], heard);
        loads["bread"].Success(Picture("bread"));
        game.World.Step(1 / 30f);
        Assert.Single(heard);
    }

    [Fact]
    public void A_cell_that_shows_another_thing_by_now_takes_no_late_icon()
    {
        var cell = SceneObject.Rect("cell");
        var thumbnail = cell.Add<UIThumbnailBase>();
        thumbnail.iconImage = SceneObject.Rect("plain", cell.Transform).Add<Image>();
        var (bread, jam) = (game.Manager.Item.Get(1)!, game.Manager.Item.Get(2)!);
        thumbnail.SetIconByItemID(1);
        thumbnail.SetIconByItemID(2);
        loads[jam.GetIconPath()].Success(Picture("jam"));
        loads[bread.GetIconPath()].Success(Picture("bread"));
        game.World.Step(1 / 30f);
        Assert.Equal("jam", thumbnail.IconImage.Sprite?.Name);
    }
}
