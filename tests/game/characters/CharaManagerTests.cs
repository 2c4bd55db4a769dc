using System.Collections;
using System.Numerics;
using Engine.Rendering;
using Mewkin2.Net;
using Vorneth;
using Vorneth.Sequences;

namespace Game.Tests.Characters;

public sealed class CharaManagerTests : IDisposable
{
    sealed class Grump : MewkinBase
    {
        protected override void OnExecute() => throw new InvalidOperationException("no");
    }

    readonly Meadow meadow = new(6, 6);
    readonly Shelf shelf = [];

    CharaManager Manager => meadow.Manager;

    public CharaManagerTests()
    {
        meadow.World.TakeThread();
        ServiceLocator<IContentLoader>.Bind(shelf);
        var data = ServerDataManager.Create(new SceneObject("data").Transform);
        data.CharaModel.Save([
            new CharaModel { CharaModelId = 1100, AssetPrefixId = 1100 },
            new CharaModel { CharaModelId = 1200, AssetPrefixId = 1200 },
            new CharaModel { CharaModelId = 1201, AssetPrefixId = 1201 },
        ]);
        data.CharaSkin.Save([new CharaSkin { CharaSkinId = 1 }]);
        shelf[CharaResourceHolder.AssetPath] = new CharaResourceHolder
        {
            MewkinBaseTemplate = Doll.Bare, DefaultSkinMaterial = new Material("Toon") { Name = "mat_chr_mk_skin_plain" },
            DefaultHeadModel = Doll.Clothes("mesh_head"), DefaultBodyModel = Doll.Clothes("mesh_body"),
            MewkinAppearExteriorSequences = [new Sequence(30, null)],
        };
    }

    public void Dispose()
    {
        ServiceLocator<IContentLoader>.Unbind();
        SynchronizationContext.SetSynchronizationContext(null);
    }

    void Run(IEnumerator steps)
    {
        var routine = Manager.StartRoutine(steps);
        for (var frame = 0; frame < 100 && !routine.Done; frame++)
            meadow.Step(1 / 30f);
        Assert.True(routine.Done);
    }

    static UserChara Record(string id, int body = 0) => new()
    {
        UserCharaId = id, Name = id, SkinId = 1, Chara = new Chara { CharaModelSet = new CharaModelSet() },
        CharaModelSet = new CharaModelSet { BodyModelId = body },
    };

    [Fact]
    public void A_broken_record_or_part_costs_nobody_else_anything()
    {
        Reports.Expect("making faceless");
        shelf[CharaModel.GetTemplatePath(1201)] = Doll.Clothes();
        var faceless = Record("faceless");
        faceless.Chara = null;
        var made = new List<string>();
        Run(Manager.PrepareResources());
        Run(Manager.CreatePlayerMewkins(
            [Record("plain"), faceless, Record("ragged", body: 1201)], mewkin => made.Add(mewkin.Data.UserCharaId)));

        Assert.Equal(["plain", "faceless", "ragged"], made);
        Assert.All(Manager.GetAllPlayerMewkin(), mewkin =>
        {
            Assert.NotNull(mewkin.Model.Head);
            Assert.NotNull(mewkin.Model.Body);
            Assert.True(mewkin.MovePoint!.IsOn(mewkin));
        });
        Assert.Equal("mat_chr_mk_skin_plain", Manager.GetPlayerMewkinById("ragged")!.Model.Body!.SharedMaterial!.Name);
    }

    [Fact]
    public void Of_two_who_dress_a_Mewkin_the_later_one_has_his_way_however_long_the_clothes_take()
    {
        var coat = SceneObject.Draft("coat");
        Doll.AddPart(coat.Transform, "mesh_body", "mat_coat");
        shelf[CharaModel.GetTemplatePath(1201)] = Template.From(coat);
        shelf.Slow = CharaModel.GetTemplatePath(1201);
        Run(Manager.PrepareResources());
        var doll = meadow.Put(meadow[0, 0]);
        var slow = Manager.StartRoutine(Manager.ChangeCharaModel(doll, new CharaModelSet { BodyModelId = 1201 }));
        Run(Manager.ChangeCharaModel(doll, new CharaModelSet()));
        meadow.Step(1f);
        Assert.True(slow.Done);
        Assert.NotEqual("mat_coat", doll.Model.Body!.SharedMaterial!.Name);
    }

    [Fact]
    public void A_cell_that_is_filled_twice_at_once_shows_whoever_came_last()
    {
        var coat = SceneObject.Draft("coat");
        Doll.AddPart(coat.Transform, "mesh_body", "mat_coat");
        shelf[CharaModel.GetTemplatePath(1201)] = Template.From(coat);
        ServerDataManager.I.Chara.Save([
            new Chara { CharaId = 1, CharaModelSet = new CharaModelSet() },
            new Chara { CharaId = 2, CharaModelSet = new CharaModelSet { BodyModelId = 1201 } },
        ]);
        Run(Manager.PrepareResources());
        var cell = SceneObject.Rect("cell").Add<UIMewkinManekin>();
        cell.mewkinPositionAnchor = new SceneObject("place", cell.Transform).Transform;
        var shown = new List<int>();
        foreach (var kind in (int[])[1, 2])
            cell.Setup(new UIMewkinManekin.Param { CharaId = kind, SkinId = 1, OnEndCreateManekin = _ => shown.Add(kind) });
        meadow.Step(1f);
        Assert.Equal([2], shown);
        Assert.Equal("mat_coat", cell.Mewkin!.Model.Body!.SharedMaterial!.Name);
    }

