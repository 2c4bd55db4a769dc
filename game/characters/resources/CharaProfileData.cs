using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>What belongs to a personality.</summary>
public sealed class CharaProfileData : DataAsset
{
    const string NoName = "情報なし";

    [Serializable]
    public sealed class Data
    {
        public int UniqueProfileId;
        public Color BgColor = Color.White;
        public Sequence? IdleSequence;
    }

    public Data[] datas = [];

    public Data? GetData(int uniqueProfileId)
    {
        foreach (var data in datas)
            if (data.UniqueProfileId == uniqueProfileId)
                return data;
        return null;
    }

    public Color GetBgColor(int uniqueProfileId) => GetData(uniqueProfileId)?.BgColor ?? Color.White;
    public Sequence? GetIdleSequence(int uniqueProfileId) => GetData(uniqueProfileId)?.IdleSequence;
    public string GetName(int uniqueProfileId) => ServerDataManager.I.CharaPersonality.Get(uniqueProfileId)?.Name ?? NoName;
}
