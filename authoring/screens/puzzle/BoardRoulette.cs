using Engine.Animation;
using Mewkin2.Puzzle;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The wheel of fortune.</summary>
static class BoardRoulette
{
    const string Wheel = "wheel", Result = "result";

    /// <summary>In degrees. In a narrower field the number is written from the rim to the hub.</summary>
    const float EnoughForNumber = 20;

    public static UIPuzzleRoulette Make(SceneObject parent)
    {
        var owner = parent.Box("Roulette", Place.Center(0, 0, 760, 860));
        owner.Tag(Wheel);
        var roulette = owner.Add<UIPuzzleRoulette>();
        roulette.spotlightObj = owner.Picture("Light", Place.Center(0, 0, 900, 900), Skins.Get("disc"), Style.Coin.WithAlpha(0.25f)).Owner;
        owner.Picture("Rim", Place.Center(0, 0, 720, 720), Skins.Get("disc"), Style.Wood);
        var panel = owner.Box("Panel", Place.Center(0, 0, 670, 670));
        roulette.panelObj = panel.Transform;
        panel.Picture("Fields", Place.Fill(), PuzzlePictures.Get("wheel"));
        var config = ContentBuild.Get<PuzzleSkillConfig>(Data.SkillConfigPath);
        var counts = config.GetMainBoostCounts();
        foreach (var (index, count) in counts.Index())
        {
            var (middle, width) = config.GetMainBoostField(index);
            var isNarrow = width < EnoughForNumber;
            var (sin, cos) = MathF.SinCos(middle * MathF.PI / 180);
            var (radius, size) = isNarrow ? (268, 44) : (235, MathF.Min(74, width * 2.4f));
            var number = panel.Text(
                $"Field{index}", Place.Center(sin * radius, cos * radius, 150, 120), $"+{count}",
                (Style.Number with { Size = size }).Centered().Outlined(Style.Ink, size / 9), Style.OnDark);
            number.Transform.LocalEuler = new Vector3(0, 0, isNarrow ? 90 - middle : -middle);
        }
        owner.Picture("Hub", Place.Center(0, 0, 150, 150), Icons.Get("star"));
        owner.Picture("Needle", Place.Center(0, 352, 110, 110), Icons.Get("down"), Style.Mark);
        roulette.illuminationObj = owner.Box("Lamps", Place.Fill());
        for (var lamp = 0; lamp < 12; lamp++)
        {
            var (sin, cos) = MathF.SinCos(lamp * MathF.PI / 6);
            roulette.illuminationObj.Picture(
                $"Lamp{lamp}", Place.Center(sin * 348, cos * 348, 28, 28), Skins.Get("disc"),
                lamp % 2 == 0 ? Style.Coin : Color.White);
        }
        var result = roulette.resultNumRootObj = owner.Box("Result", Place.Center(0, 0, 340, 260));
        result.Tag(Result);
        var digits = PuzzlePictures.Digits(isGold: true);
        foreach (var count in counts)
            result.Picture(
                $"{count}", Place.Center(0, 0, count < 10 ? 190 : 364, 264),
                count < 10 ? digits[count] : PuzzlePictures.Get("ten"));
        roulette.startRootObj = owner.Text(
            "Start", Place.At(0.5f, 0, 0, -24, 700, 80), "タップで まわす！", Style.Title.Outlined(Style.Ink, 9), Style.OnDark).Owner;
        roulette.animationPlayer = owner.Moving(
            Moves.PopIn(Wheel),
            Moves.Of("spin", new TweenDataScale { TargetTag = Wheel, Curve = Moves.Through((0, 1), (0.2f, 1.05f), (0.4f, 1)) }),
            Moves.Of("result", new TweenDataScale { TargetTag = Result, Curve = Moves.Through((0, 0.3f), (0.12f, 1.25f), (0.26f, 1)) }));
        roulette.animator = owner.Add<Animator>();
        owner.SetActive(false);
        return roulette;
    }
}
