using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// The cache of the fixed data: one file a table, so that unchanged tables are never downloaded again. Files are read
/// and written away from the main thread.
/// </summary>
public partial class ServerDataManager
{
    public static readonly string Format_SaveFixedDataKey = "FixedData{0}";

    class FixedData<T>
    {
        public T[]? Values;
    }

    /// <summary>One table: where a load carries it, and which store it fills.</summary>
    abstract class FixedTable
    {
        public abstract bool IsIn(FixedDataList list, bool emptyToo);
        public abstract void Write(FixedDataList list);

        /// <summary>Reads the cached rows, and gives what stores them. False when the file is damaged or gone.</summary>
        public abstract bool Read(out Action<ServerDataManager> store);
    }

    sealed class FixedTable<T>(Func<FixedDataList, T[]?> rows, Action<ServerDataManager, T[]?> save) : FixedTable
    {
        /// <summary>The server numbers the tables by their places in the list.</summary>
        static readonly int id = Array.FindIndex(typeof(FixedDataList).GetFields(), static field => field.FieldType == typeof(T[])) + 1;

        /// <summary>Whoever stored the table has noted its version beside it.</summary>
        static bool WasStored => FileSaveData.Create($"{NetworkManager.Key_SaveFixedSummaryDataPrefix}{id}").Exists;

        public override bool IsIn(FixedDataList list, bool emptyToo) => rows(list) is { } values && (emptyToo || values.Length > 0);

        public override void Write(FixedDataList list) => SaveFixedData(rows(list));

        public override bool Read(out Action<ServerDataManager> store)
        {
            var values = LoadFixedData<T>();
            store = data => save(data, values);
            var file = FileSaveData.Create(GetKey<T>());
            return values is not null || !file.Exists && !file.IsDamaged && !WasStored;
        }
    }

    /// <summary>
    /// In the order in which they are stored, because some rows make others: lures come after the items, their catches
    /// after the lures and the fishing spots, the recipes after the catches.
    /// </summary>
    static readonly FixedTable[] fixedTables =
    [
        new FixedTable<Item>(list => list.Items, (data, rows) => data.Item.Save(rows)),
        new FixedTable<StoreItem>(list => list.StoreItem, (data, rows) => data.StoreItem.Save(rows)),
        new FixedTable<Facility>(list => list.Facilities, (data, rows) => data.Facility.Save(rows)),
        new FixedTable<FacilityLevel>(list => list.FacilityLevel, (data, rows) => data.FacilityLevel.Save(rows)),
        new FixedTable<ReduceTimeCost>(list => list.ReduceTimeCost, (data, rows) => data.ReduceTimeCost.Save(rows)),
        new FixedTable<FacilityAnimal>(list => list.FacilityAnimal, (data, rows) => data.FacilityAnimal.Save(rows)),
        new FixedTable<FacilityAnimalType>(list => list.FacilityAnimalType, (data, rows) => data.FacilityAnimalType.Save(rows)),
        new FixedTable<ColorVariation>(list => list.ColorVariation, (data, rows) => data.ColorVariation.Save(rows)),
        new FixedTable<DecoTheme>(list => list.DecoTheme, (data, rows) => data.DecoTheme.Save(rows)),
        new FixedTable<Fishing>(list => list.Fishing, (data, rows) => data.Facility.Save(rows)),
        new FixedTable<FishingLevel>(list => list.FishingLevel, (data, rows) => data.FacilityLevel.Save(rows)),
        new FixedTable<Lure>(list => list.Lure, (data, rows) => data.Lure.Save(rows)),
        new FixedTable<LureReward>(list => list.LureReward, (data, rows) => data.LureReward.Save(rows)),
        new FixedTable<Shipping>(list => list.Shipping, (data, rows) => data.Shipping.Save(rows)),
        new FixedTable<ShippingDestination>(list => list.ShippingDestination, (data, rows) => data.ShippingDestination.Save(rows)),
        new FixedTable<ShippingLevel>(list => list.ShippingLevel, (data, rows) => data.ShippingLevel.Save(rows)),
        new FixedTable<ShippingReward>(list => list.ShippingReward, (data, rows) => data.ShippingReward.Save(rows)),
        new FixedTable<Recipe>(list => list.Recipe, (data, rows) => data.Recipe.Save(rows)),
        new FixedTable<Research>(list => list.Research, (data, rows) => data.Research.Save(rows)),
        new FixedTable<PuzzleSkill>(list => list.PuzzleSkill, (data, rows) => data.PuzzleSkill.Save(rows)),
        new FixedTable<PuzzlePass>(list => list.PuzzlePass, (data, rows) => data.PuzzlePass.Save(rows)),
        new FixedTable<PuzzlePiece>(list => list.PuzzlePiece, (data, rows) => data.PuzzlePiece.Save(rows)),
        new FixedTable<ProfileIcon>(list => list.ProfileIcon, (data, rows) => data.ProfileIcon.Save(rows)),
        new FixedTable<ExpeditionGroup>(list => list.ExpeditionGroup, (data, rows) => data.ExpeditionGroup.Save(rows)),
        new FixedTable<Expedition>(list => list.Expedition, (data, rows) => data.Expedition.Save(rows)),
        new FixedTable<ExpeditionReward>(list => list.ExpeditionReward, (data, rows) => data.ExpeditionReward.Save(rows)),
        new FixedTable<Token>(list => list.Token, (data, rows) => data.Token.Save(rows)),
        new FixedTable<Tutorial>(list => list.Tutorial, (data, rows) => data.Tutorial.Save(rows)),
        new FixedTable<CharaSkin>(list => list.CharaSkin, (data, rows) => data.CharaSkin.Save(rows)),
        new FixedTable<SpawnObject>(list => list.SpawnObject, (data, rows) => data.SpawnObject.Save(rows)),
        new FixedTable<SubscriptionPass>(list => list.SubscriptionPass, (data, rows) => data.SubscriptionPass.Save(rows)),
        new FixedTable<SubscriptionPassLoginBonus>(
            list => list.SubscriptionPassLoginBonus,
            (data, rows) => data.SubscriptionPassLoginBonus.Save(rows)),
        new FixedTable<Deco>(list => list.Deco, (data, rows) => data.Deco.Save(rows)),
        new FixedTable<CharaModel>(list => list.CharaModel, (data, rows) => data.CharaModel.Save(rows)),
        new FixedTable<FacilityPlan>(list => list.FacilityPlan, (data, rows) => data.FacilityPlan.Save(rows)),
        new FixedTable<Area>(list => list.Area, (data, rows) => data.Area.Save(rows)),
    ];

