/*
 * Shows weeds, a brook and the scenes in which weeds, a chest or a rock are removed. Open grows
 * the weeds of one area on an otherwise bare island and points the camera at the middle one;
 * Palette goes on from there with the tool's screen. Remove and Rock play a removal, one from a
 * template of its own and the other on a rock taken out of the terrain.
 */
using Mewkin2.Net;
using Server;
using Vorneth;

namespace App.Shows;

/// <summary>What grows and lies about by itself.</summary>
static class WildShows
{
    /// <summary>Everything that comes up on the first island, in a row.</summary>
    [Show("weeds")]
    static void Weeds() => Open(101, 12f);

    /// <summary>The others come up on the second one.</summary>
    [Show("weeds-autumn")]
    static void AutumnWeeds() => Open(102, 12f);

    /// <summary>The tool lies beside one of them.</summary>
    [Show("weeds-palette")]
    static void Palette()
    {
        Open(101, 12f);
        // The tables come first, because the player's items are then made from the Item table,
        // three of each.
        SamplePlayer.FillTables(new GameTables());
        ServerDataManager.I.UserItem.Save([
            .. ServerDataManager.I.Item.GetAll().Select(static item => new UserItem { ItemId = item.ItemId, Amount = 3 }),
        ]);
        // The same choice of the middle one as in Open, so the screen belongs to the weed that the
        // camera looks at.
        var weeds = World.Current.FindAll<DecoWasteland>();
        GameUI.I.Stacker.Open<UIWastelandSmall>(UIWastelandSmall.AssetPath, new UIWastelandSmall.Param { Target = weeds[weeds.Count / 2] });
    }

    /// <summary>Once the rock is gone.</summary>
    [Show("brook")]
    static void Brook()
    {
        CameraShows.Open();
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        CameraManager.I.Control.MoveLookAtAndDistance(new(-13.4f, 0.4f, -12f), 18f, 0.1f, autoXRotation: true);
    }

    [Show("scene-weed")] static void PullOut() => Remove("deco/dec_120001_removal");
    [Show("scene-chest")] static void Chest() => Remove("deco/dec_120005_removal");

    [Show("scene-rock")]
    static void Rock()
    {
        Brook();
        // The rock may be inactive in the template, hence the search among inactive objects. A
        // copy is set into the current area, so that the scene plays at the brook.
        var rock = Utility.Instantiate(
            Assets.Load<Template>("terrain/scn_ter_0101").Root.Find<LargeRock>(inactive: true)!,
            FieldManager.I.CurrentArea!.Transform);
        GameUI.I.Top.Show(false);
        var show = rock.Get<WastelandRemovalDirection>()!;
        // Init has to come before StartDirection; Remove has no such call, since it gets its
        // direction from Begin.
        show.Init();
        show.StartDirection(default).Forget();
    }

    static void Remove(string show)
    {
        HudShows.Open(static () => SampleIsland.Decorate([]));
        var place = FieldManager.I.CurrentArea!.GetParkAll()[0].CachedTransform;
        (CameraManager.I.Control.LookAtPosition, CameraManager.I.Control.Distance) = (place.Position, 8);
        GameUI.I.Top.Show(false);
        var finder = ServiceLocator<ICharaManager>.Instance.GetUniqueNPCAndCreateIfNotExists(NPCID.VISITOR_5_ID, default);
        // The visitor who takes part must have been created before the removal begins.
        SampleIsland.WaitFor(() => finder.IsCompleted);
        var removal = WastelandRemovalDirection.Begin(Assets.Load<Template>(show), place)!;
        removal.CachedTransform.Euler = new(0, 180, 0);
        removal.StartDirection(default).Forget();
    }

    static void Open(int areaId, float distance)
    {
        HudShows.Open(() =>
        {
            SampleIsland.Decorate([]);
            // Only weeds of the given area are kept, but all are planted in area 101, so the
            // autumn ones stand on the first island too. The index counts after the filter, so the
            // row has no gaps: x is 3, 6, 9 and so on, at y 6, with the ids weed0, weed1, weed2.
            SampleIsland.Grow([.. new GameTables().Weeds.Where(weed => weed.AreaId == areaId).Select(static (weed, i) => new WastelandInfo
            {
                RemovalObjectId = weed.RemovalObjectId, AreaId = 101, AssetName = weed.AssetName,
                RemovalItemAmount = new ItemAmount { ItemId = weed.ItemId, Amount = weed.Amount },
                PositionInfo = new PositionInfo(new(3 + i * 3, 6), 0, 101001) { UserAreaPositionId = $"weed{i}" },
            })]);
        });
        // Of seven weeds, number 3 is in the middle. An area without any would fail here.
        var first = World.Current.FindAll<DecoWasteland>();
        CameraManager.I.Control.MoveLookAtAndDistance(first[first.Count / 2].CachedTransform.Position, distance, 0.1f, autoXRotation: true);
    }
}
