using Authoring.Models.Bridges;
using Authoring.Sounds;

namespace Authoring.Behaviours.Work;

/// <summary>Six spots on a bridge, each with a rod, and with somebody who knows exactly how it is done.</summary>
sealed class Angling : Craft
{
    public const int Spots = 6;

    /// <summary>So far from the way out one looks at the water.</summary>
    const float Aside = 52f;

    static readonly string[][] bites =
    [
        ["きたニャ！", "おおきいかも…！"], ["ひいてる ひいてる！", "…ごみかも"], ["おさかなさん、こんにちは", "にげないでニャ"],
        ["しずかに…", "おなかの おとで にげたニャ"], ["ぬしさま…？", "目が あったニャ"], ["きょうは つれる日！", "きのうも そう いったニャ"],
    ];

    public Angling() : base(null)
    {
        Plays(ShopMusic.Angling);
        for (var i = 0; i < Spots; i++)
        {
            var (place, words) = (PlaceOf(i), bites[i]);
            var spot = Spot(place.At.X, place.At.Z, place.Yaw, place.At.Y - Models.Houses.Insides.Furniture.Floor);
            Tools.Add($"rod {i}");
            var rod = i;
            Shift(spot, $"angle {i}", shift => shift
                .Sit(WorkStylePostureType.FishingCustom)
                .Then("take a rod", Steps.Write(FishingProductionCell.BlackboardKey_HideLod, true))
                .Take(rod)
                .Do("fish", 2 + i % 3)
                .Sometimes(35, s => s.Do("pull").Say(words)).Do("fish", 2).Bites(20)
                .Sometimes(20, s => s.Do("gaze")).Sometimes(12, s => s.Do("sneeze")));
        }
    }

    /// <summary>On the balconies, left and right in turn.</summary>
    public static Place PlaceOf(int spot)
    {
        var side = spot % 2 == 0 ? -1 : 1;
        return new(BridgePiece.BalconyOf(spot / 2, side) + new Vector3(0, 0.04f, 0), side * Aside);
    }
}
