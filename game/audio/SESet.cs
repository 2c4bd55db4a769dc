namespace Mewkin2;

/// <summary>Sound effects that are loaded together.</summary>
public sealed class SESet : DataAsset
{
    [Saved] AudioData[] audioDatas = [];

    public SESet() { }

    public SESet(AudioData[] sounds) => audioDatas = sounds;

    public AudioData[] AudioDatas => audioDatas;
}
