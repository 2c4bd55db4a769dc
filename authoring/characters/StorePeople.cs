using Authoring.Models;
using Authoring.Models.Costumes;
using Engine;
using Mewkin2;

namespace Authoring.Characters;

/// <summary>Who serves in the store, and who comes there: cats from other islands, each dressed for the trip.</summary>
sealed class StorePeople : IContent
{
    /// <summary>As many as the server knows looks.</summary>
    static readonly (MewkinFur Fur, Costume? Costume)[] Customers =
    [
        (MewkinFur.Tabby, new Raincoat("#7CCBC0")), (MewkinFur.Socks, new StrawHat()), (MewkinFur.Patches, new Muffler()), (MewkinFur.Points, new SailorSuit("#E58CA0", "#FFC93C")),
        (MewkinFur.Plain, new AcornCap()), (MewkinFur.Tabby, new Overalls("#E9776B", "#7CCBC0")), (MewkinFur.Socks, new SailorSuit()), (MewkinFur.Patches, new StrawHat("#5DB5AC", "#FFB7C4")),
    ];

    public void Declare(ContentList list)
    {
        Add<UniqueNPC>(list, "chara/chr_20017_0101", MewkinFur.Patches, new Apron("#F2785C", "#FFF6E0"));
        Add<StoreCustomerMewkin>(list, "chara/chr_20020", MewkinFur.Points, new Waistcoat("#8A6BB8"));
        for (var i = 0; i < Customers.Length; i++)
            Add<StoreCustomerMewkin>(list, $"chara/chr_20021_0101_{i + 1:D2}", Customers[i].Fur, Customers[i].Costume);
    }

    static void Add<T>(ContentList list, string path, MewkinFur fur, Costume? costume) where T : MewkinBase, new()
        => list.Add(path, () => CharaContent.Somebody<T>(path, fur, costume));
}
