/*
 * Holds a table of item kinds with whole-number weights and draws one by chance, each as likely as
 * its share of the total weight.
 */
namespace Mewkin2.Puzzle;

/// <summary>What may lie in a piece, and how often.</summary>
public sealed class PuzzleDropItemConfig : DataAsset
{
    public enum ItemType
    {
        Water = 0,
        Sun = 1,
        Manure = 2,
        Music = 3,
    }

    [Serializable]
    public sealed class DropItemInfo
    {
        public ItemType ItemType;
        public int Weight;
    }

    public List<DropItemInfo> Infos = [];

    /// <summary>What somebody finds who begins a new table.</summary>
    public void Reset() => Infos =
    [
        new() { ItemType = ItemType.Water, Weight = 2 }, new() { ItemType = ItemType.Sun, Weight = 2 },
        new() { ItemType = ItemType.Manure, Weight = 1 }, new() { ItemType = ItemType.Music, Weight = 2 },
    ];

    /// <exception cref="InvalidOperationException">Nothing has a weight.</exception>
    public ItemType Lot()
    {
        // A lone entry is taken whatever its weight, even 0.
        if (Infos.Count == 1)
            return Infos[0].ItemType;
        // The draw runs from 1 to the total, and each entry passed takes its weight off. With
        // weights 2, 2, 1, 2 a draw of 5 becomes 3, then 1, which Manure covers.
        var draw = Random.Shared.Next(Infos.Sum(static info => info.Weight)) + 1;
        foreach (var info in Infos)
        {
            if (info.Weight > 0 && info.Weight >= draw)
                return info.ItemType;
            draw -= info.Weight;
        }
        throw new InvalidOperationException("Invalid Calc");
    }
}
