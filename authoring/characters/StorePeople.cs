/*
 * Registers the store's staff and its customers as templates, built by CharaContent.Somebody from
 * a fur and a costume. Staff are listed singly in Declare, while customers come from a table by
 * area, where the place in the row becomes part of the path.
 */
using Authoring.Models;
using Authoring.Models.Costumes;

namespace Authoring.Characters;

/// <summary>Who serves in the store, and who comes there: cats from other islands, each dressed for the trip.</summary>
sealed class StorePeople : IContent
{
    /// <summary>As many as the server knows looks, for each area.</summary>
    static readonly Dictionary<int, (MewkinFur Fur, Costume? Costume)[]> customers = new()
    {
        [101] =
        [
            (MewkinFur.Tabby, new Raincoat("#7CCBC0")),
            (MewkinFur.Socks, new StrawHat()),
            (MewkinFur.Patches, new Muffler()),
            (MewkinFur.Points, new SailorSuit("#E58CA0", "#FFC93C")),
            (MewkinFur.Plain, new AcornCap()),
            (MewkinFur.Tabby, new Overalls("#E9776B", "#7CCBC0")),
            (MewkinFur.Socks, new SailorSuit()),
            (MewkinFur.Patches, new StrawHat("#5DB5AC", "#FFB7C4")),
        ],
        // Out of the hot water, and hungry.
        [102] =
        [
            (MewkinFur.Plain, new Yukata()),
            (MewkinFur.Tabby, new Muffler("#8A6BB8", "#FFC93C")),
            (MewkinFur.Socks, new Yukata("#F2B6C4", "#5B6FA8", "#FFF6E0")),
            (MewkinFur.Points, new AcornCap("#C08A3C")),
            (MewkinFur.Patches, new Yukata("#7FB58E", "#FFF6E0", "#F2785C")),
            (MewkinFur.Tabby, new Pajamas()),
            (MewkinFur.Points, new Yukata("#F3BB3F", "#B5533C", "#FFF6E0")),
            (MewkinFur.Socks, new StrawHat("#B5533C", "#E9C46A")),
        ],
    };

    public void Declare(ContentList list)
    {
        // The same cat stands under two paths, in an apron and in a yukata, with endings that
        // match the areas 101 and 102 of the customers.
        Add<UniqueNPC>(list, "chara/chr_20017_0101", MewkinFur.Patches, new Apron("#F2785C", "#FFF6E0"));
        Add<UniqueNPC>(list, "chara/chr_20017_0102", MewkinFur.Patches, new Yukata("#5B6FA8", "#FFF6E0", "#F2785C"));
        Add<StoreCustomerMewkin>(list, "chara/chr_20020", MewkinFur.Points, new Waistcoat("#8A6BB8"));
        // The area is padded to four digits and the guest's number, counted from 1, to two: the
        // first guest of area 101 is chara/chr_20021_0101_01 and the eighth ends in _08.
        // Reordering a row therefore gives paths to other looks, and new guests belong at its end.
        foreach (var (area, guests) in customers)
            foreach (var (i, (fur, costume)) in guests.Index())
                Add<StoreCustomerMewkin>(list, $"chara/chr_20021_{area:D4}_{i + 1:D2}", fur, costume);
    }

    /// <summary>
    /// The path serves twice, as the key in the list and as the source of the template's name.
    /// </summary>
    static void Add<T>(ContentList list, string path, MewkinFur fur, Costume? costume) where T : MewkinBase, new()
        => list.Add(path, () => CharaContent.Somebody<T>(path, fur, costume));
}
