namespace Mewkin2;

/// <summary>One point of an area's walk graph as it was authored.</summary>
[Serializable]
public sealed class MovePointData
{
    [Saved] int id;
    [Saved] Vector3 wp;
    [Saved] List<int> cpIds = [];

    public MovePointData() { }

    public MovePointData(int id, Vector3 position) => (this.id, wp) = (id, position);

    /// <summary>The record's place in the asset.</summary>
    public int Id => id;

    public Vector3 WorldPos => wp;
    public List<int> ConnectPointIds => cpIds;
}
