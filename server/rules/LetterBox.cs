using System.Net;
using System.Text;

namespace Server;

/// <summary>What the mayor writes to the player: a welcome, a word now and then, and the day after a letter to him, his answer.</summary>
public sealed class LetterBox(Player player)
{
    const int MostAnswers = 20;

    static readonly (int Level, string Words)[] news =
    [
        (0, "よう きてくれたのう。この島は、きみの すきなように してよいのじゃ。\nいそぐことは ひとつも ない。パンは まっていてくれるし、みゅーきんは たいてい ねておる。\nわしも そろそろ ひるねの じかんじゃ。では また。"),
        (5, "島から いい においが するのう。\nにおいを たどれば、わしも みちに まよわん。きみの おかげじゃ。"),
        (8, "となりの島の 村長が「うらやましい」と いうておった。\nわしは「そうじゃろう」と だけ こたえた。30回ほど な。"),
        (12, "むかし、この島には 石と わしの いすしか なかった。\nいまは いすが みつからん。にぎやかで けっこうな ことじゃ。"),
        (16, "きみの 島の ちずを かきなおしたら、紙が たりなくなった。\nうらにも かいたので、ひっくりかえして 見てくれ。"),
        (20, "わしの 村長の たすきを、きみに ゆずろうと おもう。\n…と ゆめの中で いうた。おきたら、まだ わしの くびに あった。ざんねんじゃ。"),
    ];

    static readonly string[] answers =
    [
        "手紙を ありがとう。2回 よんで、1回 ねた。\nだいじな ことは、ねると よく わかるのじゃ。",
        "ありがたく よんだぞ。ゆっくり うなずいておいた。\nゆっくりすぎて、ねていると おもわれた。",
        "いい 手紙じゃった。かべに はったら、みゅーきんが あつまって ながめておる。\n字は よめんらしい。",
    ];

    DateTime Now => player.Clock.Now;

    IEnumerable<Letter> Arrived => player.Letters.Where(letter => letter.ArrivesAt <= Now);

    /// <summary>Brings what the mayor has to say by now.</summary>
    public void Deliver()
    {
        foreach (var (level, words) in news)
            if (player.User.MaxAreaLevel >= level && player.Letters.Find($"{level}") is null)
                player.Letters.Add(new Letter { Id = $"{level}", Words = words, ArrivesAt = Now });
        foreach (var letter in Arrived)
            letter.IsTold = true;
    }

    /// <summary>The player has written. Whoever writes often gets one answer a day, to the last letter.</summary>
    public void Answer(string words)
    {
        var written = player.Letters.Where(static letter => letter.About != "").ToArray();
        if (Array.Find(written, letter => letter.ArrivesAt > Now) is { } coming)
        {
            coming.About = words;
            return;
        }
        foreach (var old in written.SkipLast(MostAnswers - 1))
            player.Letters.Remove(old);
        player.Letters.Add(new Letter
        {
            Id = Belongings.NewId(),
            Words = answers[player.Clock.Today.DayNumber % answers.Length],
            About = words,
            ArrivesAt = player.Clock.Tomorrow,
        });
    }

    public UserMessageSummary Summary() => new() { UnreadCount = Arrived.Count(static letter => !letter.IsRead) };

    /// <summary>The page on which the player reads all of them, the latest first.</summary>
    public string Read()
    {
        var page = new StringBuilder("<h1>村長の モナカより</h1>");
        foreach (var letter in Arrived.OrderByDescending(static letter => letter.ArrivesAt).ToArray())
        {
            page.Append(letter.IsRead ? "<hr>" : "<h2>あたらしい 手紙</h2>");
            if (letter.About != "")
                page.Append($"<p><small>きみの 手紙「{Plain(letter.About)}」</small></p>");
            page.Append($"<p>{Plain(letter.Words)}</p>");
            letter.IsRead = true;
        }
        return page.ToString();
    }

    static string Plain(string words) => WebUtility.HtmlEncode(words).Replace("\n", "<br>");
}
