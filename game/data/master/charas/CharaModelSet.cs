namespace Mewkin2.Net;

/// <summary>What a Mewkin wears. A head or body below 1 is the default one.</summary>
[Serializable]
public partial class CharaModelSet
{
    public int HeadModelId;
    public int EyeModelId;
    public int MouthModelId;
    public int BodyModelId;
    public int FaceAccessoryId; // 0: none

    public CharaModelSet() { }

    public CharaModelSet(CharaModelSet source) => Copy(source);

    public void Copy(CharaModelSet source)
    {
        HeadModelId = source.HeadModelId;
        EyeModelId = source.EyeModelId;
        MouthModelId = source.MouthModelId;
        BodyModelId = source.BodyModelId;
        FaceAccessoryId = source.FaceAccessoryId;
    }
}
