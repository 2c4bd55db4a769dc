using Mewkin2.Net;

namespace Mewkin2;

// Further keys, for the records of lists that sort or filter by more than ISortableData.

public interface ISortableSizeData
{
    ObjectSize SortObjectSize { get; }
}

public interface ISortableDecoData
{
    DateTime SortLastUseTime { get; }
    UserDeco? FilterUserDecoInfo { get; }
}

public interface ISortableCharaModelData
{
    DateTime SortLastUseTime { get; }
    int Used { get; }
}

public interface ISortablePuzzlePassData
{
    PuzzlePass FilterPuzzlePassInfo { get; }
}

/// <summary>Marks the records of buildings.</summary>
public interface ISortableBuildingData;
