/*
 * Shuffles, draws by weight, converts between grids and flat arrays, and deletes folders, in
 * methods that keep no state here. The list and array shuffles use random numbers differently, so
 * one seed need not give both the same order. The weighted draw takes its number from GlobalRandom
 * instead.
 */
using Mewkin2.Net;

namespace Mewkin2;

public static partial class Utility
{
    /// <summary>A shuffled copy.</summary>
    public static List<T> Shuffle<T>(IEnumerable<T> list, Random? random = null)
    {
        var copy = list.ToList();
        ShuffleSelf(copy, random);
        return copy;
    }

    public static void ShuffleSelf<T>(IList<T> list, Random? random = null)
    {
        // Spelled out because Random alone, in an expression, means this class's method.
        random ??= System.Random.Shared;
        for (var i = 0; i < list.Count; i++)
        {
            // NextDouble stays below 1, so j runs from i to the last index: with 5 items, i = 3
            // and a draw of 0.9 it is 3 + 1 = 4.
            var j = i + (int)(random.NextDouble() * (list.Count - i));
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    public static void Shuffle<T>(ref T[]? array, Random? random = null)
    {
        if (array is null)
            return;
        random ??= System.Random.Shared;
        for (var k = array.Length - 1; k > 0; k--)
        {
            var a = random.Next(k + 1);
            (array[a], array[k]) = (array[k], array[a]);
        }
    }

    /// <summary>Draws one pair; the greater its weight, the likelier. Null when no weight is positive.</summary>
    public static WeightValuePair? Random(WeightValuePair[]? pairs)
    {
        if (pairs is null)
            return null;
        var total = 0;
        foreach (var pair in pairs)
            total += pair.Weight;
        var draw = GlobalRandom.Range(0, total);
        WeightValuePair? fallback = null;
        foreach (var pair in pairs)
        {
            if (pair.Weight >= 1)
                fallback ??= pair;
            // With weights 2, 0, 3 and a draw of 3, taking off 2 leaves 1, the zero weight is
            // passed over, and 1 < 3 picks the third.
            if (draw < pair.Weight)
                return pair;
            draw -= pair.Weight;
        }
        return fallback;
    }

    public static int[] FlattenArray(int[,] cells) => cells.Cast<int>().ToArray();

    public static int[,] UnflattenArray(int[] flat, int rows, int cols)
    {
        // Row by row, as FlattenArray lays them out: with 3 columns, cell (1, 2) is flat[5].
        var cells = new int[rows, cols];
        for (var i = 0; i < rows; i++)
            for (var j = 0; j < cols; j++)
                cells[i, j] = flat[i * cols + j];
        return cells;
    }

    /// <summary>Deletes the folder with everything in it, read-only files included.</summary>
    public static void DeleteDirectory(string path)
    {
        if (!Directory.Exists(path))
            return;
        // Replaces the default, which skips hidden and system files; linked folders are not
        // entered.
        var everyFile = new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };
        foreach (var file in Directory.EnumerateFiles(path, "*", everyFile))
            File.SetAttributes(file, FileAttributes.Normal);
        Directory.Delete(path, recursive: true);
    }
}
