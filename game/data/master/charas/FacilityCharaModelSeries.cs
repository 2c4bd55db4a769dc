namespace Mewkin2.Net;

/// <summary>A costume series that a group of facilities reacts to, and the motion its wearers use there.</summary>
[Serializable]
public partial class FacilityCharaModelSeries : IServerData<int>
{
    public int FacilityCharaModelSeriesId;
    public int CharaModelSeriesId;
    public string MotionAssetName;

    public int GetKey() => FacilityCharaModelSeriesId;
}
