/*
 * Lets a Mewkin say one line in a balloon. Say holds the slots that a script fills, and its Derive
 * makes the SayImpl that resolves them and speaks within a single Act. Act rolls the chance,
 * chooses the text, closes the old balloon and only then looks whether a new one may open.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

[UniversalAction(PathPrefix.Chara + "吹き出し/話す"), Desc("吹き出しで一言話します。")]
public sealed class Say : CharaActionParam
{
    [Slot("Texts"), Desc("言葉の候補")] public string[] Texts = [];
    [Slot("Text"), Desc("スクリプトが作った言葉。あれば候補の代わりに話します"), Advanced] public string? Text;
    [Slot("Duration"), Desc("表示秒数")] public float Duration = 2.5f;
    [Slot("Percent"), Desc("話す確率(%)"), Advanced] public int Percent = 100;

    public override string GetReadableString() => string.Join(" / ", Texts);
    public override IUniversalAction Derive() => new SayImpl();
}

/// <summary>It goes on with what it does while the balloon is there.</summary>
public sealed class SayImpl : InstantMewkinAction<Say>
{
    ParameterBinding<string[]> m_Texts = "Texts";
    ParameterBinding<string> m_Text = "Text";
    ParameterBinding<float> m_Duration = "Duration";
    ParameterBinding<int> m_Percent = "Percent";

    protected override void Act(MewkinBase mewkin)
    {
        var percent = m_Percent.Resolve(this);
        // The roll is 0 to 99, so 100 percent never stops here and 0 does each time. A lost roll
        // leaves an older balloon open.
        if (GlobalRandom.Range(0, 100) >= percent)
            return;
        if (Choose() is not { } text || ServiceLocator<ICharaManager>.Instance?.TextBalloonControl is not { } balloons)
            return;
        // The old balloon goes even if the checks below then keep the new one from opening.
        balloons.Close(mewkin);
        // What is said only now and then can wait for a better moment.
        if (TextBalloonControl.IsBehindHouse(mewkin) || percent < 100 && TextBalloonControl.CoversFace(mewkin, text))
            return;
        if (balloons.Open(mewkin, text) is { } balloon)
            balloon.CloseAfter(m_Duration.Resolve(this));
    }

    string? Choose()
    {
        // An empty text counts as none, and the candidates take over. Without candidates null
        // makes Act return before it closes anything.
        if (m_Text.Resolve(this) is { Length: > 0 } text)
            return text;
        return m_Texts.Resolve(this) is { Length: > 0 } texts ? texts[GlobalRandom.Range(0, texts.Length)] : null;
    }
}
