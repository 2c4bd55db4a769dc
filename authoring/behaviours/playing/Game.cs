using Authoring.Effects;
using Mewkin2;
using Mewkin2.VisualScripting.PlayDeco;
using Mewkin2.VisualScripting.PlayDeco.Deco0037;
using Mewkin2.VisualScripting.PlayDeco.Vehicle;
using Vorneth.VisualScripting;
using static Authoring.Behaviours.Steps;

namespace Authoring.Behaviours.Playing;

/// <summary>What Mewkins do at decorations. A tap tells them that it is enough.</summary>
static class Game
{
    public static PlayDecoRootStateMachine BenchTalk() => Sit("sit on the bench", "ふぅ、ひとやすみニャ", "となり、あいてるニャよ", "いい ながめニャ〜");
    public static PlayDecoRootStateMachine Lunch() => Sit("have lunch", "いただきますニャ！", "おかわり あるかニャ？", "それ、ひとくち…");
    public static PlayDecoRootStateMachine SwingHigh() => Sit("swing", "もっと たかくニャ！", "くもに さわれそうニャ", "ゆら〜ん、ゆら〜ん");
    public static PlayDecoRootStateMachine CountRings() => Sit("count the rings", "いち、に、さん…ぐぅ", "この木、せんぱいニャ");
    public static PlayDecoRootStateMachine RideMoon() => Sit("ride the moon", "月は ちょっと ひんやりニャ", "うさぎは いないニャ");
    public static PlayDecoRootStateMachine DrinkTea() => Sit("drink tea", "あちちっ…ふーふー", "おさとう、みっつニャ", "ねこじたの じかんニャ");
    public static PlayDecoRootStateMachine DontNibble() => Sit("sit on a macaron", "かじってないニャ", "…ちょっとだけニャ");
    public static PlayDecoRootStateMachine KeepWatch() => Sit("keep watch", "いじょうなしニャ", "ここは ぼくの ばしょニャ", "みんな ちいさいニャ");
    public static PlayDecoRootStateMachine FitExactly() => Sit("sit in the box", "ぴったりニャ！", "はこは いいものニャ", "でないニャよ");
    public static PlayDecoRootStateMachine RideLadybird() => Sit("ride the ladybird", "しゅっぱーつ！", "…とばないニャ");

    public static PlayDecoRootStateMachine Soak() => Sit("soak in the bath", "ごくらくニャ〜", "あと 100まで かぞえるニャ", "とけるニャ…", "せなか、ながすニャよ");

    public static PlayDecoRootStateMachine Holiday() => Nap("lie in the shade", "きょうは おやすみニャ", "なみのおと…すぅ");
    public static PlayDecoRootStateMachine SleepInHay() => Nap("sleep in the hay", "おひさまの においニャ", "ちくちく…すやすや");
    public static PlayDecoRootStateMachine SleepInHammock() => Nap("sleep in the hammock", "ゆれてるニャ…すぅ", "おこさないでニャ");
    public static PlayDecoRootStateMachine HideInTunnel() => Nap("hide in the tunnel", "だれにも みえないニャ", "かくれんぼ…ぐぅ");

