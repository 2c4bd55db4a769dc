/*
 * Checks the places for workers in a facility: how missing slots are filled in, how Mewkins take
 * free ones, when two slots count as the same, and how a fishing spot is read as a facility. Most
 * tests go through a record stored by PlayerData, while one builds a UserFacility by hand to show
 * how it grows its slots itself.
 */
using Mewkin2.Net;

namespace Game.Tests;

public class SlotTests
{
    readonly PlayerData player = new();

    static UserFacilitySlot Slot(int index, string? worker = null) =>
        new() { UserFacilitySlotId = "slot" + index, FacilitySlotIndex = index, UserCharaId = worker };

    /// <summary>
    /// The facility has 3 places, while the server may send one slot, all of them out of order, or
    /// none.
    /// </summary>
    [Theory]
    [InlineData(new[] { 2 })]
    [InlineData(new[] { 2, 0, 1 })]
    [InlineData(new int[0])]
    public void Every_place_has_its_slot_in_order(int[] sent)
    {
        var facility = player.Build(places: 3, slots: [.. sent.Select(index => Slot(index))]);

        Assert.Equal([0, 1, 2], facility.Slots!.Select(slot => slot.FacilitySlotIndex));
        // Slots that were filled in carry no id, so those with an id must be exactly the ones that
        // were sent.
        Assert.Equal(
            sent.Order(),
            facility.Slots!.Where(slot => slot.UserFacilitySlotId is not null).Select(slot => slot.FacilitySlotIndex));
    }

    [Fact]
    public void Mewkins_take_the_free_slots()
    {
        var facility = player.Build(places: 2, slots: [Slot(0, "tama"), Slot(1)]);
        Assert.Equal((1, 1, false), (facility.GetAssignedSlotCount(), facility.GetEmptySlotCount(), facility.IsFullSlot));

        ((IAssignSlotData)facility.GetEmptySlotHead()!).SetUserCharaId("mike");
        // Writing to the slot that was handed out must change the facility itself, so the free
        // slot is part of the record and not a copy.
        Assert.True(facility.IsFullSlot);
        Assert.Null(facility.GetEmptySlotHead());
        Assert.Equal(1, facility.GetSlot(new UserChara { UserCharaId = "mike" })!.FacilitySlotIndex);
        Assert.Null(facility.GetSlot(new UserChara { UserCharaId = "kuro" }));
        Assert.Same(facility, player.Data.UserFacility.GetWorkingFacility("tama"));
    }

    [Fact]
    public void A_record_that_is_not_stored_grows_by_the_missing_slots()
    {
        var master = new Facility { FacilityId = 1, AssignCount = 3 };
        var facility = new UserFacility { UserFacilityId = "new", Facility = master, Slots = [Slot(0, "tama"), Slot(1, "mike")] };

        // Both slots are taken but the master allows 3, so asking for a free one appends a slot
        // with index 2 to the array.
        var added = (UserFacilitySlot)facility.GetEmptySlotHead()!;
        Assert.Equal((2, 3), (added.FacilitySlotIndex, facility.Slots.Length));
        added.SetUserCharaId("kuro");
        // All 3 places are now taken, so the answer is null instead of a fourth slot.
        Assert.Null(facility.GetEmptySlotHead());
    }

    [Fact]
    public void Slots_are_the_same_by_id_or_by_place()
    {
        UserFacilitySlot At(string? id, int index) => new() { UserFacilityId = "mill", UserFacilitySlotId = id, FacilitySlotIndex = index };

        // Equal ids decide even when the places differ. If an id is missing on one side or both,
        // the place is compared instead.
        Assert.True(At("a", 0).IsEqual(At("a", 1)));
        Assert.True(At(null, 1).IsEqual(At("a", 1)));
        Assert.False(At(null, 0).IsEqual(At(null, 1)));
    }

    [Fact]
    public void A_fishing_spot_has_as_many_places_as_its_level_gives()
    {
        var data = player.Data;
        data.Facility.Save(new Fishing { FishingId = 1, SpotCount = 2 }, single: true);
        // The level record for level 3 takes precedence over the master's 2 spots, which gives 4
        // slots.
        data.FacilityLevel.Save(new FishingLevel { FishingLevelId = 1, FishingId = 1, Level = 3, SpotCount = 4 }, single: true);
        data.UserFacility.Save(new UserFishing
        {
            UserFishingId = "pier", FishingId = 1, Level = 3,
            UserCharaAssignment = [new() { UserCharaAssignmentId = "b", SlotIndex = 1 }],
        }, single: true);
        data.UserFacilityCreation.Save(
            new UserFishingActivity { UserFishingActivityId = "catch", UserFishingId = "pier", SlotNo = 1 }, single: true);

        var spot = data.UserFacility.Get("pier")!;
        Assert.Equal((4, 5), (spot.Slots!.Length, spot.CreationCount));
        // The catch names only its slot number 1, which leads to the assignment with slot index 1
        // and its id "b".
        Assert.Equal("b", spot.GetCreation("catch")!.UserAreaPositionId);
    }
}
