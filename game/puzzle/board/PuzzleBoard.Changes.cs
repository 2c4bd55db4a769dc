using Mewkin2.Net;

namespace Mewkin2.Puzzle;

// Boards that are rearranged on the device.
public sealed partial class PuzzleBoard
{
    public void ChangeMapTilt(int[] tilts, Net.PuzzleBoard board) => Begin(ChangeTilt(tilts, board.GetPieceIds()));

    /// <summary>Deals the same pieces so that each kind gathers on one side: all left at -100, all right at 100.</summary>
    int[,] ChangeTilt(int[] tilts, int[] ids)
    {
        var map = _initialMap.Copy();
        var lefts = new int[ids.Length];
        var rights = new int[ids.Length];
        for (var kind = 0; kind < ids.Length; kind++)
        {
            var count = _initialMap.Count(ids[kind]);
            lefts[kind] = (int)(Math.Clamp((100 - tilts[kind]) * 0.005f, 0f, 1f) * count);
            rights[kind] = count - lefts[kind];
        }
        // What is empty stays behind the pieces.
        var order = Enumerable.Range(0, ids.Length).OrderBy(kind => tilts[kind]).ToArray();
        var pieces = order.SelectMany(kind => Enumerable.Repeat(ids[kind], lefts[kind]))
            .Concat(order.SelectMany(kind => Enumerable.Repeat(ids[kind], rights[kind]))).ToArray();
        for (var i = 0; i < map.Length; i++)
            map[i / map.Rows(), i % map.Rows()] = i < pieces.Length ? pieces[i] : PuzzleConstant.InvalidItemId;
        PuzzleGenerate.Shuffle(map, 0, map.Columns() / 2);
        return PuzzleGenerate.Shuffle(map, map.Columns() / 2, map.Columns());
    }

    /// <summary>
    /// Pulls the item pieces apart, so that no two of a kind lie side by side. The
    /// board holds kinds by their place among the infos.
    /// </summary>
    public void ChangeSeparateItemPiece(PuzzlePieceInfo[] infos)
    {
        var map = Map.Copy();
        for (var kind = 0; kind < infos.Length; kind++)
            if (IsSeparable(infos, kind))
                Separate(map, infos, kind);
        Begin(map);
    }

    static bool IsSeparable(PuzzlePieceInfo[] infos, int kind)
        => (uint)kind < (uint)infos.Length
            && infos[kind].PuzzlePiece.PuzzlePieceType is not (PuzzlePieceType.Coin or PuzzlePieceType.Other);

    static void Separate(int[,] map, PuzzlePieceInfo[] infos, int kind)
    {
        var touching = Find(map, at => map[at.x, at.y] == kind && CheckAdjacent(map, kind, at.x, at.y)).ToArray();
        Random.Shared.Shuffle(touching);
        foreach (var cell in touching)
        {
            if (!CheckAdjacent(map, kind, cell.x, cell.y))
                continue;
            var places = Find(map, at => !IsSeparable(infos, map[at.x, at.y]) && !CheckAdjacent(map, kind, at.x, at.y)).ToArray();
            if (places.Length == 0)
                return;
            var place = places[Random.Shared.Next(places.Length)];
            (map[cell.x, cell.y], map[place.x, place.y]) = (map[place.x, place.y], map[cell.x, cell.y]);
        }
    }

    static IEnumerable<BoardPosition> Find(int[,] map, Predicate<BoardPosition> isWanted)
    {
        for (var x = 0; x < map.Columns(); x++)
            for (var y = 0; y < map.Rows(); y++)
                if (isWanted(new(x, y)))
                    yield return new(x, y);
    }
}
