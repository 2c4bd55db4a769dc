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
    public void TheLatestRequestCountsWhateverBecomesOfTheEarlierOne(bool isEarlierThere)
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
    public void AnItemKeepsItsIconForTheNextTime()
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
    public void WhoeverWaitsForAnIconHearsOfItsPlacesEnd()
    {
        Load("bread");
        icon.Owner.DestroyNow();
        Assert.Equal(["bread:none"], heard);
        loads["bread"].Success(Picture("bread"));
        game.World.Step(1 / 30f);
        Assert.Single(heard);
    }

    [Fact]
    public void ACellThatShowsAnotherThingByNowTakesNoLateIcon()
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
