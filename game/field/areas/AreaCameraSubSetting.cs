namespace Mewkin2;

/// <summary>Other edges for the camera, for as long as a part of the area is all that matters.</summary>
public sealed class AreaCameraSubSetting : Component
{
    [Serializable]
    public sealed class Data
    {
        public Bounds bounds;

        /// <summary>The farthest that the camera may be.</summary>
        public float maxDistance;

        [NotSaved] public int index;
    }

    public Data[] dataList = [];

    public Data? Get(int index)
    {
        if (!dataList.TryGetValue(index, out var data))
            return null;
        data.index = index;
        return data;
    }
}