    [Fact]
    public void A_warp_ends_with_its_show_unless_another_walk_begins_meanwhile()
    {
        Run(Manager.PrepareResources());
        meadow.Build(new Vector3(2.5f, 0, 2.5f), new Vector3(1.2f, 2f, 9f));
        var doll = meadow.Put(meadow[0, 0]);
        doll.Director = doll.Owner.Add<Director>();
        var arrivals = new List<string>();
        doll.MoveControl.MoveToPoint(meadow[5, 1], null, () => arrivals.Add("shown"));
        meadow.Step(0.5f);
        Assert.Empty(arrivals);
        meadow.Step(0.7f);
        Assert.Equal(["shown"], arrivals);

        doll.MoveControl.MoveToPoint(meadow[0, 0], null, () => arrivals.Add("given up"));
        meadow.Step(0.5f);
        doll.MoveControl.MoveToPosition(new Vector3(1, 0, 1), () => arrivals.Add("walked on"));
        meadow.Step(3f);
        Assert.Equal(["shown", "walked on"], arrivals);
        Assert.Equal((1, 0), meadow.Claims);
    }

    [Fact]
    public void One_who_fails_does_not_stop_the_others()
    {
        Reports.Expect(nameof(Grump));
        var grump = Doll.Bare.Instantiate(Manager.CachedTransform).Add<Grump>();
        grump.SetUp(meadow[0, 0]);
        Manager.Add(grump);
        var doll = meadow.Put(meadow[0, 1]);
        doll.MoveControl.MoveToPoint(meadow[3, 1], null, (Action?)null);
        meadow.Step(0.1f);
        Assert.True(doll.CachedTransform.Position.X > 0.05f);
    }

    [Fact]
    public void Removed_Mewkins_leave_nothing_behind()
    {
        var doll = meadow.Put(meadow[2, 2]);
        doll.MoveControl.MoveToPoint(meadow[5, 5], null, (Action?)null);
        Manager.RemoveMewkin(doll, isDestroy: true);
        Manager.RemoveMewkin(doll, isDestroy: true);
        Assert.Equal((0, 0), meadow.Claims);
        Assert.Empty(Manager.GetAllFreeMewkin(CharaFlag.Mewkin));
    }

    [Fact]
    public void Whoever_is_destroyed_by_others_is_forgotten_too()
    {
        var doll = meadow.Put(meadow[2, 2]);
        var carpenter = Doll.Bare.Instantiate(Manager.CachedTransform).Add<UniqueNPC>();
        var twin = Doll.Bare.Instantiate(Manager.CachedTransform).Add<UniqueNPC>();
        carpenter.SetUpId(NPCID.DAIKU_ID);
        twin.SetUpId(NPCID.DAIKU_ID);
        twin.Owner.DestroyNow();
        doll.Owner.DestroyNow();
        Assert.Equal(carpenter, Manager.GetUniqueNPCById(NPCID.DAIKU_ID));
        carpenter.Owner.DestroyNow();
        Assert.Null(Manager.GetUniqueNPCById(NPCID.DAIKU_ID));
        Assert.Equal(0, Manager.GetMewkinAmountCount());
    }

    [Fact]
    public void Whoever_sits_for_a_portrait_is_seen_in_it_though_the_field_is_cleared()
    {
        Run(Manager.PrepareResources());
        List<ManekinMewkin> models = [];
        for (var i = 0; i < 2; i++)
            Run(Manager.CreateManekin(new Chara { CharaModelSet = new CharaModelSet() }, null, models.Add, skinId: 1));
        foreach (var model in models)
            model.Show(isImmediate: true);
        models[0].IsPortrayed = true;
        Manager.HideAllMewkin(isImmediate: true);
        Assert.Equal([true, false], models.Select(static model => model.IsShow));
    }

    [Fact]
    public void Flags_choose_kinds_and_of_two_at_the_same_distance_the_later_counts()
    {
        var (first, second) = (meadow.Put(meadow[1, 2]), meadow.Put(meadow[3, 2]));
        Assert.Empty(Manager.GetAllFreeMewkin(CharaFlag.All));
        Assert.Empty(Manager.GetAllFreeMewkin(CharaFlag.PlayerMewkin, isFlagMatch: true));
        Assert.Equal([first, second], Manager.GetAllFreeMewkin(CharaFlag.Mewkin));
        Assert.Equal(second, Manager.GetFreeMewkinByPosition(new Vector3(2, 0, 2), CharaFlag.Mewkin));
    }

    [Fact]
    public void Whoever_serves_in_a_store_is_asked_for_no_farewell()
    {
        ServerDataManager.I.UserStore.Save([
            new UserStore { UserStoreId = "store", Slots = [new UserStoreSlot { UserCharaId = "clerk" }] },
        ]);
        foreach (var (who, answer) in ((string, UIDialog.Type)[])[("clerk", UIDialog.Type.OK), ("idler", UIDialog.Type.YesNoNegative)])
        {
            UIDialog.Param? said = null;
            Manager.CreateDeleteCharasConfirmationDialog([Record(who)], param => said = param, null);
            Assert.Equal(answer, said?.Type);
            Assert.Contains(who, said?.Body);
        }
    }
}
