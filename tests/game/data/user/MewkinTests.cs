/*
 * Checks how a Mewkin's derived values are worked out: the best entry in a list of abilities, the
 * model set merged from its own parts and those of its kind, and the slot it works in. The slot
 * test relies on two pieces of shared state, the facility that PlayerData stores and the bound
 * Field that says which area is current.
 */
using Mewkin2.Net;
using Vorneth;

namespace Game.Tests;

public class MewkinTests
{
    readonly PlayerData player = new();

    [Fact]
    public void The_best_ability_is_the_first_of_equal_ones()
    {
        // Ids 5 and 2 tie at level 60, and 2 is expected although it stands later in the array.
        UserCharaParamView[] abilities = [new() { Id = 1, Level = 40 }, new() { Id = 5, Level = 60 }, new() { Id = 2, Level = 60 }];

        Assert.Equal(2, UserCharaParamView.GetHighestParam(abilities)!.Id);
        Assert.Null(UserCharaParamView.GetHighestParam([]));
    }

    [Fact]
    public void Mewkins_keep_the_face_of_their_kind()
    {
        // The body comes from the Mewkin's own set, while eyes, mouth and accessory come from its
        // kind. Neither names a head, so the merge itself must supply 1100.
        var chara = new UserChara
        {
            CharaModelSet = new CharaModelSet { BodyModelId = 1205 },
            Chara = new Chara { CharaModelSet = new CharaModelSet { EyeModelId = 3100, MouthModelId = 3200, FaceAccessoryId = 5001 } },
        };
        var worn = chara.MergedCharaModelSet;

        Assert.Equal(
            (1100, 1205, 3100, 3200, 5001),
            (worn.HeadModelId, worn.BodyModelId, worn.EyeModelId, worn.MouthModelId, worn.FaceAccessoryId));
        // Also for those who know it only as somebody.
        Assert.Equal(5001, ((IMewkinData)chara).GetCharaModelSet()!.FaceAccessoryId);
    }

    [Fact]
    public void A_Mewkin_finds_its_slot_only_in_the_area_on_the_field()
    {
        var field = new Field();
        ServiceLocator<IFieldAreas>.Bind(field);
        player.Build(places: 1, slots: [new UserFacilitySlot { UserCharaId = "tama" }]);
        var tama = new UserChara { UserCharaId = "tama" };

        // The current area is still 999 while the mill lies in 101, so the slot stays hidden
        // although the facility is found.
        Assert.Null(tama.FacilitySlot);
        Assert.Equal("mill", tama.UserFacility!.UserFacilityId);

        field.CurrentAreaId = PlayerData.AreaId;
        Assert.NotNull(tama.FacilitySlot);
        // Saving "mill" again without a worker replaces the link to tama.
        player.Build(places: 1);
        Assert.Null(tama.FacilitySlot);
    }

    sealed class Field : IFieldAreas
    {
        public int CurrentAreaId { get; set; } = 999;
        public bool IsArrivedArea(int areaId) => true;
        public void ReloadAreaIds() { }
    }
}