    public static PlayDecoRootStateMachine WatchWater() => Do("watch the water", "follow", 3, EmotionID.Kira, "おさかな、いるニャ？", "つめたっ！");
    public static PlayDecoRootStateMachine LookAtStars() => Do("look at the stars", "gaze", 3, EmotionID.Kira, "おさかなざ、はっけんニャ！", "ながれぼしニャ！");
    public static PlayDecoRootStateMachine Countdown() => Do("count down", "salute", 3, EmotionID.Happy, "さん、に、いち…", "うちゅうにも ごはん あるかニャ");
    public static PlayDecoRootStateMachine BuildSand() => Do("build with sand", "knead", 6, EmotionID.Happy, "ぺたぺた…", "ここが ぼくの へやニャ");
    public static PlayDecoRootStateMachine Balance() => Do("balance on the ball", "stumble", 4, EmotionID.Happy, "おっとっと！", "みてみてニャ！");
    public static PlayDecoRootStateMachine PlayPiano() => Do("play the piano", "knead", 7, EmotionID.Onpu, "ねこふんじゃ…ないニャ！", "ポロロン♪");
    public static PlayDecoRootStateMachine BeatDrum() => Do("beat the drum", "hammer", 5, EmotionID.Onpu, "ドンニャ、ドンドンニャ♪", "おなかに ひびくニャ");
    public static PlayDecoRootStateMachine DanceAlong() => Do("dance to the music", "dance", 5, EmotionID.Onpu, "この きょく、すきニャ♪", "ステップ、ステップニャ♪");
    public static PlayDecoRootStateMachine HugHayCat() => Do("hug the cat of hay", "cuddle", 3, EmotionID.Heart, "おおきい ともだちニャ", "へんじ しないニャ…");
    public static PlayDecoRootStateMachine SmellFish() => Do("look into the well", "sniff", 4, EmotionID.Kira, "さかなの においニャ", "おーい…おーい…");
    public static PlayDecoRootStateMachine SellIce() => Do("sell shaved ice", "present_work", 3, EmotionID.Happy, "つめたいニャよ〜！", "いちごが おすすめニャ");
    public static PlayDecoRootStateMachine WaitForIce() => Do("wait for ice", "clap", 3, EmotionID.Kira, "レモンニャ！ いや、いちごニャ！", "キーンと くるニャ");
    public static PlayDecoRootStateMachine HugYarn() => Do("hug the yarn", "cuddle", 3, EmotionID.Heart, "けいとニャ…けいとニャ…", "これは しごとニャ");
    public static PlayDecoRootStateMachine Scratch() => Do("scratch the post", "knead", 6, EmotionID.Happy, "バリバリバリ♪", "つめの おていれニャ");
    public static PlayDecoRootStateMachine CheerFloat() => Do("cheer the float", "clap", 4, EmotionID.Onpu, "わっしょいニャ！", "もちあがらないニャ…", "せーの…ぐぅ");

    /// <summary>All around the island, if nobody calls.</summary>
    public static PlayDecoRootStateMachine DriveAround()
    {
        var ride = new Machine<PlayDecoRootStateMachine>("drive around");
        var start = ride.Start("Here it comes", new ShowVehicle { Name = "bring the car" });
        var climb = ride.State("Get on", new GetOnVehicle { Name = "get on" }, Pose("SitDown", wait: false));
        var drive = ride.State("Drive", Mumble("ぶっぶー！", "まえよし、ねこよし！", "かぜが きもちいいニャ"), new RandomWalkVehicle { Name = "drive", MinTime = 14f, MaxTime = 22f });
        var stop = ride.State("Get off", new GetOffVehicle { Name = "get off" }, new ResetVehicle { Name = "back to its place" }, new HideVehicle { Name = "put the car away" }, Pose("SitUp"));
        var end = ride.Exit("Enough");
        start.To(climb, When.Done);
        climb.To(drive, When.Done);
        drive.To(stop, IsTapped).To(stop, When.Done);
        stop.To(end, When.Done);
        return ride;
    }

    /// <summary>Round and round, and then the world goes on turning.</summary>
    public static PlayDecoRootStateMachine BatheInTea()
    {
        var bath = new Machine<PlayDecoRootStateMachine>("bathe in tea");
        var settle = bath.Start("Settle down", Pose("SitDown"));
        var turn = bath.State("Turn", new AddSpeed { Name = "push", Speed = 70f, Time = 1.5f }, Mumble("いいかおりの おふろニャ", "のんじゃ だめニャよ？"), Wait(5f, 3f));
        var whirl = bath.State("Faster", new AddSpeed { Name = "push", Speed = 220f, Time = 2f }, Feel(EmotionID.Onpu), Say("くるくる まわるニャ〜！", "もっと はやくニャ！"), Wait(5f, 2f));
        var slow = bath.State("Enough", CalmDown(), new Stop { Name = "slow down", Time = 1.6f });
        var rise = bath.State("Get up", Pose("SitUp"));
        var dizzy = bath.State("Dizzy", Surround(FancyEffects.Dizzy), Say("せかいが まわるニャ…", "め、めが…"), Steps.Play(Acts.Of("seq_play_dizzy", "stumble", 2)));
        var end = bath.Exit("Never again. Until tomorrow");
        settle.To(turn, When.Done);
        turn.To(slow, IsTapped).To(whirl, When.Done);
        whirl.To(slow, IsTapped).To(slow, When.Done);
        slow.To(rise, new IsStop { Name = "it stands still" });
        rise.To(dizzy, When.Done);
        dizzy.To(end, When.Done);
        return bath;
    }