    /// <summary>What was read of the cache before anybody asked for it; null as soon as the cache may have changed.</summary>
    Task<(Action<ServerDataManager>[] Stores, bool AreWhole)>? foreseen;

    /// <summary>Whether a load carries any table, be it empty.</summary>
    public static bool HasFixedData([NotNullWhen(true)] FixedDataList? list)
        => list is not null && Array.Exists(fixedTables, table => table.IsIn(list, emptyToo: true));

    public static string GetKey<T>() => string.Format(Format_SaveFixedDataKey, typeof(T).Name);

    /// <summary>
    /// Caches the tables that the load carries. Only once this has succeeded may their versions be recorded. A load is
    /// asked for one table: when it carries nothing but one empty table, that table has been emptied; empty tables beside
    /// others were just not asked for.
    /// </summary>
    public Task SaveAllFixedData(FixedDataList? list)
    {
        foreseen = null;
        if (list is null)
            return Task.CompletedTask;
        var tables = Array.FindAll(fixedTables, table => table.IsIn(list, emptyToo: false));
        if (tables.Length == 0 && Array.FindAll(fixedTables, table => table.IsIn(list, emptyToo: true)) is [var emptied])
            tables = [emptied];
        return Task.Run(() => Array.ForEach(tables, table => table.Write(list)));
    }

    /// <summary>Reads the cache in the background, so that filling the stores takes no time later.</summary>
    public void ForeseeFixedData() => foreseen = ReadFixedData();

    /// <summary>
    /// Fills the stores from the cache. When a file was damaged or is gone, the result is false, the stores stay as they were,
    /// since one table needs another, and nothing is cached any more: the tables must be checked and fetched anew, then this be
    /// called again.
    /// </summary>
    public async Task<bool> LoadAllFixedData()
    {
        var (stores, areWhole) = await (foreseen ?? ReadFixedData());
        foreseen = null;
        if (!areWhole)
        {
            SaveDataManager.DeleteFixedData();
            return false;
        }
        foreach (var store in stores)
            store(this);
        return true;
    }

    /// <summary>What fills each store, and whether no file was damaged.</summary>
    static Task<(Action<ServerDataManager>[] Stores, bool AreWhole)> ReadFixedData() => Task.Run(static () =>
    {
        var stores = new Action<ServerDataManager>[fixedTables.Length];
        var areWhole = true;
        Parallel.For(0, fixedTables.Length, i =>
        {
            if (!fixedTables[i].Read(out stores[i]))
                areWhole = false;
        });
        return (stores, areWhole);
    });

    public static void SaveFixedData<T>(T[]? values)
    {
        if (values is not null)
            FileSaveData.Create(GetKey<T>()).SetData(new FixedData<T> { Values = values });
    }

    /// <summary>Null when the table is not cached, or its file is damaged.</summary>
    public static T[]? LoadFixedData<T>() => FileSaveData.Create(GetKey<T>()).GetData<FixedData<T>>().Values;
}
