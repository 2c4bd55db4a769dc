using Authoring.Art;
using Authoring.Models.Houses.Insides;
using Authoring.Sounds;

namespace Authoring.Behaviours.Work;

/// <summary>One fills, one waits for the steam, and both have warm cheeks.</summary>
sealed class Steaming : Craft
{
    const int Manju = 1101;

    public Steaming() : base(new BunHouseInside())
    {
        ShowsOff("taste");
        var (stove, shelf) = (Spot(0.62f, -0.16f), Spot(0.56f, -0.44f, 190));
        var (board, sacks) = (Spot(-0.6f, 0.04f), Spot(-0.54f, -0.42f, 210));
        var (lane, door, porch) = (Spot(0.04f, 0.04f), Spot(0.2f, 0.72f), Spot(0.46f, 1.62f, y: -0.05f));
        LeadsOut(0.4f, 1.05f);
        var tray = Tool("tool_tray");
        Moves("lid_in", Sway(0.7f, x: 2.5f, z: 2f, lift: 0.012f));
        var (dough, softly) = (Part("dough_in"), Moves("dough_in", Squash(1.1f, 0.76f, times: 2), byScript: true));
        Makes("product_bun", 0.2f, 2.6f, new(-0.7f, 0.64f, -0.9f), new(0.9f, 0.64f, -0.9f));
        Opens(DoorControl.SEType.SlidingDoor);
        Steam(0.62f, 0.62f, 0.42f);
        Smokes(-1.35f, 1.8f, 1.05f);
        Answers("basket_in", LifeSounds.Rattle);
        Sounds(() => new Cue().Puff(1400, 1900, 0.9, 0, 0.1, 0.3)
            .Hit(Shaken.Thump, 0.2, 0.22)
            .Glide(240, 380, 0.08, 0.7, 0.3)
            .Puff(1900, 1400, 0.9, 1, 0.08, 0.3)
            .Until(2));
        Plays(BGM_ID.Facility_JapaneseStyle);
        Product(10200004, SpringThings.Bun);
        Product(10200005, SpringThings.SpringEgg);

        Shift(stove, "steam", shift => shift
            .Do("blow", 2).Sometimes(40, s => s.Do("sniff").Say("いい におい…", "もう いいかニャ？")).Take(tray).Do("present_work").Put().Say("ほっかほかニャ！")
            .Sometimes(30, s => s.Go(shelf).Do("taste").Go(stove)));

        Shift(
            board, "fill buns",
            shift => Fill(shift).Sometimes(35, s => s.Go(sacks).Do("sneeze").Go(board)).Sometimes(30, s => s.Say("あんこは こっそり おおめ"))
                .Sometimes(45, s => s.Go(lane).Go(door).Through(WayOut).Go(porch).Do("stretch").Say("そとは すずしいニャ", "ゆげが いい 天気ニャ")
                    .Do("gaze").Go(door).Shut(WayOut).Go(lane).Go(board)));
        // Whoever is called after a bun knows what comes first.
        OwnWay(1, Manju, "taste and fill", shift => Fill(shift.Do("taste", 2).Say("あじみが さきニャ", "ぼくと おなじ においニャ")));

        Shift Fill(Shift shift) => shift.Fade(dough, 1, 0.3f).Run(softly).Do("knead", 5).Stop(softly).Do("chop", 2).Fade(dough, 0, 0.5f);
    }
}