    /// <summary>There is one net for all: while one tries, the others clap.</summary>
    public static PlayDecoRootStateMachine CatchGoldfish()
    {
        var game = new Machine<PlayDecoRootStateMachine>("catch goldfish");
        var wait = game.Start("Whose turn is it?", new WaitOpenTire { Name = "wait for the net" }, Mumble("がんばれニャ！", "つぎ、ぼくの ばんニャ"), Steps.Play(Acts.Of("seq_fish_cheer", "clap", 2)));
        var scoop = game.State("Scoop", Say("そーっと…そーっと…", "いまニャ！"), Steps.Play(Acts.Of("seq_fish_scoop", "follow", 2)));
        var got = game.State("Got one", new ReleaseTire { Name = "pass the net on" }, Feel(EmotionID.Kira), Say("とったニャ〜！"), Steps.Play(Acts.Of("seq_fish_joy", "joy")));
        var lost = game.State("It got away", new ReleaseTire { Name = "pass the net on" }, Feel(EmotionID.Gakkari), Say("また にげたニャ…"), Steps.Play(Acts.Of("seq_fish_lost", "pause_shy")));
        var calm = game.State("Calm down", CalmDown());
        var end = game.Exit("Enough");
        wait.To(calm, IsTapped).To(scoop, When.Done);
        scoop.To(calm, IsTapped).To(got, When.Done, When.Chance(50)).To(lost, When.Done);
        got.To(calm, When.Done);
        lost.To(calm, When.Done);
        calm.To(end, IsTapped).To(wait, When.Done, When.Chance(65)).To(end, When.Done);
        return game;
    }

    /// <summary>Just one. And one more.</summary>
    public static PlayDecoRootStateMachine EatTreat()
    {
        var meal = new Machine<PlayDecoRootStateMachine>("eat a treat");
        var choose = meal.Start("Which one?", Mumble("どれに しようかニャ…", "くんくん…やきたてニャ！"), Steps.Play(Acts.Of("seq_treat_choose", "sniff")));
        var eat = meal.State("Eat", Eat());
        var more = meal.State("One more", Feel(EmotionID.Kira), Say("もう ひとつだけニャ！", "ここからは べつばらニャ"), Eat());
        var joy = meal.State("That was good", CalmDown(), Steps.Play(Acts.Of("seq_treat_joy", "joy")));
        var end = meal.Exit("Full");
        choose.To(joy, IsTapped).To(eat, When.Done);
        eat.To(joy, IsTapped).To(more, When.Done, When.Chance(60)).To(joy, When.Done);
        more.To(joy, IsTapped).To(joy, When.Done);
        joy.To(end, When.Done);
        return meal;

        static EatDeco Eat() => new() { Name = "eat" };
    }

    static PlayDecoRootStateMachine Sit(string name, params string[] words) => Rest(name, "SitDown", "SitUp", [Wait(12f, 14f), Mumble(words)]);

    static PlayDecoRootStateMachine Nap(string name, params string[] words) => Rest(name, "SleepStart", "SleepEnd", [Wait(14f, 16f), Surround(EffectId.Sleeping), Mumble(words)]);

    static PlayDecoRootStateMachine Rest(string name, string down, string up, UniversalActionParam[] meanwhile)
    {
        var rest = new Machine<PlayDecoRootStateMachine>(name);
        var settle = rest.Start("Settle down", Pose(down));
        var stay = rest.State("Stay", meanwhile);
        var rise = rest.State("Get up", CalmDown(), Pose(up));
        var end = rest.Exit("Enough");
        settle.To(stay, When.Done);
        stay.To(rise, IsTapped).To(rise, When.Done);
        rise.To(end, When.Done);
        return rest;
    }

    /// <summary>Hard at it for a while, and then very pleased.</summary>
    static PlayDecoRootStateMachine Do(string name, string motion, int times, EmotionID mood, params string[] words)
    {
        var play = new Machine<PlayDecoRootStateMachine>(name);
        var act = play.Start("Play", Mumble(words), Steps.Play(Acts.Of($"seq_play_{motion}", motion, times)));
        var again = play.State("Play on", Feel(mood), Steps.Play(Acts.Of($"seq_play_{motion}_on", motion, times)));
        var joy = play.State("What fun", CalmDown(), Steps.Play(Acts.Of("seq_play_joy", "joy")));
        var end = play.Exit("Enough");
        act.To(joy, IsTapped).To(again, When.Done);
        again.To(joy, IsTapped).To(joy, When.Done);
        joy.To(end, When.Done);
        return play;
    }
}
