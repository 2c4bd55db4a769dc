using System.Numerics;
using Engine.Input;
using Engine.UI;
using Server;

namespace Journeys.Tests;

/// <summary>The places that the island has from the start, and their carpenter.</summary>
public sealed partial class PlayedGame
{
    /// <summary>The player comes back at a level, with money and with what the carpenter wants.</summary>
    public void GrowUp(int reached, Func<GameTables, IEnumerable<ItemAmount>> materials)
    {
        Restart(() => Change(player => Raise(player, 101, reached, coins: 1000, materials(player.Tables))));
        FirstPlay.AwaitIsland(this, "grown-up");
    }

    /// <summary>The player stands on the second island for the first time, and has all that the carpenter wants for these places.</summary>
    public static void Settle(Player player, int reached, int coins, params int[] places)
    {
        const int springs = 102;
        player.Areas.Add(new UserArea
        {
            UserAreaId = "springs", AreaId = springs, Level = 1, NextExp = player.Tables.Level(1).NextExp,
        });
        new Server.Field(player).Enter(springs);
        Raise(player, springs, reached, coins, places.SelectMany(place => RepairOf(player.Tables, place)));
        player.LevelUps.Clear();
    }

    static void Raise(Player player, int area, int reached, int coins, IEnumerable<ItemAmount> materials)
    {
        var belongings = new Belongings(player, area);
        belongings.Learn(player.Tables.Levels.Where(level => level.Level < reached).Sum(static level => level.NextExp));
        belongings.Give(ItemCategory.Coin, 0, coins);
        foreach (var item in materials)
            belongings.Give(ItemCategory.Item, item.ItemId, item.Amount);
    }

    /// <summary>The server has told of a new level.</summary>
    public static void Rise()
    {
        ServerDataManager.I.LevelUpPopupDataManager.Save([
            new Mewkin2.Net.UserLevelUpPopup { AreaId = Here, Level = ServerDataManager.I.UserArea.Level, NextExp = 100 },
        ]);
        GameUI.I.Top.UIExp.OnLevelUp();
    }

    public void SeeNewLevel()
    {
        Journey.Until(static () => GameUI.I.Stacker.Peek is UILevelUp { tapHint.Active: true } && IsAtRest, "the new level is told of");
        Journey.Play(Journey.Hand.Tap(Display.Size / 2));
    }

    public static ItemAmount[] RepairOf(GameTables tables, int place)
        => tables.Places.Single(repaired => repaired.FixedAreaFacilityId == place).RepairItemAmount;

    /// <summary>Until the carpenter is gone; what became of the place is still to be seen then.</summary>
    public void Mend(int place, string picture)
    {
        BringMaterials(place, picture);
        Journey.Until(() => FacilityManager.I.GetFixedAreaFacilityPlanning(place) is null, "it is whole");
    }

    /// <summary>Until the carpenter has everything and begins.</summary>
    public void BringMaterials(int place, string picture)
    {
        Journey.Until(() => FacilityManager.I.GetFixedAreaFacilityPlanning(place) is { Mewkin: not null }, "the carpenter is there");
        Tap(
            FacilityManager.I.GetFixedAreaFacilityPlanning(place)!.CachedTransform, picture,
            static () => GameUI.I.Stacker is { Peek: UIFixedAreaFacilityRepairTop, IsProcessing: false },
            "the carpenter listens");
        HandOver($"{picture}-materials");
    }

    /// <summary>Everything that lies on the bar flies to the carpenter.</summary>
    public void HandOver(string picture)
    {
        foreach (var cell in AwaitMaterials(picture))
        {
            // A finger that slips a little has tapped as well.
            Journey.Play(Journey.Hand.Drag(cell.Owner, new Vector2(18, -12), 3));
            var flown = Clock.UnscaledNow + 0.6f;
            Journey.Until(() => Clock.UnscaledNow > flown, "it has flown");
        }
    }

    /// <summary>They come up from below the screen, and nobody can take them before.</summary>
    public IReadOnlyList<UIDropItemCell> AwaitMaterials(string picture)
    {
        Journey.Until(
            static () => World.Current.FindAll<UIDropItemCell>().Count > 0 && !CommonUI.I.Shield.IsFilled,
            "the materials lie on the bar");
        TakePicture(picture);
        Journey.Until(
            static () => World.Current.FindAll<UIDropItemCell>().All(
                static cell => cell.Owner.Get<CanvasGroup>() is { Alpha: 1f } && cell.tweenSequencePlayer.PlayingSequnece is null),
            "they have come to rest");
        return World.Current.FindAll<UIDropItemCell>();
    }

    public void Tap(Transform thing, string picture, Func<bool> answered, string what)
    {
        LookAt(thing.Position, 20f, "the place");
        TakePicture(picture);
        Tap(thing.Position + new Vector3(0, 0.5f, 0), answered, what);
    }

    /// <summary>The player owns one more of these houses than stand here.</summary>
    public void PutUp(int house)
    {
        Journey.Until(static () => IsFree, "nothing else goes on");
        FacilityManager.I.PutOut(house, CameraManager.I.Control.LookAtPosition, new EditModeParam(EditModeFlag.NewPlacement)).Forget();
        Journey.Until(static () => GameUI.I.editButtons.HasTargettingObj, "the house wants a place");
        TakePicture("parcel");
        Journey.Tap("EditButtons/Ring/Buttons/Apply");
        Journey.Until(() => IsFree && FacilityManager.I.GetFacilityByFacilityId(house) is { Data.UserFacilityId: not "" }, "it stands");
    }
}
