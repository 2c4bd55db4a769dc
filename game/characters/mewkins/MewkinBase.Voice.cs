namespace Mewkin2;

// Two cats side by side can be told apart with closed eyes, and each sounds the same tomorrow.
public abstract partial class MewkinBase
{
    const int Pitches = 9;
    const float PitchStep = 0.03f, SyllableTime = 0.11f;

    readonly int voiceOfStrangers = GlobalRandom.Range(0, (int)Voice.Max * Pitches);
    int lastMew;

    public Voice VoiceType => (Voice)(VoiceNumber % (int)Voice.Max);

    /// <summary>How much higher or lower than others of its kind it speaks.</summary>
    public float VoicePitch => 1f + (VoiceNumber / (int)Voice.Max % Pitches - Pitches / 2) * PitchStep;

    int VoiceNumber
    {
        get
        {
            if (MewkinData?.UniqueCharaId is not { Length: > 0 } id)
                return voiceOfStrangers;
            var sum = 0;
            foreach (var letter in id)
                sum = (sum * 31 + letter) & 0xffff;
            return sum;
        }
    }

    /// <summary>One of so many ways to mew, and never the same twice running.</summary>
    public int NextMew(int ways) => lastMew = ways < 2 ? 0 : (lastMew + GlobalRandom.Range(1, ways)) % ways;

    public void Mew()
    {
        var mews = VoiceType == Voice.Feminine ? SE_ID.Mews_Girl : SE_ID.Mews_Boy;
        Speak(mews[NextMew(mews.Length)], VoicePitch);
    }

    /// <summary>A few syllables for a line that is read, more for a longer one. A question goes up at its end.</summary>
    public async Task Babble(string line)
    {
        var syllables = Math.Clamp(line.Length / 6, 2, 5);
        var pitch = VoicePitch * (VoiceType == Voice.Feminine ? 1f : 0.78f);
        for (var i = 0; i < syllables; i++)
        {
            var melody = i == syllables - 1 && line.AsSpan().TrimEnd().EndsWith("？") ? 1.2f : GlobalRandom.Range(0.94f, 1.06f);
            Speak(SE_ID.UI_Message_Text, pitch * melody);
            await Wait.Seconds(SyllableTime, DestroyToken);
        }
    }

    static void Speak(int sound, float pitch)
    {
        if (SoundManager.GetInstance()?.SE.Play(sound) is { } voice)
            voice.Pitch = pitch;
    }
}
