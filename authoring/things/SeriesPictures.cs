using Authoring.Art;
using Authoring.Clay;
using Authoring.Models.Decorations;
using Mewkin2.Net;
using SkiaSharp;

namespace Authoring;

/// <summary>
/// What the shop shows of decorations that belong together: three of them, the last in front. Where the rarest is among them it comes
/// first, and a fourth takes its place on the parcel, since no set has it.
/// </summary>
sealed class SeriesPictures : IContent
{
    /// <summary>By the number of the theme in the game's tables.</summary>
    static readonly (int Theme, ClayModel[] Things)[] Series =
    [
        (4, [
            new StarHill(StarHill.Thing.Rocket),
            new StarHill(StarHill.Thing.Planets),
            new StarHill(StarHill.Thing.Telescope),
            new StarHill(StarHill.Thing.StarLamp),
        ]),
        (5, [new TeaParty(TeaParty.Thing.CakeStand), new TeaParty(TeaParty.Thing.Teapot), new TeaParty(TeaParty.Thing.Macaron)]),
        (6, [new Seaside(Seaside.Thing.Lighthouse), new Seaside(Seaside.Thing.Sandcastle), new Seaside(Seaside.Thing.Ball)]),
        (7, [
            new MusicCorner(MusicCorner.Thing.Piano),
            new MusicCorner(MusicCorner.Thing.Gramophone),
            new MusicCorner(MusicCorner.Thing.Drum),
            new MusicCorner(MusicCorner.Thing.Bells),
        ]),
        (8, [
            new HarvestFair(HarvestFair.Thing.Scarecrow),
            new HarvestFair(HarvestFair.Thing.Well),
            new HarvestFair(HarvestFair.Thing.Cart),
        ]),
        (9, [
            new SummerFair(SummerFair.Thing.IceStand),
            new SummerFair(SummerFair.Thing.Pinwheels),
            new SummerFair(SummerFair.Thing.GoldfishTub),
            new SummerFair(SummerFair.Thing.Lanterns),
        ]),
        (10, [
            new CatYard(CatYard.Thing.Tower),
            new CatYard(CatYard.Thing.ScratchPost),
            new CatYard(CatYard.Thing.YarnBall),
            new CatYard(CatYard.Thing.Tunnel),
        ]),
        (11, [
            new SecretGarden(SecretGarden.Thing.RoseArch),
            new SecretGarden(SecretGarden.Thing.BirdBath),
            new SecretGarden(SecretGarden.Thing.WateringCan),
        ]),
        (13, [
            new Funfair(Funfair.Thing.Wheel),
            new Funfair(Funfair.Thing.Carousel),
            new Funfair(Funfair.Thing.Train),
            new Funfair(Funfair.Thing.Balloons),
        ]),
        (14, [
            new CastleGarden(CastleGarden.Thing.Keep),
            new CastleGarden(CastleGarden.Thing.Bridge),
            new CastleGarden(CastleGarden.Thing.TeaBench),
            new CastleGarden(CastleGarden.Thing.Pagoda),
        ]),
    ];

    /// <summary>Left, top and width of each, in units of the icon.</summary>
    static readonly (float X, float Y, float Size)[] Places = [(0, 0, 84), (56, 14, 70), (26, 58, 70)];

    public void Declare(ContentList list)
    {
        foreach (var (theme, things) in Series)
        {
            var models = Array.ConvertAll(things, list.Model);
            foreach (var type in Enum.GetValues<ShopItemPackage.SeriesIconType>())
            {
                var path = ShopItemPackage.GetIconPath(theme, type);
                list.Add(path, () => Icons.Make(
                    ContentList.NameOf(path),
                    type == ShopItemPackage.SeriesIconType.SetItem ? canvas => Pack(canvas, models[^Places.Length..]) : canvas => Draw(canvas, models)));
            }
        }
    }

    /// <summary>They look out of their parcel.</summary>
    static void Pack(SKCanvas canvas, string[] models)
    {
        canvas.At(64, 46, 0.78f, things => Draw(things, models));
        canvas.At(64, 88, 0.62f, Goods.Parcel);
    }

    static void Draw(SKCanvas canvas, string[] models)
    {
        foreach (var (model, place) in models.Zip(Places))
        {
            canvas.Save();
            canvas.Translate(place.X, place.Y);
            canvas.Scale(place.Size / 128f);
            ModelPicture.Draw(canvas, ContentBuild.Get<Template>(model));
            canvas.Restore();
        }
    }
}
