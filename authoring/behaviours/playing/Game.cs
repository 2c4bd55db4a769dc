namespace Authoring.Behaviours.Playing;

/// <summary>What Mewkins do at decorations. A tap tells them that it is enough.</summary>
static partial class Game
{
    public static PlayDecoRootStateMachine BenchTalk() => Sit("sit on the bench", "ふぅ、ひとやすみニャ", "となり、あいてるニャよ", "いい ながめニャ〜");
    public static PlayDecoRootStateMachine Lunch() => Feast("have lunch", "nibble", "nibble", "いただきますニャ！", "おかわり あるかニャ？", "それ、ひとくち…");
    public static PlayDecoRootStateMachine CountRings() => Sit("count the rings", "いち、に、さん…ぐぅ", "この 木、せんぱいニャ");
    public static PlayDecoRootStateMachine RideMoon() => Sit("ride the moon", "つきは ちょっと ひんやりニャ", "うさぎは いないニャ");
    public static PlayDecoRootStateMachine HideAway() => Sit("sit in the hut", "ここは ひみつニャ", "あいことばは？ …ニャ！", "みんな しってる ひみつニャ");
    public static PlayDecoRootStateMachine DrinkTea() => Feast("drink tea", "blow", "nibble", "あちちっ…ふーふー", "おさとう、みっつニャ", "ねこじたの じかんニャ");
    public static PlayDecoRootStateMachine DontNibble() => Sit("sit on a macaron", "かじってないニャ", "…ちょっとだけニャ");
    public static PlayDecoRootStateMachine FitExactly() => Sit("sit in the box", "ぴったりニャ！", "はこは いいものニャ", "でないニャよ");
    public static PlayDecoRootStateMachine RideLadybird() => Sit("ride the ladybird", "しゅっぱーつ！", "…とばないニャ");
    public static PlayDecoRootStateMachine RideFish() => Sit("ride the fish", "はいよー、おさかなニャ！", "なかなか うみに つかないニャ", "もう いっしゅうニャ！");
    public static PlayDecoRootStateMachine RideTrain() => Sit("ride the train", "がたん、ごとんニャ", "えきべん、まだかニャ？", "きっぷを はいけんニャ");
    public static PlayDecoRootStateMachine EatDumplings()
        => Feast("eat dumplings", "nibble", "nibble", "もちもちニャ…", "みどりは ゆずらないニャ", "はなより おだんごニャ");

    public static PlayDecoRootStateMachine WatchShips() => Sit("watch the ships", "船が おじぎしたニャ", "ここなら まいごに ならないニャ", "れんが、ぼくも はこんだニャ");
    public static PlayDecoRootStateMachine WarmPaws() => Sit("warm the paws", "あしゆ、ほかほかニャ〜", "ころりーん…いい おとニャ", "うえの すず、だれのかニャ？");
    public static PlayDecoRootStateMachine Soak() => Sit("soak in the bath", "ごくらくニャ〜", "あと 100まで かぞえるニャ", "とけるニャ…", "せなか、ながすニャよ");

    public static PlayDecoRootStateMachine Holiday() => Nap("lie in the shade", "きょうは おやすみニャ", "なみの おと…すぅ");
    public static PlayDecoRootStateMachine SleepInHay() => Nap("sleep in the hay", "おひさまの においニャ", "ちくちく…すやすや");
    public static PlayDecoRootStateMachine SleepInHammock() => Nap("sleep in the hammock", "ゆれてるニャ…すぅ", "おこさないでニャ");

    public static PlayDecoRootStateMachine WatchWater() => Do("watch the water", "follow", 3, EmotionID.Kira, "おさかな、いるニャ？", "つめたっ！");
    public static PlayDecoRootStateMachine LookAtStars() => Do("look at the stars", "gaze", 3, EmotionID.Kira, "おさかなざ、はっけんニャ！", "ながれぼしニャ！");
    public static PlayDecoRootStateMachine Balance() => Do("balance on the ball", "stumble", 4, EmotionID.Happy, "おっとっと！", "みてみてニャ！");
    public static PlayDecoRootStateMachine HugHayCat()
        => Do("hug the cat of hay", "cuddle", 3, EmotionID.Heart, "おおきい ともだちニャ", "へんじ しないニャ…");
    public static PlayDecoRootStateMachine SmellFish() => Do("look into the well", "sniff", 4, EmotionID.Kira, "さかなの においニャ", "おーい…おーい…");
    public static PlayDecoRootStateMachine SellIce()
        => Do("sell shaved ice", "present_work", 3, EmotionID.Happy, "つめたいニャよ〜！", "いちごが おすすめニャ");
    public static PlayDecoRootStateMachine WaitForIce() => Do("wait for ice", "clap", 3, EmotionID.Kira, "レモンニャ！ いや、いちごニャ！", "キーンと くるニャ");
    public static PlayDecoRootStateMachine HugYarn() => Do("hug the yarn", "cuddle", 3, EmotionID.Heart, "けいとニャ…けいとニャ…", "これは しごとニャ");
    public static PlayDecoRootStateMachine Scratch() => Do("scratch the post", "knead", 6, EmotionID.Happy, "バリバリバリ♪", "つめの おていれニャ");
    public static PlayDecoRootStateMachine WaitForWheel()
        => Do("wait for the wheel", "gaze", 3, EmotionID.Kira, "つぎの けいとだまに のるニャ", "たかいニャ〜！", "目が まわるニャ…");
    public static PlayDecoRootStateMachine SellBalloons()
        => Do("sell balloons", "present_work", 3, EmotionID.Happy, "ひとつ いかがニャ？", "とばされそうニャ！");
    public static PlayDecoRootStateMachine PlayLord()
        => Do("play the lord", "salute", 3, EmotionID.Happy, "くるしゅうないニャ", "おもてを あげるニャ！", "とのは おひるねニャ");
    public static PlayDecoRootStateMachine WaitForTock()
        => Do("wait for the tock", "follow", 3, EmotionID.Kira, "…くるニャ…", "カコーン！…ニャ", "もう いっかいニャ");
    public static PlayDecoRootStateMachine RakeSand() => Do("rake the sand", "knead", 5, EmotionID.Happy, "しずかな きもちニャ…", "あしあとも もようニャ");
    public static PlayDecoRootStateMachine CheerFloat()
        => Do("cheer the float", "clap", 4, EmotionID.Onpu, "わっしょいニャ！", "もちあがらないニャ…", "せーの…ぐぅ");
}
