/*
 * Lets a character say one line, picked by chance from the candidates, in a balloon. The action
 * closes the character's balloon before it opens another, and asks the new one to close after the
 * duration.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

[UniversalAction(PathPrefix.Chara + "吹き出し/話す"), Desc("吹き出しで一言話します。")]
public sealed class Say : CharaActionParam
{
    [Slot("Texts"), Desc("言葉の候補")] public string[] Texts = [];
    [Slot("Duration"), Desc("表示秒数")] public float Duration = 2.5f;

    public override string GetReadableString() => string.Join(" / ", Texts);
    public override IUniversalAction Derive() => new SayImpl();
}

/// <summary>It goes on with what it does while the balloon is there.</summary>
public sealed class SayImpl : InstantMewkinAction<Say>
{
    ParameterBinding<string[]> m_Texts = "Texts";
    ParameterBinding<float> m_Duration = "Duration";

    protected override void Act(MewkinBase mewkin)
    {
        // Without texts or a balloon control it returns before Close, so a balloon already there
        // is left alone.
        if (m_Texts.Resolve(this) is not { Length: > 0 } texts || ServiceLocator<ICharaManager>.Instance?.TextBalloonControl is not { } balloons)
            return;
        balloons.Close(mewkin);
        // If no balloon opens, the duration is not even resolved.
        if (balloons.Open(mewkin, texts[GlobalRandom.Range(0, texts.Length)]) is { } balloon)
            balloon.CloseAfter(m_Duration.Resolve(this));
    }
}
