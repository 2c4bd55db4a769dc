/*
 * Lets a Mewkin greet now and then in a speech balloon. Act rolls whether it speaks at all, then
 * whether the words come from Always or from the list that ForNow finds fitting, and draws one
 * word from that list. The word is shown only if the place, the face and the other open balloons
 * allow it.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

[UniversalAction(PathPrefix.Chara + "吹き出し/あいさつ"), Desc("時間帯や、ひさしぶりかどうかに合わせて一言あいさつします。")]
public sealed class Greet : CharaActionParam
{
    [Slot("Always"), Desc("いつでも")] public string[] Always = [];
    [Slot("Morning"), Desc("5時から")] public string[] Morning = [];
    [Slot("Noon"), Desc("10時から")] public string[] Noon = [];
    [Slot("Evening"), Desc("16時から")] public string[] Evening = [];
    [Slot("Night"), Desc("20時から")] public string[] Night = [];
    [Slot("Missed"), Desc("何日か来なかったあと")] public string[] Missed = [];
    [Slot("Duration"), Desc("表示秒数")] public float Duration = 2.5f;

    public override IUniversalAction Derive() => new GreetImpl();
}

/// <summary>Not everybody says a word, and half of those who do say what suits the moment.</summary>
public sealed class GreetImpl : InstantMewkinAction<Greet>
{
    /// <summary>
    /// Of 100 tries about 45 get past the first roll, and some 22 of those use the fitting list.
    /// </summary>
    const int SpeakPercent = 45, FittingPercent = 50;

    ParameterBinding<string[]> m_Always = "Always",
        m_Morning = "Morning",
        m_Noon = "Noon",
        m_Evening = "Evening",
        m_Night = "Night",
        m_Missed = "Missed";
    ParameterBinding<float> m_Duration = "Duration";

    protected override void Act(MewkinBase mewkin)
    {
        if (GlobalRandom.Range(0, 100) >= SpeakPercent || ServiceLocator<ICharaManager>.Instance?.TextBalloonControl is not { } balloons)
            return;
        var choice = GlobalRandom.Range(0, 100) < FittingPercent ? ForNow(DateTime.Now.Hour) : m_Always;
        // An empty list means silence; a fitting list without words doesn't fall back to Always.
        if (choice.Resolve(this) is not { Length: > 0 } words)
            return;
        // Closed before the checks below, so the Mewkin's old balloon goes even when no new one
        // opens.
        balloons.Close(mewkin);
        var word = words[GlobalRandom.Range(0, words.Length)];
        if (TextBalloonControl.IsBehindHouse(mewkin) || TextBalloonControl.CoversFace(mewkin, word))
            return;
        // Two who say the same at once would sound like an echo.
        if (!balloons.BalloonList.Exists(other => other.label.Text == word) && balloons.Open(mewkin, word) is { } balloon)
            balloon.CloseAfter(m_Duration.Resolve(this));
    }

    /// <summary>
    /// A long absence goes before the hour. Otherwise 9 gives Morning, 10 gives Noon, and Night
    /// runs from 20 through 4.
    /// </summary>
    ParameterBinding<string[]> ForNow(int hour) => Visits.HasBeenAway ? m_Missed : hour switch
    {
        >= 5 and < 10 => m_Morning,
        >= 10 and < 16 => m_Noon,
        >= 16 and < 20 => m_Evening,
        _ => m_Night,
    };
}
